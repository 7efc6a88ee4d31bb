/** Pages as the legacy backend's page editor stores them. Between them they use every kind of block and layout. */
import { citiesByLetter } from './regions'

/**
 * Builds page documents out of blocks, each with a kind, a style, parameters and data. Small
 * makers produce the blocks, and the page maker gathers them under ordered keys, so the order of
 * arguments is the order of blocks. One table holds pages by number, and the member page stands
 * apart. Function entries, notices and goods are built once when the module loads and shared
 * between pages, so changing one of these objects in place shows up wherever it is used.
 */
export const picture = (name: string) => `sandbox://images/${name}.png`
/**
 * Data may be a plain array or an object from keyed, and both forms occur in the pages below, so a
 * reader of blocks has to accept either.
 */
export const block = (id: string, style: object, params: object = {}, data: object = []) =>
  ({ id, style, params, data })

/** The editor keys what it adds by a letter and the time. */
const keyed = (letter: string, entries: object[]) =>
  Object.fromEntries(entries.map((entry, at) => [`${letter}${1700000000000 + at}`, entry]))

/**
 * The third block gets the key M1700000000002. The leading letter matters: keys made of small
 * whole numbers would be sorted by value, while these keep the order of insertion. Every page
 * counts from the same start, so a key is unique within its page but not across pages.
 */
export const page = (...items: object[]) => ({
  items: keyed('M', items),
  adv1_img: picture('page-bar-rent'),
  adv2_img: picture('page-bar-more'),
  adv_btn_img1: picture('page-buy'),
  adv_btn_img2: picture('page-buy'),
  addressparse: { provinces: {}, cities: citiesByLetter.cities },
})

/**
 * The icon goes through as given, such as '-hot', and is not turned into a picture address as the
 * icon of an entry is.
 */
export const title = (text: string, icon: string, textalign = 'left') =>
  block('title', { background: '#fff', color: '#1d2226', fontsize: '32rpx', paddingtop: '10', textalign }, { title: text, icon })

/**
 * The extra fields are spread last, so they can add flags such as is_login or replace one of the
 * three basic fields.
 */
const entry = (text: string, icon: string, linkurl: string, more: object = {}) =>
  ({ text, imgurl: picture(`icon-${icon}`), linkurl, ...more })

/**
 * Order matters, because pages take these by position: the first three, the first seven, or a
 * split after the eighth. An entry inserted near the front moves all of those cuts.
 */
const functions = [
  entry('每日签到', 'calendar', '/pages/zy/sign/index', { is_login: 1 }),
  entry('签到排行', 'trophy', '/sign/rank'),
  entry('短视频', 'video', '/dsp/show'),
  entry('加入直播', 'live', '/pages/web/index', { is_login: 1 }),
  entry('IP制作', 'ipmake', '/shop/brand/showlist'),
  entry('商家入驻', 'merchant', '/merch/index'),
  entry('应用中心', 'apps', '/searchall/index'),
  entry('严选商城', 'mall', 'sandbox://shop/index.html', { is_mobile: 1, is_mid: 1 }),
  entry('我的知识', 'knowledge', '/knowledge/my', { is_login: 1 }),
  entry('我的广告', 'megaphone', '/shop/advnew/my', { is_login: 1 }),
  entry('签到记录', 'bill', '/pages/zy/sign/records', { is_login: 1 }),
]
/**
 * Entries go in the block's data under keys, four to a row; seven leave one place open in the
 * second row.
 */
const grid = (navstyle: string, entries: object[]) =>
  block('menu', { showtype: '0', rownum: '4', margintop: '8', navstyle, background: '#fff', border_radius: '12' }, {}, keyed('C', entries))
/**
 * Here data stays empty and the entries sit in data_temp, one array for each page. Two lines of
 * four make the eight of the first slice, so rownum, data_line and the slice bounds must change
 * together. The second page holds the remaining three.
 */
const pagedGrid = {
  ...block('menu', { showtype: '1', rownum: '4', margintop: '10', showdot: '1', navstyle: 'radius' }),
  data_temp: [functions.slice(0, 8), functions.slice(8)],
  data_line: 2,
}

/**
 * The list address comes in two forms: a full sandbox address for the two goods searches, a bare
 * route for the other three.
 */
const searchtypearr = [
  { title: '商城', wx_get_list_url: 'sandbox://shop/search.html' },
  { title: '资讯', wx_get_list_url: 'gethomeinfo/searchnewlist' },
  { title: '知识', wx_get_list_url: 'gethomeinfo/searchknowledgelist' },
  { title: '视频', wx_get_list_url: 'gethomeinfo/searchvideolist' },
  { title: '好物', wx_get_list_url: 'sandbox://shop/search.html' },
]
/**
 * The page's own parameters come last and win over the shared ones; pages use this to set leftnav
 * and rightnav.
 */
const searchHeader = (params: object) => block(
  'fixedsearch',
  { background: '#fff', leftnavcolor: '#0f7a7e', rightnavcolor: '#fff', searchbackground: '#f2f4f5', searchtextcolor: '#3f474d', opacity: '0.8' },
  { searchtypearr, leftnavicon: '-search', leftnavimg: picture('logo-veldra'), rightnavimg: picture('tab-search'), ...params },
)

/**
 * The same block object stands on page 211 and on the member page.
 */
const notices = block(
  'notice',
  { background: '#fff', bordercolor: '#edeff1', iconcolor: '#e5484d' },
  { iconurl: picture('page-notices'), image_url: picture('publicity') },
  keyed('C', ['本周三商友见面会开始报名', '新版合同模板已经启用', '商家入驻审核缩短至一个工作日']
    .map(title => ({ title, linkurl: '' }))),
)

/**
 * The rows differ on purpose-bearing fields: the second has ctype 9 and a productprice of '0', the
 * third is the one with a bargain above zero, and the fourth has a total in place of bargain.
 * Prices are text, sales are numbers. The first three also supply captions on page 198.
 */
const goods = [
  { thumb: picture('goods-tea-1'), title: '岭南单丛茶礼盒', ctype: 1, bargain: 0, price: '268', productprice: '328', sales: 412 },
  { thumb: picture('goods-fruit-2'), title: '当季鲜果每周送', ctype: 9, bargain: 0, price: '199', productprice: '0', sales: 96 },
  { thumb: picture('goods-lamp-3'), title: '护眼办公台灯', ctype: 1, bargain: 3, price: '159', productprice: '219', sales: 238 },
  { thumb: picture('goods-bag-4'), title: '商务通勤手提包', ctype: 1, total: 30, price: '399', productprice: '459', sales: 57 },
]
/**
 * Price is shown unless the parameters say otherwise, as they are spread last. Each call makes a
 * new keyed object around the same goods rows.
 */
const goodsBlock = (buystyle: string, params: object) => block(
  'goods',
  { goodsicon: '推荐', pricecolor: '#d93a3f', productpricecolor: '#6b7278', salescolor: '#6b7278', buystyle },
  { showprice: '1', productpricetext: '原价', salestext: '销量', ...params },
  keyed('C', goods),
)

/**
 * The const assertion keeps each row a pair, so both halves have a known type when a merchant is
 * made.
 */
const trades = [
  ['茶业', '自有茶园，承接企业茶礼定制，五十份起订，七天交货。'],
  ['智造', '精密五金与注塑件加工，提供从打样到量产的全程服务。'],
  ['物流', '同城当日达，省内次日达，仓储可按月租用。'],
  ['财税', '代理记账、税务筹划与高新企业申报，首月免费。'],
  ['文创', '品牌设计、包装与展会物料，一个团队做到底。'],
] as const
/**
 * Shaped to be handed straight to map, whose index picks both trade and logo. The trade repeats
 * after five while the logo number keeps rising: index 7 takes the third trade and logo 7.
 */
const merchant = (name: string, at: number) => {
  const [trade, title2] = trades[at % trades.length]!
  return { imgurl: picture(`logo-merchant-${at}`), title: `${name}${trade}`, title2, linkurl: '/shop/brand/showlist' }
}

/** The big cities have three pages of merchants, the others none yet. */
export function merchantsOf(code: number) {
  // For a code that is not among the hot cities the whole chain gives undefined, which becomes an
  // empty list.
  const city = citiesByLetter.hotCities.find(({ id }) => id === code)?.name.replace('市', '')
  // Each of the five names is repeated once per trade, five in a row, so the running index pairs
  // every name with every trade: 25 merchants in all. Both steps use the length of trades, so a
  // sixth trade would make 30.
  return !city ? [] : ['嘉禾', '云栖', '远航', '明德', '青禾'].flatMap(name => trades.map(() => city + name)).map(merchant)
}

/**
 * The kind becomes the block's id, so one set of three merchants can appear in different layouts.
 */
const merchants = (kind: string) => block(
  kind,
  { background: '#fff', borderradius: '24', textcolor: '#1d2226', textcolor2: '#6b7278' },
  { merch_begin_id: '0', merchantsid: '3' },
  ['岭南', '华创', '顺达'].map(merchant),
)

export const slides = (...subjects: string[]) => subjects.map(subject => ({ imgurl: picture(`banner-${subject}`) }))
/**
 * The advdata list lies beside the four usual fields of a block, not inside its data, hence the
 * spread.
 */
export const advertSlot = (liststyle: string) => ({
  ...block('advnew', { liststyle, background: '#0f7a7e' }, { advpageid: '12' }, slides('ipmake', 'aivideo')),
  advdata: [{ id: 1 }, { id: 2 }],
})

const floating = (shape_type: string, name: string, link_url: string) => block(
  'sys_chat',
  { shape_type, background_img: picture('button-plain'), registtop: '78', registright: '16', uniapp_style: { width: '14', height: '14' } },
  { name, link_url },
)

/**
 * Content is passed on untouched, and page 198 uses both forms: plain HTML and Base64. For the
 * latter the caller first turns the text into UTF-8 bytes, since btoa throws on characters above
 * 255; decoding must therefore undo Base64 and then UTF-8.
 */
export const richText = (content: string) => block('richtext', { background: '#fff' }, { content })
const captions = { background: '#fff', textalign: 'center', textcolor: '#4a5258' }

/**
 * Page 198 labels its story pictures by indexing a string of five numerals, so a sixth picture
 * would need a sixth numeral.
 */
export const definedPages: Record<string, object> = {
  211: page(
    searchHeader({ leftnav: '2', rightnav: '1' }),
    block('banner', { background: '#0f7a7e' }, {}, slides('alliance', 'event', 'mall')),
    pagedGrid,
    notices,
    title('商友好物', '-hot'),
    goodsBlock('buybtn-2', { showicon: '1' }),
    title('优选商家', '-shop'),
    merchants('listmenu2'),
    floating('circle', '排行', '/sign/rank'),
  ),
  217: page(
    block(
      'search',
      { background: '#fff', paddingtop: '20', paddingleft: '24', inputbackground: '#f8f8f8', color: '#6b7278', iconcolor: '#a3a9ae', textalign: 'center' },
      { placeholder: '找同城的商家' },
    ),
    block('picture', { paddingtop: '0', pic1_width: '60' }, {}, [
      { imgurl: picture('banner-settle'), linkurl: '/merch/index', linkurl2: '/sign/rank' },
    ]),
    grid('circle', functions.slice(0, 7)),
    advertSlot('bar'),
    merchants('listmenu3'),
  ),
  198: page(
    searchHeader({ leftnav: '0', rightnav: '2' }),
    advertSlot('block'),
    title('一页说清你是谁', '-star', 'center'),
    richText(btoa(String.fromCharCode(...new TextEncoder().encode('<p>好的品牌页，让客户在<b>三十秒</b>里记住你：做什么，做得怎样，怎么找到你。</p>')))),
    block('pictures', captions, { rownum: '3' }, ['讲故事', '看现场', '晒产品', '见客户', '谈合作']
      .map((title, at) => ({ imgurl: picture(`cover-story-${at}`), title, text: `第${'一二三四五'[at]}步` }))),
    title('他们的招牌', '-gift'),
    block('pictures', captions, {}, keyed('C', goods.slice(0, 3).map(({ thumb, title }) => ({ imgurl: thumb, text: title })))),
    block('picturew', { background: '#fff', paddingtop: '12', paddingleft: '8' }, { row: '2' }, keyed('C', [
      { text: '企业名片', imgurl: picture('banner-ipmake'), linkurl: '/shop/brand/my', is_login: 1 },
      { text: '看短视频', imgurl: picture('banner-video'), linkurl: '/dsp/show' },
    ])),
    goodsBlock('buybtn-1', { showicon: '2', showproductprice: '1', showsales: '1' }),
    richText('<p style="text-align:center;color:#6b7278">品牌页由商家自己维护</p>'),
    floating('square', '制作', '/shop/brand/showlist'),
  ),
}

/**
 * Three shared entries and five of its own fill exactly two rows of four. Some of its own repeat a
 * shared target but are separate objects.
 */
export const memberPage = page(
  block('member', { textcolor: '#fff', textlight: '#fff3c4' }, { style: 'default1', leftnav: '充值', rightnav: '兑换' }),
  block('bindmobile', { iconcolor: '#b45309', titlecolor: '#1d2226' }, {
    iconclass: 'icox-shouji',
    title: '绑定手机号',
    text: '绑定手机号并设置登录密码，账号更安全',
  }),
  notices,
  grid('radius', [
    ...functions.slice(0, 3),
    entry('商家入驻', 'merchant', '/merch/index'),
    entry('品牌模板', 'ipmake', '/shop/brand/showlist'),
    entry('我的品牌', 'gem', '/shop/brand/my', { is_login: 1 }),
    entry('发布知识', 'file-up', '/knowledge/issue', { is_login: 1 }),
    entry('我的知识', 'knowledge', '/knowledge/my', { is_login: 1 }),
  ]),
  block('blank', { height: '16', background: 'transparent' }),
  block('listmenu', { background: '#fff', margintop: '2', iconcolor: '#0f7a7e', textcolor: '#1d2226', remarkcolor: '#6b7278' }, {}, keyed('C', [
    { iconclass: 'icox-qiandao', text: '签到记录', remark: '天天有礼', linkurl: '/pages/zy/sign/records' },
    { iconclass: 'icox-shipin', text: '我的视频', remark: '', linkurl: '/dsp/my' },
    { iconclass: 'icox-guanggao', text: '广告位管理', remark: '查看', linkurl: '/shop/advnew/my' },
  ])),
  block('copyright', {}, { imgurl: picture('logo-veldra'), copyright: 'Veldra 版权所有' }),
)
