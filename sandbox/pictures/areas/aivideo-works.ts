/*
 * Builds the SVG pictures for a list of works: labelled buttons, tick marks, a sound mark and a
 * caption saying that the works are samples. The exported table pairs address patterns with
 * functions, and `button` looks its icon and label up by the name it receives.
 */
import { glyph } from '../glyphs'
import { centred, type Drawings, line, playMark, text } from '../parts'
import { brand, svg, tones } from '../svg'

const buttons: Record<string, [icon: string, label: string]> = {
  editimgbuttonicon1: ['wand-sparkles', '智能编辑'],
  editimgbuttonicon2: ['download', '下载原图'],
  editimgbuttonicon3: ['clapperboard', '生成视频'],
  editvideobuttonicon1: ['download', '下载视频'],
  editvideobuttonicon2: ['scan-face', '数字人生成'],
}

/** Stands on black. */
function button(words: string) {
  // The name must be a key of `buttons`, without folder or ending; another one makes the
  // destructuring throw. The pattern in the table lets just these five names through.
  const [icon, label] = buttons[words]!
  return svg(160, 120, glyph(icon, 80, 38, 50, '#fff') + text(80, 102, 26, '#fff', label, 'text-anchor="middle"'))
}

/**
 * The radius of 22 and half the stroke of 3 reach 23.5, just inside the half width of 24.
 */
const ticked = () => svg(48, 48, `<circle cx="24" cy="24" r="22" fill="${brand.deep}" stroke="#fff" stroke-width="3"/>${glyph('check', 24, 24, 28, '#fff', 3)}`)
const unticked = () => svg(48, 48, '<circle cx="24" cy="24" r="21" fill="#fff" fill-opacity=".8" stroke="#8a9299" stroke-width="3"/>')
const sound = () => svg(96, 96, `<circle cx="48" cy="48" r="48" fill="${brand.light}"/>${glyph('audio-lines', 48, 48, 48, brand.deep)}`)

export default [
  [/aivideo\/edit(imgbuttonicon[1-3]|videobuttonicon[12])\./, button],
  [/aivideo\/videoplayicon/, playMark],
  [/aivideo\/morefunction/, () => line('ellipsis')],
  [/aivideo\/generationimg_active/, ticked],
  [/aivideo\/generationimg_nottick/, unticked],
  [/aivideo\/soundlistimg_pause/, sound],
  [/aivideo\/(image|videoge)generationimg/, () => svg(750, 80, text(375, 48, 26, tones.slate.main, '— 沙盒示例作品，并非真实生成 —', centred))],
  [/\/studio-forward\./, () => line('forward', '#fff')],
] satisfies Drawings
