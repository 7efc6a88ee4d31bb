/** The block that draws each kind of item. Its file is loaded when a page has that kind. */
import { type Component, defineAsyncComponent } from 'vue'

const merchantList = () => import('./blocks/Listmenu3.vue')

const files: Record<string, () => Promise<Component>> = {
  advnew: () => import('./blocks/componentAdv.vue'),
  banner: () => import('./blocks/SwiperBanner.vue'),
  fixedsearch: () => import('./blocks/FlexHeadersearch.vue'),
  goods: () => import('./blocks/GoodsList.vue'),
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

const blocks = new Map(Object.entries(files).map(([kind, load]) => [kind, defineAsyncComponent(load)]))

export const blockOf = (kind = '') => blocks.get(kind)

/** Such a block is handed the page's regions too. */
export const filtersByCity = (kind = '') => files[kind] === merchantList
