/** What a text looks like to its reader, whichever way its HTML says it. */

const step = 2

/** Width of an indentation, in steps: each is 2em wide. */
export const stepsOf = (width: string) => parseFloat(/^([\d.]+)em$/.exec(width)?.[1] ?? '0') / step
export const widthOf = (steps: number) => `${steps * step}em`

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
}

/** Says a text in the way that the editor understands, as far as it can be said so. */
export function spellOut(body: Element) {
  for (const old of body.querySelectorAll<HTMLElement>(Object.keys(spelled).join())) {
    const [name, style = {}] = spelled[old.localName]!(old)
    const now = old.ownerDocument.createElement(name)
    for (const property in style) now.style.setProperty(property, style[property]!)
    now.style.cssText += old.style.cssText
    now.append(...old.childNodes)
    old.replaceWith(now)
  }
  for (const element of body.querySelectorAll<HTMLElement>('[style], [align], [class]')) {
    const { className, style } = element
    const align = /ql-align-(\w+)/.exec(className)?.[1] ?? (element.matches('img, table') ? null : element.getAttribute('align'))
    const direction = /ql-direction-(\w+)/.exec(className)?.[1]
    if (align) element.removeAttribute('align')
    if (align && !style.textAlign) style.textAlign = align
    if (direction) style.direction = direction
    const decoration = style.textDecorationLine
    const single = [...style].filter(name => !name.startsWith('text-decoration') && style.getPropertyValue(name) !== 'initial')
      .map(name => `${name}: ${name === 'font-weight' && Number(style.fontWeight) >= 600 ? 'bold' : style.getPropertyValue(name)}`)
    if (decoration) single.push(`text-decoration: ${decoration}`)
    // One by one: the engine knows "background-color", but not "background".
    element.setAttribute('style', single.join('; '))
  }
}

type Look = Record<string, string | number>

const plain = new Set('article aside div figure font footer header li main p section span tbody'.split(' '))
const inline = 'a audio b code em font i iframe img q s span strong sub sup u video'.split(' ')
export const isBlock = (node: Node) => node instanceof Element && !inline.includes(node.localName)

const tagLooks: Record<string, Look> = {
  b: { 'font-weight': 'bold' },
  strong: { 'font-weight': 'bold' },
  i: { 'font-style': 'italic' },
  em: { 'font-style': 'italic' },
  s: { through: 1 },
  u: { under: 1 },
}
const sayNothing = /^(box-sizing|word-break|word-wrap|overflow-wrap|max-width|min-height|clear|border-image.*|.*-color-none)$/
const nothing = /^(|initial|normal|none|auto|medium|start|baseline|visible|currentcolor|collapse|wrap|400|500|0(px|em|rem|pt|cm|%)?)$/i
/** Texts that were copied from a web page have a white ground everywhere. */
const noGround = /^(transparent|white|#fff(fff)?|rgba?\(255, 255, 255.*\)|rgba\(.*, 0\))$/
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
    if (!/^(class|id|style|rel|target|data-.*)$/.test(key)) look[`${name} ${key}`] = value
  }
  for (const key of style) {
    const value = style.getPropertyValue(key)
    if (/^(inherit|unset)$/.test(value) || sayNothing.test(key)) continue
    if (key === 'padding-left' && stepsOf(value)) add('depth', stepsOf(value))
    else if (key === 'text-decoration-line') Object.assign(look, /under/.test(value) && tagLooks.u, /through/.test(value) && tagLooks.s)
    else if (key.startsWith('text-decoration')) continue
    else if (key === 'font-size' && isRelative.test(value)) look[key] = `${outer[key] ?? ''} ${value}`.trim()
    else look[key.startsWith('background') && isBlock(element) ? `ground ${key}` : key] = value
  }
  return look
}

const said = (look: Look) => JSON.stringify(Object.entries(look)
  .filter(([key, value]) => !nothing.test(String(value)) && !(/background-color$/.test(key) && noGround.test(String(value))))
  .sort(([one], [other]) => one < other ? -1 : 1))

/** Two texts with the same look have the same letters and pictures, each of them formatted alike, in the same lines. */
export function lookOf(html: string) {
  const { body } = new DOMParser().parseFromString(html, 'text/html')
  spellOut(body)
  const seen: string[] = []
  let last = ''
  let isNewLine = false
  function see(content: string, look: Look) {
    if (isNewLine && seen.length) seen.push('\n')
    isNewLine = false
    const now = said(look)
    if (now !== last) seen.push(last = now)
    seen.push(content)
  }
  function read(node: Node, outer: Look) {
    if (node instanceof Text) {
      const letters = node.data.replace(/[ \t\r\n\f\u00a0]+/g, '')
      if (letters) see(letters, outer)
    }
    if (!(node instanceof HTMLElement)) return
    const look = lookIn(outer, node)
    isNewLine ||= isBlock(node)
    if (node.matches('img, hr, video, audio')) see(`<${node.localName}>`, look)
    node.childNodes.forEach(child => read(child, look))
    isNewLine ||= isBlock(node)
  }
  read(body, {})
  return seen.join('')
}
