/** The editing engine with this app's formats. Loaded when the first editor is shown. */
import { BlockEmbed } from 'quill/blots/block'
import Quill, { Delta, Parchment } from 'quill/core'
import 'quill/dist/quill.core.css'
import Blockquote from 'quill/formats/blockquote'
import Bold from 'quill/formats/bold'
import { ColorAttributor } from 'quill/formats/color'
import Header from 'quill/formats/header'
import Picture from 'quill/formats/image'
import Indent from 'quill/formats/indent'
import Italic from 'quill/formats/italic'
import Link from 'quill/formats/link'
import List from 'quill/formats/list'
import Script from 'quill/formats/script'
import Strike from 'quill/formats/strike'
import Underline from 'quill/formats/underline'
import { cleanHtml } from '@/utils/rich-text'

const { Scope, StyleAttributor } = Parchment
const block = { scope: Scope.BLOCK }
const inline = { scope: Scope.INLINE }

class Divider extends BlockEmbed {
  static override blotName = 'divider'
  static override tagName = 'HR'
}

/** Takes a picture's local address too: the sanitiser has seen to the others. */
class AnyPicture extends Picture {
  static override sanitize = (url: string) => url
}

// As styles, so that the text looks the same wherever it is shown.
const styles = [
  new StyleAttributor('align', 'text-align', block),
  new StyleAttributor('direction', 'direction', block),
  new StyleAttributor('lineHeight', 'line-height', block),
  new StyleAttributor('marginTop', 'margin-top', block),
  new StyleAttributor('marginBottom', 'margin-bottom', block),
  new StyleAttributor('letterSpacing', 'letter-spacing', inline),
  new StyleAttributor('fontFamily', 'font-family', inline),
  new StyleAttributor('fontSize', 'font-size', inline),
  new ColorAttributor('color', 'color', inline),
  new ColorAttributor('backgroundColor', 'background-color', inline),
]
const blots = {
  blockquote: Blockquote,
  bold: Bold,
  divider: Divider,
  header: Header,
  image: AnyPicture,
  indent: Indent,
  italic: Italic,
  link: Link,
  list: List,
  script: Script,
  strike: Strike,
  underline: Underline,
}
Quill.register(Object.fromEntries([
  ...Object.entries(blots).map(([name, blot]) => [`formats/${name}`, blot]),
  ...styles.map(style => [`formats/${style.attrName}`, style]),
]), true)

/** Width of one step of indentation, in em. */
const step = 2

/** Reads what the engine keeps in classes, from our own styles or from the classes of earlier editors. */
function readClasses(node: Node, delta: Delta) {
  const { className, style } = node as HTMLElement
  const formats = {
    indent: parseFloat(/^([\d.]+)em$/.exec(style.paddingLeft)?.[1] ?? '0') / step || undefined,
    align: /ql-align-(\w+)/.exec(className)?.[1],
    direction: /ql-direction-(\w+)/.exec(className)?.[1],
  }
  return delta.compose(new Delta().retain(delta.length(), formats))
}

interface Editing {
  html: string
  onInput: (html: string) => void
  onStatusChange: (formats: Record<string, unknown>) => void
  /** Takes pictures that the member pastes. */
  onPictures: (files: File[]) => void
}

export function startEditor(area: HTMLElement, { html, onInput, onStatusChange, onPictures }: Editing) {
  const placeholder = '开始输入...'
  const quill = new Quill(area, {
    placeholder,
    modules: {
      clipboard: { matchers: [['p, h1, h2, h3, h4, h5, h6, blockquote, li', readClasses]] },
      uploader: { handler: (_: unknown, files: File[]) => onPictures(files) },
    },
  })
  // To a screen reader it is a field like any other.
  const face = { 'role': 'textbox', 'aria-multiline': 'true', 'aria-label': placeholder, placeholder }
  for (const [name, value] of Object.entries(face)) quill.root.setAttribute(name, value)
  if (html) show(quill, html)
  quill.on('text-change', () => onInput(htmlOf(quill)))
  quill.on('editor-change', () => onStatusChange(quill.hasFocus() ? quill.getFormat() : {}))
  return quill
}

export function show(quill: Quill, html: string) {
  quill.setContents(quill.clipboard.convert({ html: cleanHtml(html) }), 'silent')
  quill.history.clear()
}

/** The content as any page can show it; the empty text for the empty document. */
export function htmlOf({ root }: Quill) {
  const copy = root.cloneNode(true) as HTMLElement
  copy.querySelectorAll('.ql-ui, .ql-cursor').forEach(mark => mark.remove())
  copy.querySelectorAll(':scope > ol').forEach(nestList)
  copy.querySelectorAll<HTMLElement>('[class]').forEach(element => {
    if (element.localName !== 'li') element.style.paddingLeft = `${depthOf(element) * step}em`
    element.removeAttribute('class')
  })
  keepSpaces(copy)
  const html = copy.innerHTML
  return html === '<p><br></p>' ? '' : html
}

const depthOf = (element: Element) => Number(/ql-indent-(\d)/.exec(element.className)?.[1] ?? 0)

/** The engine keeps one flat list, each item with its kind and depth. */
function nestList(flat: Element) {
  const open: Element[] = []
  for (const item of [...flat.children] as HTMLElement[]) {
    const depth = depthOf(item)
    const kind = item.dataset.list === 'ordered' ? 'ol' : 'ul'
    open.length = Math.min(open.length, open[depth]?.localName === kind ? depth + 1 : depth)
    while (open.length <= depth) {
      const list = flat.ownerDocument.createElement(kind)
      if (open.length) open.at(-1)!.append(list)
      else flat.before(list)
      open.push(list)
    }
    open[depth]!.append(item)
    if (!item.dataset.list?.endsWith('checked')) item.removeAttribute('data-list')
  }
  flat.remove()
}

/** A page shows several spaces as one, and none at the edge of a line. */
function keepSpaces(node: Node) {
  if (node.nodeType !== Node.TEXT_NODE) return node.childNodes.forEach(keepSpaces)
  const edges = [!node.previousSibling && '^ ', !node.nextSibling && ' $', ' (?= )'].filter(Boolean).join('|')
  node.nodeValue = node.nodeValue!.replace(new RegExp(edges, 'g'), '\u00a0')
}
