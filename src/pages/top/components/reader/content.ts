/** What the service keeps as JSON text. */
import type { CommentPiece } from '@/features/comments/pieces'

/** A comment as the service wants it: a unit for each emoji, and one for every 16 bits of its text. */
export const commentContent = (typed: string) => JSON.stringify(
  [...typed.matchAll(/\[%(\d+)\]|[^]/g)].map(([text, emoji]): CommentPiece =>
    emoji ? { type: 'img', conten: emoji } : { type: 'text', conten: text }),
)

/**
 * A table that was pasted into the plain text of an article is some lines with the same number of tabs. One that only
 * begins with a tab is a paragraph.
 */
export const withTables = (html: string) => html.replace(/(?:<p>[^<\n]+<\/p>){2,}/g, lines => {
  const rows = lines.slice(3, -4).split('</p><p>')
  const widthOf = (row = '') => /[^\s].*\t/.test(row) ? row.split('\t').length : 0
  return rows.map((row, at) => {
    const [before, width, after] = [at - 1, at, at + 1].map(place => widthOf(rows[place]))
    if (!width || ![before, after].includes(width)) return `<p>${row}</p>`
    const cells = `<tr><td>${row.replaceAll('\t', '<td>')}`
    return `${before === width ? '' : '<table>'}${cells}${after === width ? '' : '</table>'}`
  }).join('')
})

/** The addresses in an article's `video`: JSON text of a list, but a list or a single address is understood too. */
export function addressesIn(video?: string | string[] | null) {
  if (typeof video !== 'string') return video ?? []
  try {
    return [JSON.parse(video)].flat().filter((address): address is string => !!address && typeof address === 'string')
  } catch {
    return /^[^[{"]/.test(video) ? [video] : []
  }
}
