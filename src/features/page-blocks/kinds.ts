/** The block that draws each kind of item. Its file is loaded when a page has that kind. */
import { type Component, defineAsyncComponent } from 'vue'

const merchantList = () => import('./blocks/Listmenu3.vue')

const files: Record<string, () => Promise<Component>> = {
  advnew: () => import('./blocks/componentAdv.vue'),
  banner: () => import('./blocks/SwiperBanner.vue'),
  fixedsearch: () => import('./blocks/FlexHeadersearch.vue'),
  goods: () => import('./blocks/GoodsTiles.vue'),
  listmenu: () => import('./blocks/ListMenu.vue'),
  listmenu2: merchantList,
  listmenu3: merchantList,
  menu: () => import('./blocks/SwiperFuncotion.vue'),
  notice: () => import('./blocks/componentHotspot.vue'),
  picture: () => import('./blocks/Pictureimg.vue'),
  pictures: () => import('./blocks/Picturesimg.vue'),
  picturew: () => import('./blocks/Picturew.vue'),
  richtext: () => import('./blocks/richText.vue'),
  search: () => import('./blocks/Search.vue'),
  sys_chat: () => import('./blocks/levitatedSphere.vue'),
  title: () => import('./blocks/Title.vue'),
}

/** Kinds that only the member centre draws. */
const memberFiles: typeof files = {
  bindmobile: () => import('./blocks/BindPhoneID.vue'),
  blank: () => import('./blocks/Blank.vue'),
  copyright: () => import('./blocks/Copyright.vue'),
  member: () => import('./blocks/MemberCenter.vue'),
}
const memberKinds = [...Object.keys(memberFiles), 'listmenu', 'menu', 'notice']

const blocks = new Map(
  Object.entries({ ...files, ...memberFiles }).map(([kind, load]) => [kind, defineAsyncComponent(load)]),
)

export const blockOf = (kind = '') => kind in files ? blocks.get(kind) : undefined
export const memberBlockOf = (kind = '') => memberKinds.includes(kind) ? blocks.get(kind) : undefined

/** Such a block is handed the page's regions too. */
export const filtersByCity = (kind = '') => files[kind] === merchantList
