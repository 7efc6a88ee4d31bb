/** The editing engine with this app's formats. Loaded when the first editor is shown. */
import { BlockEmbed } from 'quill/blots/block'
import Quill, { Parchment } from 'quill/core'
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
import { noteInput } from '@/platform/screens'
import { KeptPiece } from './kept'
import { tab } from './look'
import { insert, Reader, show } from './reading'
import { htmlOf } from './writing'

export { insert, show, unfold } from './reading'

const { Scope, StyleAttributor } = Parchment
const block = { scope: Scope.BLOCK }
const inline = { scope: Scope.INLINE }

class Divider extends BlockEmbed {
  static override blotName = 'divider'
  static override tagName = 'HR'
}

/** Takes a picture's local address too: the sanitiser has seen to the others. Keeps its own look and title. */
class AnyPicture extends Picture {
  static override sanitize = (url: string) => url

  /** Read out as a picture where it has no text of its own. The label stays in the editor. */
  static override create(url: string) {
    const picture = super.create(url)
    picture.ariaLabel = '图像'
    return picture
  }

  static override formats(node: Element) {
    const own = ['style', 'title'].filter(name => node.getAttribute(name))
    return { ...super.formats(node), ...Object.fromEntries(own.map(name => [name, node.getAttribute(name)])) }
  }

  override format(name: string, value: string) {
    if (name === 'style' || name === 'title') return value ? this.domNode.setAttribute(name, value) : this.domNode.removeAttribute(name)
    if (value && name === 'alt') this.domNode.ariaLabel = value
    // A new size holds over the one in its style.
    if (value && (name === 'width' || name === 'height')) this.domNode.style.removeProperty(name)
    super.format(name, value)
  }
}

// As styles, so that the text looks the same wherever it is shown.
const styles = [
  new StyleAttributor('align', 'text-align', block),
  new StyleAttributor('direction', 'direction', block),
  new StyleAttributor('lineHeight', 'line-height', block),
  new StyleAttributor('marginTop', 'margin-top', block),
  new StyleAttributor('marginBottom', 'margin-bottom', block),
  new StyleAttributor('textIndent', 'text-indent', block),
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
  kept: KeptPiece,
  link: Link,
  list: List,
  script: Script,
  strike: Strike,
  underline: Underline,
}
Quill.register(Object.fromEntries([
  ...Object.entries(blots).map(([name, blot]) => [`formats/${name}`, blot]),
  ...styles.map(style => [`formats/${style.attrName}`, style]),
  ['modules/clipboard', Reader],
]), true)

interface Editing {
  html: string
  onInput: (html: string) => void
  onStatusChange: (formats: Record<string, unknown>) => void
  /** Takes pictures that the member pastes. */
  onPictures: (files: File[]) => void
  onLostPictures: () => void
}

export function startEditor(area: HTMLElement, { html, onInput, onStatusChange, onPictures, onLostPictures }: Editing) {
  const placeholder = '开始输入...'
  const quill = new Quill(area, {
    placeholder,
    modules: {
      clipboard: { onLostPictures },
      keyboard: { bindings: { tab: { key: 'Tab', handler: () => insert(quill, [{ insert: tab }]) } } },
      uploader: { handler: (_: unknown, files: File[]) => onPictures(files) },
    },
  })
  // To a screen reader it is a field like any other.
  const face = { 'role': 'textbox', 'aria-multiline': 'true', 'aria-label': placeholder, placeholder }
  for (const [name, value] of Object.entries(face)) quill.root.setAttribute(name, value)
  if (html) show(quill, html)

  function tellFormats() {
    const range = quill.hasFocus() && quill.selection.getRange()[0]
    onStatusChange(range ? quill.getFormat(range) : {})
  }
  quill.on('text-change', (_change, _before, source) => {
    // The browser tells of no input where the editor handles it itself, such as a paste.
    if (source === 'user') noteInput()
    onInput(htmlOf(quill))
  })
  // Heard for a format, too, that only waits for the next letter.
  quill.on('scroll-optimize', tellFormats)
  quill.on('editor-change', tellFormats)
  return quill
}
