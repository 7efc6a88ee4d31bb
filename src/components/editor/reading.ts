/** Reads HTML into the editor. What wouldn't come out again with the same look stays whole, as a kept piece. */
import Quill, { Delta, type Range } from 'quill/core'
import Clipboard from 'quill/modules/clipboard'
import { cleanHtml, cleanRecord, isClean } from '@/utils/rich-text'
import { holdsBlocks, isBlock, lookOf, spellOut, stepsOf, tab } from './look'
import { readPasted, takeOff } from './pasting'
import { htmlOf } from './writing'

/** Wide spaces, with which Chinese paragraphs begin. The engine takes them for others, and drops them. */
const wideSpaces = /[\u2000-\u200a\u3000]/g
const standIns = /[\ufdd0-\ufddb]/g
const moved = (letter: string, by: number) => String.fromCharCode(letter.charCodeAt(0) + by)
const hideSpace = (space: string) => space === '\u3000' ? '\ufddb' : moved(space, 0xfdd0 - 0x2000)
const showSpace = (standIn: string) => standIn === '\ufddb' ? '\u3000' : moved(standIn, 0x2000 - 0xfdd0)

/** Reads the indentation, which the engine keeps in a class, and takes back the tab that it puts for a first line's. */
function readIndents(node: Node, delta: Delta) {
  const { paddingLeft, textIndent } = (node as HTMLElement).style
  const text = parseFloat(textIndent) > 0 ? delta.slice(1) : delta
  const indent = isBlock(node) && stepsOf(paddingLeft) || undefined
  return text.compose(new Delta().retain(text.length(), { indent }))
}

type Options = Clipboard['options'] & {
  /** Some pictures of a pasted text lie where only its own program finds them. */
  onLostPictures: () => void
}

export class Reader extends Clipboard {
  declare options: Options

  constructor(quill: Quill, options: Partial<Options>) {
    super(quill, options)
    this.addMatcher('[style]', readIndents)
  }

  override normalizeHTML(page: Document) {
    spellOut(page.body)
    // The engine has grounds for letters only.
    for (const block of page.body.querySelectorAll<HTMLElement>('[style*=background]')) {
      if (isBlock(block)) block.style.removeProperty('background-color')
    }
    const texts = page.createTreeWalker(page.body, NodeFilter.SHOW_TEXT)
    while (texts.nextNode()) texts.currentNode.nodeValue = texts.currentNode.nodeValue!.replace(wideSpaces, hideSpace)
  }

  override convertHTML(html: string) {
    return new Delta(super.convertHTML(html).ops.map(({ insert, attributes = {} }) => ({
      insert: typeof insert === 'string' ? insert.replace(standIns, showSpace) : insert,
      attributes: attributes.color === 'currentcolor' ? { ...attributes, color: undefined } : attributes,
    })))
  }

  override onPaste(range: Range, { html, text = '' }: { html?: string, text?: string }) {
    if (!html) return super.onPaste(range, { text: text.replaceAll('\t', tab) })
    const pasted = readPasted(html)
    const hasBlocks = [...parse(pasted.html).children].some(holdsBlocks)
    insert(this.quill, inLine(hasBlocks ? read(pasted.html) : linesOf(this.quill, pasted.html)).ops)
    if (pasted.lacksPictures) this.options.onLostPictures()
  }
}

type Formats = Record<string, unknown>

const endsLine = (ops: Delta['ops']) => /\n$/.test(String(ops.at(-1)?.insert))

const isPlain = (line: Formats = {}) => Object.keys(line).every(name => name.startsWith('margin'))

/** What is pasted goes on in the line at the cursor, unless its own last line has a look that would be lost. */
const inLine = (lines: Delta) =>
  isPlain(lines.ops.at(-1)?.attributes) && endsLine(lines.ops) ? lines.slice(0, lines.length() - 1) : lines

/** The line that several others come behind stays as it was: a first one with a look of its own begins below it. */
function below(line: Formats, ops: Delta['ops']) {
  const added = new Delta(ops)
  let result = added
  added.eachLine((first, look) => {
    const end = new Delta().insert('\n', line)
    if (!isPlain(look)) result = end.concat(added)
    else if (first.length() < added.length() && !isWhole(ops[0]!.insert)) {
      result = first.concat(end).concat(added.slice(first.length() + 1))
    }
    return false
  })
  return result.ops
}

/** Puts something in the place of the selection, with the cursor behind it. */
export function insert(quill: Quill, ops: Delta['ops']) {
  const { index, length } = quill.getSelection(true)
  const rest = quill.getLength() - index - length
  quill.deleteText(index, length, 'user')
  // Above a table or a divider, the text can go on.
  const start = index ? [{ retain: index }] : isWhole(ops[0]?.insert) ? [{ insert: '\n' }] : []
  const [line, offset] = quill.getLine(index)
  const takesLine = endsLine(ops) && line?.length() === offset + 1
  quill.updateContents([...start, ...offset ? below(line!.formats(), ops) : ops, ...takesLine ? [{ delete: 1 }] : []], 'user')
  quill.setSelection(quill.getLength() - rest, 'user')
  quill.scrollSelectionIntoView()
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

const hasOnePart = ({ childNodes }: Element) =>
  [...childNodes].filter(node => node instanceof Element || node.nodeValue!.trim()).length === 1

const parse = (html: string) => new DOMParser().parseFromString(html, 'text/html').body

const kept = (html: string) => new Delta().insert({ kept: html })

/** Can't come back as text: nobody has to try. */
const hasTable = (html: string) => html.includes('<table')

const isWhole = (content: unknown) => typeof content === 'object' && ('kept' in content! || 'divider' in content!)

/** Many calls of the engine's own "concat" would copy the text as many times. */
const joined = (parts: Delta[]) => parts.flatMap(({ ops }) => ops).reduce((all, op) => all.push(op), new Delta())

/** Stands between the parts of a text while they are tried. */
const cut = '<!--cut-->'

function linesOf(quill: Quill, html: string) {
  const lines = quill.clipboard.convert({ html: cleanHtml(html) })
  return isWhole(lines.ops.at(-1)?.insert) || endsLine(lines.ops) ? lines : lines.insert('\n')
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
  while (hasOnePart(inner) && inner.firstElementChild?.matches(surrounding)) {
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

/** Reads on a desk of its own: what is tried there takes nothing from the text on the paper. */
function read(html: string) {
  const desk = new Quill(document.createElement('div'))
  return joined(partLists(readParts(desk, [html])))
}

export function show(quill: Quill, html: string) {
  quill.setContents(withEdges(read(cleanRecord(html))), 'silent')
  quill.history.clear()
}

/** Turns a piece into text that can be edited. */
export function unfold(quill: Quill, piece: Element) {
  const at = quill.getIndex(quill.scroll.find(piece)!)
  const text = parse(piece.innerHTML)
  for (const block of text.querySelectorAll<HTMLElement>('[bgcolor], [style*=background]')) {
    if (!isBlock(block)) continue
    block.removeAttribute('bgcolor')
    block.style.background = ''
  }
  takeOff(text)
  const { ops } = linesOf(quill, text.innerHTML)
  // A step of its own for "undo", however soon after the last letter.
  quill.history.cutoff()
  quill.updateContents([...at ? [{ retain: at }] : [], ...ops, { delete: 1 }], 'user')
}
