/** Reads HTML into the editor. What wouldn't come out again with the same look stays whole, as a kept piece. */
import Quill, { Delta } from 'quill/core'
import Clipboard from 'quill/modules/clipboard'
import { cleanHtml, cleanRecord, isClean } from '@/utils/rich-text'
import { isBlock, lookOf, spellOut } from './look'
import { htmlOf } from './writing'

/** Wide spaces, with which Chinese paragraphs begin. The engine takes them for others, and drops them. */
const wideSpaces = /[\u2000-\u200a\u3000]/g
const standIns = /[\ufdd0-\ufddb]/g
const moved = (letter: string, by: number) => String.fromCharCode(letter.charCodeAt(0) + by)
const hideSpace = (space: string) => space === '\u3000' ? '\ufddb' : moved(space, 0xfdd0 - 0x2000)
const showSpace = (standIn: string) => standIn === '\ufddb' ? '\u3000' : moved(standIn, 0x2000 - 0xfdd0)

export class Reader extends Clipboard {
  override normalizeHTML(page: Document) {
    super.normalizeHTML(page)
    // What is pasted comes as it was copied.
    for (const script of page.querySelectorAll('noscript, script')) script.remove()
    spellOut(page.body)
    // The engine has grounds for letters only.
    for (const block of page.body.querySelectorAll<HTMLElement>('[style*=background]')) {
      if (isBlock(block)) block.style.removeProperty('background-color')
    }
    const texts = page.createTreeWalker(page.body, NodeFilter.SHOW_TEXT)
    while (texts.nextNode()) texts.currentNode.nodeValue = texts.currentNode.nodeValue!.replace(wideSpaces, hideSpace)
  }

  /** What is pasted goes on in the line at the cursor, unless its own last line keeps a distance. */
  override convert(content: { html?: string, text?: string }, formats?: Record<string, unknown>) {
    const lines = super.convert(content, formats)
    const isPasted = content.text !== undefined
    return isPasted && lines.ops.at(-1)?.attributes?.marginBottom === '0px' ? lines.slice(0, lines.length() - 1) : lines
  }

  override convertHTML(html: string) {
    return new Delta(super.convertHTML(html).ops.map(({ insert, attributes = {} }) => ({
      insert: typeof insert === 'string' ? insert.replace(standIns, showSpace) : insert,
      attributes: attributes.color === 'currentcolor' ? { ...attributes, color: undefined } : attributes,
    })))
  }
}

function htmlOfNodes(nodes: Node[]) {
  const around = nodes[0]!.ownerDocument!.createElement('div')
  around.append(...nodes)
  return around.innerHTML
}

/** The blocks of a text, each as HTML; what stands between them counts as one. */
function blocksOf(parent: Element) {
  const blocks: Node[][] = []
  let isOpen = false
  for (const node of parent.childNodes) {
    if (isBlock(node)) {
      blocks.push([node])
      isOpen = false
    } else if (isOpen) blocks.at(-1)!.push(node)
    else if (node instanceof Element || node.nodeValue!.trim()) {
      blocks.push([node])
      isOpen = true
    }
  }
  return blocks.map(htmlOfNodes)
}

const parse = (html: string) => new DOMParser().parseFromString(html, 'text/html').body

const kept = (html: string) => new Delta().insert({ kept: html })

/** Can't come back as text: nobody has to try. */
const hasTable = (html: string) => html.includes('<table')

const isWhole = (insert: unknown) => typeof insert === 'object' && ('kept' in insert! || 'divider' in insert!)

/** Many calls of the engine's own "concat" would copy the text as many times. */
const joined = (parts: Delta[]) => parts.flatMap(({ ops }) => ops).reduce((all, op) => all.push(op), new Delta())

/** Stands between the parts of a text while they are tried. */
const cut = '<!--cut-->'

function linesOf(quill: Quill, html: string) {
  const lines = quill.clipboard.convert({ html: cleanHtml(html) })
  const last = lines.ops.at(-1)?.insert
  return isWhole(last) || /\n$/.test(String(last)) ? lines : lines.insert('\n')
}

/** How each of them comes out again. */
function tryOut(quill: Quill, parts: Delta[]) {
  quill.setContents(joined(parts.flatMap(part => [part, kept(cut)])), 'silent')
  return htmlOf(quill).split(cut)
}

function readParts(quill: Quill, parts: string[]): Delta[] {
  const read = parts.map(html => hasTable(html) ? new Delta() : linesOf(quill, html))
  const written = tryOut(quill, read)
  return parts.flatMap((html, at) =>
    !hasTable(html) && comesBack(html, written[at]!) ? read[at]! : readInside(quill, html) ?? kept(html))
}

const comesBack = (html: string, written: string) => html === written
  || isClean(html) && !/style="[^"]*\drpx/.test(html) && lookOf(cleanHtml(html)) === lookOf(written)

const surrounding = 'article, center, div, main, section'

/** Divides a part until what has to be kept is found. What surrounds several blocks is put around each of them. */
function readInside(quill: Quill, html: string) {
  const around: Element[] = []
  let inner: Element = parse(html)
  while (inner.childNodes.length === 1 && inner.firstElementChild?.matches(surrounding)) {
    inner = inner.firstElementChild
    if (inner.attributes.length || inner.localName === 'center') around.unshift(inner.cloneNode() as Element)
  }
  const blocks = blocksOf(inner)
  if (blocks.length < 2) return
  const wrap = (block: string) => around.reduce((inside, shell) => {
    shell.innerHTML = inside
    return shell.outerHTML
  }, block)
  if (around.length && !comesBack(wrap('字'), tryOut(quill, [linesOf(quill, wrap('字'))])[0]!)) return
  const size = Math.ceil(blocks.length / 8)
  const parts: string[] = []
  blocks.forEach((block, at) => {
    const isApart = at % size === 0 || hasTable(block) || hasTable(blocks[at - 1]!)
    parts.push((isApart ? '' : parts.pop()!) + wrap(block))
  })
  return readParts(quill, parts)
}

/** The kind of list that a line with these formats stands in. */
const listOf = (op?: Delta['ops'][number]) => op?.attributes?.list && (op.attributes.list === 'ordered' ? 'ol' : 'ul')

/** A list right behind another of its kind stays one of its own: an empty piece parts them. */
const partLists = (parts: Delta[]) => parts.flatMap((part, at) => {
  const kind = listOf(part.ops.find(({ insert }) => typeof insert === 'string' && insert.includes('\n')))
  return kind && kind === listOf(parts[at - 1]?.ops.at(-1)) ? [kept(''), part] : [part]
})

/** Above and below a table or a divider, the text can go on. */
function withEdges({ ops }: Delta) {
  const isOpen = (edge = ops[0], next = ops[1]) =>
    isWhole(edge?.insert) || /^\n+$/.test(String(edge?.insert)) && isWhole(next?.insert)
  const line = { insert: '\n' }
  return [...isOpen() ? [line] : [], ...ops, ...isOpen(ops.at(-1), ops.at(-2)) ? [line] : []]
}

export function show(quill: Quill, html: string) {
  quill.setContents(withEdges(joined(partLists(readParts(quill, [cleanRecord(html)])))), 'silent')
  quill.history.clear()
}

/** Turns a piece into text that can be edited. */
export function unfold(quill: Quill, piece: Element) {
  const at = quill.getIndex(quill.scroll.find(piece)!)
  const { ops } = linesOf(quill, piece.innerHTML)
  // A step of its own for "undo", however soon after the last letter.
  quill.history.cutoff()
  quill.updateContents([...at ? [{ retain: at }] : [], ...ops, { delete: 1 }], 'user')
}
