/** The lists that `banner/index` gives, by `func`. */
import { entries, opens, tabs } from '../entries'
import { card, type Look, poster, tallCard } from '../pictures'
import type { Subject } from './subjects'

/** For the lists that the full-screen viewer opens. */
const pictureAdvert = (id: number, look: Look, headline: string, line: string) =>
  ({ id, type: '1', images_url: poster(look, headline, line), cover: '' })

/**
 * One clip name stands for two files, the video and its still, so both must exist under it. Ids
 * come from the caller, who keeps them distinct within a list.
 */
const videoAdvert = (id: number, clip: string) =>
  ({ id, type: '2', images_url: `sandbox://videos/${clip}.mp4`, cover: `sandbox://videos/${clip}.jpg` })

type Card = [name: string, line: string, icon: string, tone: Look['tone'], target: string]
/**
 * The name goes both into the drawn picture and into the record, the line only into the picture.
 * Ids start at 1 in each call, so two lists of cards side by side repeat them.
 */
const cards = (rows: Card[]) => rows.map(([name, line, icon, tone, target], at) =>
  ({ id: at + 1, name, images_url: card({ icon, tone }, name, line), ...opens(target) }))

/**
 * The second field's title is marked as an advert, while its poster keeps the plain name. The line
 * under the name lists the field's branches.
 */
const banners = ({ fields }: Subject) => fields.map(([name, icon, tone, branches], at) => ({
  images_url: poster({ icon, tone }, name, Object.keys(branches).join(' · ')),
  bg_color: '#e6f5f5',
  title: at === 1 ? `${name}（广告）` : name,
}))

/**
 * Field links carry the field's position counted from 1, so reordering `fields` changes where they
 * point. The row type on that `map` keeps its rows tuples; without it they would be inferred as
 * plain arrays, which `entries` doesn't accept. In list 1 the four clips take ids 2 to 5 between
 * the adverts 1 and 6, so adding a clip means moving the last id. The 5 passed for `two` follows
 * on the four rows of `one`.
 */
function college(subject: Subject) {
  const at = (name: string) => `/pages/college/${name}`
  return {
    888: banners(subject),
    999: entries(1, [
      ...subject.fields.map(([name, icon, tone], place): Parameters<typeof entries>[1][number] =>
        [name, icon, tone, at(`collegecategory?id=${place + 1}&title=${name}`)]),
      ['直播课程', 'radio', 'rose', at('livecoursepage')],
      ['全部分类', 'layout-grid', 'slate', at('courseclassification?type=course')],
    ]),
    555: [
      cards([
        ['全部课程', '每周都有新课', 'library', 'blue', at('coursepage')],
        ['继续学习', '从上次的地方开始', 'circle-play', 'teal', at('study')],
      ]),
      cards([
        ['讲师入驻', '开一间自己的课堂', 'presentation', 'amber', at('user/join')],
        ['学员手册', '怎样学得更扎实', 'book-open-text', 'violet', 'sandbox://web/学员手册'],
      ]),
    ],
    1: [
      pictureAdvert(1, { icon: 'graduation-cap', tone: 'blue' }, '总裁研修班', '十二个周末，读懂经营'),
      ...['sea', 'hills', 'city', 'tea'].map((clip, place) => videoAdvert(place + 2, clip)),
      { ...pictureAdvert(6, { icon: 'presentation', tone: 'violet' }, '讲师招募', '把你的经验讲给商友听'), is_gold: '1' },
    ],
    foot: tabs([
      ['学院', 'graduation-cap', at('college')],
      ['课程', 'library', at('coursepage')],
      ['门户', 'house', '/pages/home/index'],
      ['学习', 'circle-play', at('study')],
      ['我的', 'user', at('user/index')],
    ]),
    member: {
      one: entries(1, [
        ['购买记录', 'receipt-text', 'blue', at('user/order')],
        ['课程收藏', 'heart', 'rose', at('user/collect')],
        ['我的足迹', 'footprints', 'teal', at('user/browse')],
        ['我的评价', 'message-square-text', 'amber', at('user/evaluate')],
      ]),
      two: entries(5, [
        ['课堂入驻', 'store', 'teal', at('user/join')],
        ['我的课程', 'library', 'blue', at('user/coursepage')],
        ['团队管理', 'users', 'violet', at('user/team')],
        ['课程公告', 'megaphone', 'coral', at('user/notice')],
        ['帮助中心', 'circle-question-mark', 'sky', at('other/help')],
        ['学院账号登录', 'log-in', 'slate', at('login')],
      ]),
    },
  }
}

/**
 * Serves the subjects other than `school`. Legal differs in its folder, its adverts, two further
 * entries in 555 and the form of list 1.
 */
function portal(subject: Subject) {
  const { name, word } = subject
  const isLegal = word === 'legal'
  const folder = isLegal ? 'legalaffairs' : 'ZodevoDadarud'
  // The folder's name is also the prefix of its screens: `at('my')` gives
  // `/pages/legalaffairs/legalaffairs_my` for legal. The two further legal entries lack that
  // prefix and are therefore written out whole.
  const at = (screen: string) => `/pages/${folder}/${folder}_${screen}`
  // One screen shows courses, services, cases and the rest, told apart by the query:
  // `directory('case', 2)` ends in `_union?pagetype=case&category_id=2`.
  const directory = (pagetype: string, category: number) => at(`union?pagetype=${pagetype}&category_id=${category}`)
  // The order matters for legal, which shows the first card tall on the left, the second and third
  // on the right, and leaves out the fourth.
  const pictures = cards([
    [`${name}课程`, '听懂，也用得上', 'library', 'blue', directory('course', 0)],
    ['找专家', '一对一的专业服务', 'headset', 'teal', directory('service', 3)],
    ['开课堂', '把经验讲给商友', 'presentation', 'amber', at('join')],
    ['看案例', '别人走过的弯路', 'book-open-text', 'violet', directory('case', 2)],
  ])
  // Keeps the first card's id, name and target and replaces only its picture. The headline can be
  // fixed text because only the legal list shows this card.
  const tall = { ...pictures[0], images_url: tallCard({ icon: 'library', tone: 'blue' }, '法务课程', '听懂，也用得上') }
  // List 1 has two forms: an object with `left` and `right` for legal, a flat array otherwise, so
  // whoever reads it must expect both. 购买记录 leads to the college's order screen, with the
  // subject's word as `platform`.
  return {
    888: banners(subject),
    999: isLegal
      ? [pictureAdvert(1, { icon: 'scale', tone: 'slate' }, '合同体检', '签字之前，请律师看一眼'), videoAdvert(2, 'tea'), videoAdvert(3, 'sea')]
      : [videoAdvert(1, 'city'), pictureAdvert(2, { icon: 'calculator', tone: 'amber' }, '汇算清缴专题', '三节课，理清全年的账'), videoAdvert(3, 'pond')],
    555: entries(1, [
      [`${name}联盟`, 'handshake', 'teal', directory('union', 1)],
      [`${name}管控`, 'shield-check', 'slate', directory('control', 2)],
      [`${name}服务`, 'headset', 'sky', directory('service', 3)],
      [`${name}课程`, 'library', 'blue', directory('course', 0)],
      ['全部分类', 'layout-grid', 'violet', at('courseclass')],
      ...isLegal
        ? [
            ['法律工具', 'calculator', 'amber', '/pages/legalaffairs/index'],
            ['兴趣频道', 'tv', 'coral', '/pages/legalaffairs/legalaffairscourse'],
          ] satisfies Parameters<typeof entries>[1]
        : [],
    ]),
    1: isLegal ? { left: [tall], right: pictures.slice(1, 3) } : pictures,
    foot: tabs([
      [name, isLegal ? 'scale' : 'landmark', at('index')],
      ['行情', 'trending-up', directory('market', 1)],
      ['门户', 'house', '/pages/home/index'],
      ['案例', 'book-open-text', directory('case', 2)],
      ['我的', 'user', at('my')],
    ]),
    member: {
      one: entries(1, [
        ['我的课程', 'circle-play', 'teal', at('study')],
        ['购买记录', 'receipt-text', 'blue', `/pages/college/user/order?platform=${word}`],
        ['我的评价', 'message-square-text', 'amber', at('evaluate')],
        ['帮助中心', 'circle-question-mark', 'sky', at('help')],
      ]),
      two: entries(5, [
        ['创建知识课堂', 'store', 'teal', at('join')],
        ['我的课堂', 'library', 'blue', at('mycourse')],
        ['团队管理', 'users', 'violet', at('team')],
      ]),
    },
  }
}

/**
 * The numeric keys are strings at run time, so a `func` given as text finds its list. The lists
 * are built anew on each call and differ in shape, hence `unknown`.
 */
export const listsOf = (subject: Subject): Record<string, unknown> => (subject.word === 'school' ? college : portal)(subject)
