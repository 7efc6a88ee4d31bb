/*
 * Builds SVG pictures for a recruitment area: badges, role and link tiles, member banners, payment
 * icons and identity pictures. The exported table pairs address patterns with functions; those
 * that serve a group of names look the name up in a record and fall back to a default when it is
 * missing. A new name thus still gets a picture, though a general one, until its record has an
 * entry.
 */
import { glyph } from '../glyphs'
import { loneTile, tile } from '../graphics'
import { centred, type Drawings, floating, line, nobody, pill, text, wash } from '../parts'
import { brand, svg, type Tone, tones } from '../svg'

const gold = '#f3cf86'
const dark = (width: number, height: number) => wash(width, height, '#3c4a52', '#1f2a30', 0)
/**
 * The path rounds just the lower right corner, by an arc of radius 24 from the right edge to the
 * bottom. The words are centred at 52, slightly left of the middle, to suit that shape.
 */
const badge = (words: string) => svg(108, 48, `<path d="M0 0h108v24a24 24 0 0 1-24 24H0z" fill="${tones.coral.main}"/>`
  + text(52, 34, 28, '#fff', words, centred))

/**
 * Looked up by the whole name, so `9` and `9-1` are separate entries with icons of their own.
 */
const entries: Record<string, [icon: string, tone: Tone]> = {
  '9-1': ['square-pen', brand],
  '10-1': ['list-checks', tones.blue],
  '9': ['chart-column', tones.violet],
  '10': ['building', tones.green],
  '11': ['map-pin', tones.sky],
  '12': ['star', tones.coral],
  '13': ['calendar-check', tones.green],
  '14': ['crown', tones.amber],
  'video-resume': ['video', tones.coral],
  'online-resume': ['file-user', brand],
  'attachment': ['paperclip', tones.blue],
  'intention': ['target', tones.violet],
  'applications': ['send', tones.sky],
  'refresh': ['refresh-cw', brand],
  'tailor': ['wand-sparkles', tones.amber],
}

const roles: Record<string, [icon: string, tone: Tone, name: string, line: string]> = {
  seeker: ['file-user', brand, '我要应聘', '好工作直接谈'],
  employer: ['user-search', tones.blue, '我要招聘', '牛人随时约'],
}

function roleTile(words: string) {
  // The prefix is cut off before the lookup: `role-employer` finds `employer`. An unknown role is
  // drawn as `seeker`, so that entry must stay.
  const [name, { soft, deep, main }, title, second] = roles[words.replace('role-', '')] ?? roles.seeker!
  return svg(340, 150, wash(340, 150, soft, soft) + text(26, 68, 34, deep, title) + text(26, 108, 23, '#565d63', second, '')
    + glyph(name, 274, 75, 72, main))
}

const links: Record<string, [icon: string, tone: Tone, name: string]> = {
  jobs: ['briefcase-business', brand, '全部职位'],
  talents: ['users', brand, '全部牛人'],
  resume: ['file-pen-line', tones.blue, '在线简历'],
  post: ['square-pen', tones.blue, '发布职位'],
  guide: ['book-open-text', tones.amber, '面试指南'],
}

function linkTile(words: string) {
  // Works like `roleTile`, with `guide` as the entry that must stay for unknown names.
  const [name, tone, title] = links[words.replace('link-', '')] ?? links.guide!
  return svg(220, 104, wash(220, 104, '#fff', '#fff') + tile(name, tone, 46, 52, 54) + text(86, 61, 27, '#1d2226', title, 'font-weight="500"'))
}

/**
 * These tones serve the identity picture at the end of the table; the builders above take theirs
 * from their records.
 */
const { light, soft, deep } = tones.green

/**
 * An address ending in `recruitment/user/waitthroughimg` matches the first two patterns, so the
 * narrow one stands before the wide one. For `paymentwayimg` the last character chooses the tone:
 * 2 gives index 1, sky. A name that ends in no digit gives NaN, finds nothing and falls back to
 * blue.
 */
export default [
  [/boss\/recruitment\/user\/waitthroughimg/, () => badge('待开通')],
  [/boss\/recruitment\/user\//, words => loneTile(...entries[words] ?? ['sparkles', tones.slate])],
  [/boss\/role-/, roleTile],
  [/boss\/link-/, linkTile],
  [/boss\/1\.png/, () => loneTile('briefcase-business', brand)],
  [/boss\/1-1\.png/, () => loneTile('user-search', tones.blue)],
  [/boss\/2\.png/, () => line('arrow-left-right', brand.deep, 2)],
  [/boss\/Visual_Recruitment/, () => floating('video', '可视招聘')],
  [/boss\/recommendimg/, () => badge('推荐')],
  [/boss\/yuanvipimg/, () => svg(702, 120, dark(702, 120) + glyph('crown', 56, 60, 46, gold) + text(96, 71, 30, gold, '开通会员，加速找工作')
    + `<rect x="540" y="28" width="134" height="64" rx="32" fill="${gold}"/>${text(607, 69, 26, '#1d2226', '去看看', centred)}`)],
  [/boss\/viphead_banner/, () => svg(750, 360, dark(750, 360) + glyph('crown', 600, 180, 170, gold, 1.2)
    + text(56, 176, 56, gold, '求职会员') + text(56, 236, 28, '#fff', '六项特权，让老板先看到你', 'opacity=".8"'))],
  [/boss\/evaluaterelease/, () => pill(702, 92, 32, brand.deep, '#fff', '发布')],
  [/boss\/paymentwayimg/, words => loneTile('wallet', [tones.blue, tones.sky, tones.violet][Number(words.at(-1)) - 1] ?? tones.blue)],
  [/boss\/paymentway_radioimg1/, () => line('circle', '#c6ccd0')],
  [/boss\/paymentway_radioimg2/, () => line('circle-check', brand.main, 2.2)],
  [/\/boss\/13\.jpg/, nobody],
  [/\/boss\/12\.jpg/, () => svg(336, 216, wash(336, 216, '#f3f5f6', '#e9edef')
    + glyph('image-plus', 168, 84, 76, '#6b777d', 1.5) + text(168, 176, 34, '#6b777d', '上传执照', centred))],
  [/\/boss\/identity-choice\./, () => svg(640, 320, wash(640, 320, light, soft, 20)
    + ['file-user', 'handshake', 'briefcase-business'].map((icon, at) => glyph(icon, 140 + at * 180, 160, at === 1 ? 132 : 92, deep, 1.3)).join(''))],
] satisfies Drawings
