/*
 * Builds SVG pictures for a video studio: bar icons, job marks, aspect ratios, a balance card,
 * buttons and sample landscapes. The exported table pairs address patterns with functions. Several
 * of these read the picture's name to choose an icon, a label, a shape or a scene, so pattern and
 * lookup have to change together.
 */
import { glyph } from '../glyphs'
import { tabIcon, tile } from '../graphics'
import { centred, type Drawings, line, playMark, text, wash } from '../parts'
import { landscape } from '../scenes'
import { brand, luckOf, svg, tones } from '../svg'

/**
 * Positions in the names count from 1, so the order here decides which icon a bar position gets.
 */
const barIcons = ['house', 'compass', 'headset', 'user']

function barIcon(words: string) {
  // The first digit is the position, the second the state. A name with `2_1` gives `compass-off`,
  // and `2_2` gives `compass`. Positions have to lie between 1 and 4.
  const [, position, state] = /(\d)_(\d)/.exec(words)!
  return tabIcon(barIcons[Number(position) - 1] + (state === '1' ? '-off' : ''))
}

const jobs: Record<string, [icon: string, label: string]> = {
  'job-queued': ['hourglass', '排队中'],
  'job-running': ['loader', '制作中'],
  'job-failed': ['x', '已失败'],
}

function jobMark(words: string) {
  // `job-done` has no entry in `jobs` and would throw here; the table sends it to `playMark`
  // instead.
  const [icon, label] = jobs[words]!
  return svg(120, 120, `<rect width="120" height="120" rx="28" fill="#10181c" opacity=".62"/>`
    + glyph(icon, 60, 44, 44, '#fff', 2) + text(60, 99, 26, '#fff', label, centred))
}

function ratio(words: string) {
  // The longer side becomes 80 and the other keeps the proportion: `ratio-16x9` gives 80 by 45,
  // placed at 8 and 25.5 to be centred in 96. `ratio-3x4` gives 60 by 80. The name must hold
  // digits, for without them `match` returns null.
  const [wide = 1, high = 1] = words.match(/\d+/g)!.map(Number)
  const [width, height] = [wide, high].map(side => side / Math.max(wide, high) * 80) as [number, number]
  return svg(96, 96, `<rect x="${48 - width / 2}" y="${48 - height / 2}" width="${width}" height="${height}" rx="10" fill="none" stroke="#4a5258" stroke-width="6"/>`)
}

const developing = () => svg(600, 480, `<circle cx="300" cy="190" r="150" fill="${brand.light}"/>`
  + tile('construction', brand, 300, 190, 150) + text(300, 420, 36, tones.slate.main, '功能开发中，敬请期待', centred))

/** The app writes a member's balance over its left half. */
const balance = (words: string) => svg(400, 220, wash(400, 220, '#1a9297', brand.deep, 20)
  + `<g opacity=".22">${glyph('zap', 335, 130, 130, '#fff')}</g>${words.endsWith('guest') ? text(36, 122, 34, '#fff', '登录查看算力') : ''}`)

const coin = () => svg(96, 96, '<circle cx="48" cy="48" r="46" fill="#f7b733"/>'
  + `<circle cx="48" cy="48" r="36" fill="#f09819"/>${glyph('zap', 48, 48, 46, '#fff', 2.4)}`)

const workButtons: Record<string, [icon: string, label: string]> = {
  editimgbuttonicon1: ['wand-sparkles', '智能编辑'],
  editimgbuttonicon2: ['download', '下载原图'],
  editimgbuttonicon3: ['clapperboard', '生成视频'],
  editvideobuttonicon1: ['download', '下载视频'],
  editvideobuttonicon2: ['scan-face', '数字人生成'],
}

/** Stands on black. */
function workButton(words: string) {
  // A name missing from `workButtons` would throw here, so a new button needs both an entry and a
  // wider pattern.
  const [icon, label] = workButtons[words]!
  return svg(160, 120, glyph(icon, 80, 38, 50, '#fff') + text(80, 102, 26, '#fff', label, 'text-anchor="middle"'))
}

const ticked = () => svg(48, 48, `<circle cx="24" cy="24" r="22" fill="${brand.deep}" stroke="#fff" stroke-width="3"/>${glyph('check', 24, 24, 28, '#fff', 3)}`)
const unticked = () => svg(48, 48, '<circle cx="24" cy="24" r="21" fill="#fff" fill-opacity=".8" stroke="#8a9299" stroke-width="3"/>')
const sound = () => svg(96, 96, `<circle cx="48" cy="48" r="48" fill="${brand.light}"/>${glyph('audio-lines', 48, 48, 48, brand.deep)}`)

/**
 * Names reach the functions without folder or ending, as the lookups by whole name and the test
 * for `guest` require. For generated works the name goes through `luckOf` to choose the landscape.
 */
export default [
  [/aivideobottomimg/, barIcon],
  [/aivideo\/developingimg/, developing],
  [/\/job-done\./, playMark],
  [/\/job-(queued|running|failed)\./, jobMark],
  [/\/ratio-\d+x\d+\./, ratio],
  [/\/generated-\d+-\d\./, words => landscape(luckOf(words))],
  [/\/studio-balance/, balance],
  [/\/studio-showcase-title/, () => svg(750, 80, text(375, 54, 36, brand.deep, '— 案例展示 —', centred))],
  [/aivideo\/computingpowergoldcoinicon/, coin],
  [/aivideo\/cropicon1/, () => line('crop')],
  [/aivideo\/cropicon2/, () => line('sliders-horizontal')],
  [/aivideo\/edit(imgbuttonicon[1-3]|videobuttonicon[12])\./, workButton],
  [/aivideo\/videoplayicon/, playMark],
  [/aivideo\/morefunction/, () => line('ellipsis')],
  [/aivideo\/generationimg_active/, ticked],
  [/aivideo\/generationimg_nottick/, unticked],
  [/aivideo\/soundlistimg_pause/, sound],
  [/aivideo\/(image|videoge)generationimg/, () => svg(750, 80, text(375, 48, 26, tones.slate.main, '— 沙盒示例作品，并非真实生成 —', centred))],
  [/\/studio-forward\./, () => line('forward', '#fff')],
] satisfies Drawings
