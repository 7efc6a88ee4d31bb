/** Writes the editor's content as HTML. */
import type Quill from 'quill/core'
import { KeptPiece } from './kept'
import { keepSpaces, widthOf } from './look'

/** The content as any page can show it; the empty text for the empty document. */
export function htmlOf({ root }: Quill) {
  const copy = root.cloneNode(true) as HTMLElement
  // Put back as text: in a page, even one that isn't shown, what they hold could load and run.
  const pieces = [...root.querySelectorAll(KeptPiece.tagName)].map(KeptPiece.value)
  copy.querySelectorAll(KeptPiece.tagName).forEach((piece, at) => piece.replaceWith(document.createComment(`${at}`)))
  copy.querySelectorAll('.ql-ui, .ql-cursor').forEach(mark => mark.remove())
  copy.querySelectorAll('img').forEach(picture => picture.removeAttribute('aria-label'))
  copy.querySelectorAll(':scope > ol').forEach(nestList)
  copy.querySelectorAll<HTMLElement>('[class]').forEach(element => {
    if (element.localName !== 'li') element.style.paddingLeft = widthOf(depthOf(element))
    element.removeAttribute('class')
  })
  keepSpaces(copy)
  const html = copy.innerHTML
    // The lines that the editor offers above and below a table or a divider.
    .replace(/^<p><br><\/p>(?=(<p><br><\/p>)*(<!--|<hr))/, '')
    .replace(/((-->|<hr>)(<p><br><\/p>)*)<p><br><\/p>$/, '$1')
    .replace(/<!--(\d+)-->/g, (_, at: string) => pieces[Number(at)]!)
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
