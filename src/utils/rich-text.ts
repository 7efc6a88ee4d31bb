/** Formatted text as the services send it: HTML written by members and editors, fit for no page as it comes. */
import DOMPurify from 'dompurify'

const pictureStyle = 'max-width:100%;height:auto;display:inline-block;margin:10rpx auto;'

/**
 * Fits the pictures and fixed widths of a text to a phone's width and drops its self-closing line breaks. No pattern
 * reads past the next beginning of what it looks for: a long text full of those would hold the phone for seconds.
 */
export function formatRichText(html?: string | null) {
  return (html ?? '')
    .replace(/<img[^<>]*>/gi, picture => ['style', 'width', 'height'].reduce(withoutAttribute, picture))
    .replace(/(\sstyle=")([^"]*)/gi, (_, start: string, style: string) =>
      start + style.replace(/(^|[^\w-])width:[^;:]*(?=;)/gi, '$1max-width:100%'))
    .replace(/<br[^<>]*\/>/gi, '')
    .replace(/<img/gi, `$& style="${pictureStyle}"`)
}

const withoutAttribute = (tag: string, name: string) =>
  tag.replace(new RegExp(`([\\s"'/])${name}=("[^"]+"|'[^']+')`, 'gi'), '$1')

const words = (text: string) => text.trim().split(/\s+/)

const tags = words(`
  a article aside audio b blockquote br caption center code col colgroup dd del div dl dt em figcaption figure font
  footer h1 h2 h3 h4 h5 h6 header hr i img ins label li main mark ol p pre q s section small source span strike strong
  sub sup table tbody td tfoot th thead tr tt u ul video
`)
const attributes = words(`
  align alt bgcolor border cellpadding cellspacing class color colspan controls data-checked data-list dir face height
  href loop muted poster rowspan size span src start style title type valign width
`)
/** Without those that could lay a text over the app around it. */
const properties = new Set(words(`
  aspect-ratio background background-color background-image background-position background-repeat background-size
  border border-bottom border-collapse border-color border-left border-radius border-right border-spacing border-style
  border-top border-width box-shadow box-sizing clear color direction display flex flex-direction flex-wrap float font
  font-family font-size font-style font-weight gap height justify-content align-items letter-spacing line-height
  list-style list-style-type margin margin-bottom margin-left margin-right margin-top max-height max-width min-height
  min-width object-fit opacity overflow overflow-wrap padding padding-bottom padding-left padding-right padding-top
  table-layout text-align text-decoration text-decoration-line text-indent text-shadow vertical-align white-space width
  word-break word-wrap
`))

// A ";" in an address is written as its escape: however a browser reads the quotes, it can't begin a declaration.
const cleanStyle = (style: string) => style
  .replace(/url\(\s*(?:"[^"]*"\s*|'[^']*'\s*|[^()\s][^()]*)\)/gi, address => address.replaceAll(';', '\\3b '))
  .split(';')
  .filter(declaration => properties.has(declaration.split(':')[0]!.trim().toLowerCase()))
  .join(';')

// Any other class could be one of the app's own.
const cleanClasses = (names: string) => words(names).filter(name => /^ql-(align|indent|direction)-\w+$/.test(name)).join(' ')

DOMPurify.addHook('uponSanitizeAttribute', (_, attribute) => {
  if (attribute.attrName === 'style') attribute.keepAttr = !!(attribute.attrValue = cleanStyle(attribute.attrValue))
  if (attribute.attrName === 'class') attribute.keepAttr = !!(attribute.attrValue = cleanClasses(attribute.attrValue))
  if (attribute.attrName === 'href') attribute.keepAttr = /^\s*(https?:|\/\/|tel:|mailto:)/i.test(attribute.attrValue)
})

// Local addresses are those of pictures that the member has just picked.
const addresses = /^(?:https?:|\/\/|blob:|tel:|mailto:|[^a-z]|[a-z+.-]+(?:[^a-z+.\-:]|$))/i

/** Leaves what formats a text, and nothing that runs, sends or covers. */
export const cleanHtml = (html?: string | null) => DOMPurify.sanitize(html ?? '', {
  ALLOWED_TAGS: tags,
  ALLOWED_ATTR: attributes,
  ALLOW_DATA_ATTR: false,
  ALLOW_ARIA_ATTR: false,
  ALLOWED_URI_REGEXP: addresses,
})

/** Whether this app draws every element of a text. */
export function isClean(html: string) {
  cleanHtml(html)
  return !DOMPurify.removed.some(removed => 'element' in removed && removed.element.nodeName !== 'BODY')
}

const keeper = DOMPurify()

/** Leaves what a text may keep for other pages, such as players, without its scripts. Never drawn in this app. */
export const cleanRecord = (html: string) => keeper.sanitize(html, {
  ADD_TAGS: ['embed', 'iframe', 'object', 'param'],
  ADD_ATTR: words('allow allowfullscreen data flashvars frameborder quality scrolling target'),
  FORBID_TAGS: ['style'],
  ALLOWED_URI_REGEXP: addresses,
})
