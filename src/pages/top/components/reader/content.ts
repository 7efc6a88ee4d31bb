/** What the service keeps as JSON text. */
import type { CommentPiece } from '@/features/comments/pieces'

/** A comment as the service wants it: a unit for each emoji, and one for every 16 bits of its text. */
export const commentContent = (typed: string) => JSON.stringify(
  [...typed.matchAll(/\[%(\d+)\]|[^]/g)].map(([text, emoji]): CommentPiece =>
    emoji ? { type: 'img', conten: emoji } : { type: 'text', conten: text }),
)

/** A table that was pasted into the plain text of an article is lines of cells with tabs between them. */
export const withTables = (html: string) => html.replace(/(?:<p>[^<\t\n]*\t[^<\n]*<\/p>)+/g, lines =>
  `<table>${lines.replaceAll('<p>', '<tr><td>').replaceAll('\t', '<td>').replaceAll('</p>', '')}</table>`)

/** The addresses in an article's `video`: JSON text of a list, but a list or a single address is understood too. */
export function addressesIn(video?: string | string[] | null) {
  if (typeof video !== 'string') return video ?? []
  try {
    return [JSON.parse(video)].flat().filter((address): address is string => !!address && typeof address === 'string')
  } catch {
    return /^[^[{"]/.test(video) ? [video] : []
  }
}
