/** A brand's content as a page of blocks. */
import { type Call, escapeHtml, refuse } from '../../service'
import { block, definedPages, page, picture, richText, title } from '../defined-pages'
import { legacyVisitorOf } from '../legacy-accounts'
import { allBrands, brandOf, type Content, exampleOf, isOnShow, templateOf } from './brands'

export const buttonPicture = picture('brand-button')

/** The platform's own pages, which stand among the brands. */
export const ownPages = [
  { id: 211, title: '商友圈', title2: '平台精选的好物与商家', imgurl: picture('icon-alliance') },
  { id: 217, title: '同城商家', title2: '看看你的城市有谁入驻', imgurl: picture('icon-merchant') },
]

/**
 * The markup goes through unchanged, so callers escape plain text before they pass it in.
 */
const centred = (html: string) => richText(`<div style="text-align:center">${html}</div>`)
/**
 * Without a url it gives the empty text, so a missing logo or code leaves no broken picture
 * behind.
 */
const image = (url: string | undefined, width: number) => url ? `<img src="${escapeHtml(url)}" width="${width}" style="margin:12px auto">` : ''

/**
 * Only the head is always there; story, goods and contact each bring their heading along and
 * vanish with it when the content lacks them. The sample brand 9, which has no goods and no code,
 * shows just its head and story. Name, slogan and phone are plain text and get escaped, while the
 * story is HTML already.
 */
const pageOf = ({ name, slogan, logo, story, goods, phone, qrcode }: Content) => page(
  centred(`${image(logo?.images[0]?.url, 88)}<h2>${escapeHtml(name)}</h2><p style="color:#6b7278">${escapeHtml(slogan)}</p>`),
  ...story ? [title('品牌故事', '-star'), richText(story)] : [],
  ...goods ? [title('招牌产品', '-gift'), block('pictures', { background: '#fff' }, { rownum: '3' }, goods.images.map(({ url }) => ({ imgurl: url })))] : [],
  ...qrcode ? [title('联系我们', '-phone'), centred(`${image(qrcode.images[0]?.url, 160)}<p>${escapeHtml(phone)}</p>`)] : [],
)

/** With `handid` a page on show; else the template's example, in which the caller's own sections stand. */
function contentOf(call: Call): Content {
  // Checked before `handid` is looked at, so a request for a page on show needs a valid `tmpid` as
  // well.
  const template = templateOf(call.data.tmpid) ?? refuse('模板不存在')
  if (!call.data.handid) {
    // A caller without a token or `openid` has no id, matches no brand, and spreading undefined
    // below adds nothing: she sees the plain example.
    const own = brandOf(legacyVisitorOf(call)?.id, template)?.content
    // The caller's content is spread last and replaces the example field by field. Member 10001
    // with template 2 sees her own name, logo and story, but the slogan, goods, phone and code of
    // the example.
    return { ...exampleOf('示例品牌', '把一件小事做到最好', template.subject, 10 + template.tem_id), ...own }
  }
  // An unknown brand and one whose payment has run out get the same refusal.
  const brand = allBrands().find(({ id }) => id === Number(call.data.handid))
  return brand && isOnShow(brand) ? brand.content : refuse('该页面已下线')
}

/**
 * An `id` of one of the platform's own pages wins over everything else: `contentOf` is then not
 * called, so neither `tmpid` nor `handid` is needed.
 */
export function brandPageOf(call: Call) {
  const own = ownPages.find(({ id }) => id === Number(call.data.id))
  const content = own ? { name: own.title, slogan: own.title2 } : contentOf(call)
  // The defaults matter for the link below, as URLSearchParams would write a missing value as the
  // word "undefined".
  const { id = '', tmpid = '', is_diy = '', handid = '' } = call.data
  return {
    diypage: own ? definedPages[own.id] : pageOf(content),
    ip_btn_data: [['do', '我也要做'], ['follow', '逛逛首页'], ['share', '分享']]
      .map(([type, name]) => ({ type, name, background_img: buttonPicture })),
    shareData: {
      link: `http://${call.headers.host}/#/pages/ip/ipShow?${new URLSearchParams({ id, tmpid, is_diy, handid })}`,
      title: content.name,
      desc: content.slogan,
      imgUrl: own?.imgurl ?? content.logo?.images[0]?.url,
    },
  }
}
