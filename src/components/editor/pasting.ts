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

/** What pages often say though it changes nothing. */
const usual = /^(letter-spacing|line-height|text-align|text-indent)$/

/**
 * Takes a text off its page, which isn't copied with it. What has a ground or a frame of its own stays as it is;
 * elsewhere pale letters lose their colour, as they stood on a ground that stays behind.
 */
export function takeOff(element: HTMLElement, isFramed = false, lostColor = '') {
  const { style } = element
  const color = style.color || element.getAttribute('color')
  if (element.localName === 'img') return
  if (element.matches('[bgcolor]') || hasGround(element)) {
    if (!color) style.color = lostColor
    return
  }
  if (color) lostColor = isPale(color) ? color : ''
  if (lostColor) {
    style.color = ''
    element.removeAttribute('color')
  }
  const keepsPlace = isFramed || element.localName === 'table' || parseFloat(style.borderWidth) > 0
  if (!keepsPlace) {
    for (const name of [...style]) {
      const isUsual = usual.test(name) && nothing.test(style.getPropertyValue(name))
      if (isUsual || !formats.test(name)) style.removeProperty(name)
    }
    if (style.whiteSpace === 'nowrap') style.whiteSpace = ''
    if (element.matches('ol, ul')) style.margin = ''
  }
  for (const child of element.children) takeOff(child as HTMLElement, keepsPlace, lostColor)
}

/** Some programs write every item as a list of its own, and name its kind in their own words. */
function joinLists(page: Document) {
  for (const item of page.querySelectorAll('li[data-list]')) {
    if (!/^(ordered|bullet|checked|unchecked)$/.test(item.getAttribute('data-list')!)) item.removeAttribute('data-list')
  }
  for (const list of page.querySelectorAll<HTMLOListElement>('ol + ol[start]')) {
    const before = list.previousElementSibling as HTMLOListElement
    if (list.start !== before.start + before.querySelectorAll(':scope > li').length) continue
    before.append(...list.childNodes)
    list.remove()
  }
}

/** Until it is scrolled into sight, a page often has only a stand-in for a picture. */
function takePicture(picture: HTMLImageElement) {
  const { src, dataset } = picture
  if (!/^https?:/.test(src) && /^(https?:)?\/\//.test(dataset.src ?? '')) picture.src = dataset.src!
}

/** Others can't load a picture that lies on the phone, or in the memory of a page. */
const isKept = ({ src }: HTMLImageElement) => /^(https?|data):/.test(src)

export function readPasted(html: string) {
  const page = new DOMParser().parseFromString(html, 'text/html')
  styleTables(page)
  normalizeExternalHTML(page)
  joinLists(page)
  takeOff(page.body)
  for (const picture of page.images) takePicture(picture)
  const lost = [...page.images].filter(picture => !isKept(picture))
  for (const picture of lost) picture.remove()
  // What held a program's own marks is empty now.
  return { html: cleanHtml(page.body.innerHTML).replaceAll('<span></span>', '').trim(), lacksPictures: !!lost.length }
}
