/** What a text looks like to its reader, whichever way its HTML says it. */

const step = 2

/** Width of an indentation, in steps: each is 2em wide. */
export const stepsOf = (width: string) => parseFloat(/^([\d.]+)em$/.exec(width)?.[1] ?? '0') / step
export const widthOf = (steps: number) => `${steps * step}em`

/** As wide as a tab, which no page shows. */
export const tab = '\u2003'

const fontSizes = ['x-small', 'small', 'medium', 'large', 'x-large', 'xx-large', 'xxx-large']

/** Older and rarer elements, and how the editor says the same. */
const spelled: Record<string, (old: Element) => [name: string, style?: Record<string, string | null>]> = {
  big: () => ['span', { 'font-size': 'larger' }],
  center: () => ['div', { 'text-align': 'center' }],
  del: () => ['s'],
  font: old => ['span', {
    'color': old.getAttribute('color'),
    'font-family': old.getAttribute('face'),
    'font-size': fontSizes[Number(old.getAttribute('size')) - 1] ?? null,
  }],
  ins: () => ['u'],
  mark: () => ['span', { 'background-color': 'yellow' }],
  small: () => ['span', { 'font-size': 'smaller' }],
  strike: () => ['s'],
}

const inline = `
  a abbr audio b big br cite code del em font i iframe img ins kbd label mark q s small span strike strong sub sup time tt
  u video
`.trim().split(/\s+/)
export const isBlock = (node: Node) => node instanceof Element && !inline.includes(node.localName)
export const holdsBlocks = (node: Node) => isBlock(node) || node instanceof Element && [...node.querySelectorAll('*')].some(isBlock)

const shells = 'article, aside, div, figure, footer, header, main, section'
const lines = 'h1, h2, h3, h4, h5, h6, p, blockquote:not(:has(p, div))'
const isVisible = (text: string | null) => /[^ \t\r\n\f]/.test(text ?? '')
const isBlank = (part: Element) => !isVisible(part.textContent) && !part.querySelector('audio, br, hr, img, li, table, video')

/** Makes each line a paragraph, whatever parted it from the next: its margins say how far apart they stood. */
function partLines(body: HTMLElement) {
  const page = body.ownerDocument
  for (const shell of [body, ...body.querySelectorAll<HTMLElement>(shells)]) {
    let line: HTMLElement | undefined
    for (const node of [...shell.childNodes]) {
      if (holdsBlocks(node)) line = undefined
      else if (line) line.append(node)
      else if (node instanceof Element || isVisible(node.nodeValue)) {
        line = page.createElement('p')
        line.style.margin = '0'
        node.replaceWith(line)
        line.append(node)
      }
    }
    for (const [side, edge] of [['marginTop', shell.firstElementChild], ['marginBottom', shell.lastElementChild]] as const) {
      if (edge && parseFloat(shell.style[side])) (edge as HTMLElement).style[side] = shell.style[side]
      shell.style[side] = ''
    }
  }
  // From the last on: so each takes only its own line along.
  for (const end of [...body.querySelectorAll('br')].reverse()) {
    const line = end.closest<HTMLElement>(lines)
    if (!line) continue
    const rest = page.createRange()
    rest.setStartAfter(end)
    rest.setEndAfter(line)
    const next = rest.extractContents().firstElementChild as HTMLElement
    const start = page.createTreeWalker(next, NodeFilter.SHOW_TEXT).nextNode() as Text | null
    if (start) start.data = start.data.replace(/^[ \t\r\n\f]+/, '')
    if (isBlank(next)) continue
    line.after(next)
    line.style.marginBottom = next.style.marginTop = '0px'
    if (line.closest('[style*=text-indent]')) next.style.textIndent = '0px'
  }
  for (const line of body.querySelectorAll<HTMLElement>(lines)) {
    const end = line.querySelector('br')
    end?.remove()
    if (isBlank(line)) end ? line.replaceChildren() : line.remove()
    // The gap that a page gives it.
    if (line.parentElement?.localName === 'li') line.style.marginBottom ||= '.6em'
  }
}

/** A page shows several spaces as one, a tab too, and none at the edge of a line. */
export function keepSpaces(node: Node) {
  if (node.nodeType !== Node.TEXT_NODE) return node.childNodes.forEach(keepSpaces)
  const edges = [!node.previousSibling && '^ ', !node.nextSibling && ' $', ' (?= )'].filter(Boolean).join('|')
  node.nodeValue = node.nodeValue!.replaceAll('\t', tab).replace(new RegExp(edges, 'g'), '\u00a0')
}

/** Where a text's own line breaks and spaces count, says them as a page does. */
function breakLines(body: HTMLElement) {
  for (const element of body.querySelectorAll<HTMLElement>('[style*="white-space: pre"], [style*="white-space:pre"]')) {
    element.style.whiteSpace = ''
    const texts = body.ownerDocument.createTreeWalker(element, NodeFilter.SHOW_TEXT)
    while (texts.nextNode()) {
      const text = texts.currentNode as Text
      if (/^\s*\n\s*$/.test(text.data)) continue
      keepSpaces(text)
      const end = text.data.indexOf('\n')
      if (end < 0) continue
      text.splitText(end).deleteData(0, 1)
      text.after(body.ownerDocument.createElement('br'))
    }
  }
}

const saysOuter = /^(inherit|initial|unset)$/

/** Says a text in the way that the editor understands, as far as it can be said so. */
export function spellOut(body: HTMLElement) {
  breakLines(body)
  for (const old of body.querySelectorAll<HTMLElement>(Object.keys(spelled).join())) {
    const [name, style = {}] = spelled[old.localName]!(old)
    const now = old.ownerDocument.createElement(name)
    for (const property in style) now.style.setProperty(property, style[property]!)
    now.style.cssText += old.style.cssText
    now.append(...old.childNodes)
    old.replaceWith(now)
  }
  partLines(body)
  // A link has a colour of its own within coloured text.
  for (const link of body.querySelectorAll<HTMLElement>('[style*=color] a')) link.style.color ||= 'currentcolor'
  for (const element of body.querySelectorAll<HTMLElement>('[style], [align], [class]')) {
    const { className, style } = element
    const align = /ql-align-(\w+)/.exec(className)?.[1] ?? (element.matches('img, table') ? null : element.getAttribute('align'))
    const direction = /ql-direction-(\w+)/.exec(className)?.[1]
    if (align) element.removeAttribute('align')
    if (align && !style.textAlign) style.textAlign = align
    if (direction) style.direction = direction
    const decoration = style.textDecorationLine
    const single = [...style].filter(name => !name.startsWith('text-decoration') && !saysOuter.test(style.getPropertyValue(name)))
      .map(name => `${name}: ${name === 'font-weight' && Number(style.fontWeight) >= 600 ? 'bold' : style.getPropertyValue(name)}`)
    if (decoration) single.push(`text-decoration: ${decoration}`)
    // One by one: the engine knows "background-color", but not "background".
    element.setAttribute('style', single.join('; '))
  }
}

type Look = Record<string, string | number>

const plain = new Set('article aside div figure font footer header li main p section span tbody'.split(' '))

const tagLooks: Record<string, Look> = {
  b: { 'font-weight': 'bold' },
  strong: { 'font-weight': 'bold' },
  i: { 'font-style': 'italic' },
  em: { 'font-style': 'italic' },
  s: { through: 1 },
  u: { under: 1 },
}
const sayNothing =
  /^(background-(?!color|image).*|border-image.*|box-sizing|clear|max-width|min-height|overflow-wrap|word-(break|wrap))$/
/** What a style says where it changes nothing. */
export const nothing = /^(|initial|normal|none|auto|outside|medium|start|baseline|visible|currentcolor|collapse|wrap|400|500|0(px|em|rem|pt|cm|%)?)$/i
/** Where "none" isn't what stands there by itself. */
const tells = /^(margin-top|margin-bottom|list-style-type)$/
/** What a list has before its items where nothing else is said. */
const usualMark = ({ list, depth }: Look) => list === 'ol' ? 'decimal' : ['disc', 'circle', 'square'][Number(depth) - 1] ?? 'square'
/** Texts that were copied from a web page have a white ground everywhere. */
export const noGround = /^(transparent|white|#fff(fff)?|rgba?\(255, 255, 255.*\)|rgba\(.*, 0\))$/
const isRelative = /(\dem|%|smaller|larger)$/

function lookIn(outer: Look, element: HTMLElement) {
  const look = { ...outer }
  const { localName: name, dataset, style } = element
  const add = (what: string, much = 1) => look[what] = Number(look[what] ?? 0) + much
  if (name === 'ol' || name === 'ul') {
    look.list = dataset.checked ? `${dataset.checked === 'true' ? '' : 'un'}checked` : name
    add('depth')
  } else if (name in tagLooks) Object.assign(look, tagLooks[name])
  else if (!plain.has(name)) add(name)
  if (name === 'li' && dataset.list) look.list = { ordered: 'ol', bullet: 'ul' }[dataset.list] ?? dataset.list
  add('depth', Number(/ql-indent-(\d)/.exec(element.className)?.[1] ?? 0))

  for (const { name: key, value } of element.attributes) {
    const saysNothing = value === 'ltr' || key === 'start' && value === '1'
    if (!saysNothing && !/^(class|id|style|rel|target|data-.*)$/.test(key)) look[`${name} ${key}`] = value
  }
  for (const key of style) {
    const value = style.getPropertyValue(key)
    if (saysOuter.test(value) || sayNothing.test(key)) continue
    // Only lines stand above one another.
    if (/^margin-(top|bottom)$/.test(key) && !isBlock(element)) continue
    if (key === 'list-style-type' && value === usualMark(look)) delete look[key]
    else if (key === 'padding-left' && stepsOf(value)) add('depth', stepsOf(value))
    else if (key === 'text-decoration-line') Object.assign(look, /under/.test(value) && tagLooks.u, /through/.test(value) && tagLooks.s)
    else if (key.startsWith('text-decoration')) continue
    else if (key === 'font-size' && isRelative.test(value)) look[key] = `${outer[key] ?? ''} ${value}`.trim()
    else look[key.startsWith('background') && isBlock(element) ? `ground ${key}` : key] = value
  }
  return look
}

const said = (look: Look) => JSON.stringify(Object.entries(look)
  .filter(([key, value]) => (tells.test(key) || !nothing.test(String(value))) && !(/background-color$/.test(key) && noGround.test(String(value))))
  .sort(([one], [other]) => one < other ? -1 : 1))

const withoutLetters = (look: Look) =>
  Object.fromEntries(Object.entries(look).filter(([key]) => !/^(color|font-.*|letter-spacing)$/.test(key)))

/** Seen without a letter: media, an empty line, a bar that its style draws. */
const wordless = `audio, hr, img, video, :is(${lines}, :is(${shells})[style*=":"]):empty`

/** Two texts with the same look have the same letters and pictures, each of them formatted alike, in the same lines. */
export function lookOf(html: string) {
  const { body } = new DOMParser().parseFromString(html, 'text/html')
  spellOut(body)
  const seen: string[] = []
  let last = ''
  /** What the next letter has before it: a new line, the marks of list items. */
  let lead = ''
  /** The kind of list that has just ended. */
  let ended = ''
  function see(content: string, look: Look) {
    const now = said(look)
    seen.push(lead, now === last ? '' : now, content)
    last = now
    lead = ended = ''
  }
  function read(node: Node, outer: Look) {
    if (node instanceof Text) {
      const letters = node.data.replace(/[ \t\r\n\f\u00a0]+/g, '')
      if (letters) see(letters, outer)
    }
    if (!(node instanceof HTMLElement)) return
    const look = lookIn(outer, node)
    const isLine = isBlock(node) || node.localName === 'br'
    if (isLine) lead ||= '\n'
    if (node.localName === 'li') lead += '•'
    const isList = node.matches(':is(ol, ul):not(li *)')
    // Its numbers begin anew.
    if (isList && node.localName === ended) lead += '¶'
    if (node.matches(wordless)) see('□', withoutLetters(look))
    node.childNodes.forEach(child => read(child, look))
    if (isLine) lead ||= '\n'
    if (isList) ended = node.localName
  }
  read(body, {})
  return seen.join('')
}
