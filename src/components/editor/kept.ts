/** What the editor can't edit, such as a table, stands in the text as one piece and comes out as it went in. */
import { BlockEmbed } from 'quill/blots/block'
import { cleanHtml } from '@/utils/rich-text'

/** The HTML of the pieces in the text, with what is never drawn here. */
const records = new WeakMap<Node, string>()

export class KeptPiece extends BlockEmbed {
  static override blotName = 'kept'
  static override tagName = 'KEPT-PIECE'

  /** The engine says `true` for an empty piece, when it puts one back. */
  static override create(record: string | true) {
    const html = record === true ? '' : record
    const node = super.create() as HTMLElement
    node.contentEditable = 'false'
    node.innerHTML = cleanHtml(html)
    if (html && !node.textContent!.trim() && !node.querySelector('img, video, audio, hr, table')) node.dataset.label = '嵌入内容'
    records.set(node, html)
    return node
  }

  static override value = (node: Element) => records.get(node)!
}
