/** Makes a text of what other programs put on the clipboard, as this app stores one. */
import normalizeExternalHTML from 'quill/modules/normalizeExternalHTML'
import { cleanHtml } from '@/utils/rich-text'
import { noGround, nothing } from './look'

/** Cells of spreadsheets have their look from a style sheet, which no text keeps. */
function styleTables(page: Document) {
  const sheet = new CSSStyleSheet()
  sheet.replaceSync([...page.querySelectorAll('style')].map(({ textContent }) => textContent).join('\n'))
  for (const rule of [...sheet.cssRules].reverse()) {
    if (!(rule instanceof CSSStyleRule) || !rule.selectorText.includes('.')) continue
    for (const element of page.querySelectorAll<HTMLElement>(rule.selectorText)) {
      if (element.closest('table')) element.style.cssText = rule.style.cssText + element.style.cssText
    }
  }
}

const swatch = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!

/** Whether letters of this colour can't be read on white. */
function isPale(color: string) {
  for (const shade of ['white', color]) {
    swatch.fillStyle = shade
    swatch.fillRect(0, 0, 1, 1)
  }
  const [red, green, blue] = swatch.getImageData(0, 0, 1, 1).data as unknown as [number, number, number]
  return 3 * red + 6 * green + blue > 2000
}

const isNone = /^(|none|initial|inherit|unset)$/

function hasGround({ style }: HTMLElement) {
  const { backgroundColor: color, backgroundImage: picture } = style
  return !isNone.test(picture) || !isNone.test(color) && !noGround.test(color)
}

/** What formats a text. The rest only placed it on its page. */
const formats = /^(color|direction|font|letter-spacing|line-height|list-style|margin-(top|bottom)|text-|white-space)/

/**
 * Takes a text off its page, which isn't copied with it. What has a ground or a frame of its own stays as it is;
 * elsewhere pale letters lose their colour, as they stood on a ground that stays behind.
 */
export function takeOff(element: HTMLElement, isFramed = false) {
  const { style } = element
  if (element.matches('img, [bgcolor]') || hasGround(element)) return
  const color = style.color || element.getAttribute('color')
  if (color && isPale(color)) {
    style.color = ''
    element.removeAttribute('color')
  }
  const keepsPlace = isFramed || element.localName === 'table' || parseFloat(style.borderWidth) > 0
  if (!keepsPlace) {
    for (const name of [...style]) {
      const isUsual = /^(letter-spacing|text-align|text-indent)$/.test(name) && nothing.test(style.getPropertyValue(name))
      if (isUsual || !formats.test(name)) style.removeProperty(name)
    }
    if (style.whiteSpace === 'nowrap') style.whiteSpace = ''
    if (element.matches('ol, ul')) style.margin = ''
  }
  for (const child of element.children) takeOff(child as HTMLElement, keepsPlace)
}

/** Others can't load a picture that lies on the phone, or in the memory of a page. */
const isKept = ({ src }: HTMLImageElement) => /^(https?|data):/.test(src)

export function readPasted(html: string) {
  const page = new DOMParser().parseFromString(html, 'text/html')
  styleTables(page)
  normalizeExternalHTML(page)
  takeOff(page.body)
  const lost = [...page.images].filter(picture => !isKept(picture))
  for (const picture of lost) picture.remove()
  return { html: cleanHtml(page.body.innerHTML).trim(), lacksPictures: !!lost.length }
}
