/** A comment travels as the JSON text of its pieces. While it is typed, an emoji stands in it as "[%12]". */
export interface CommentPiece {
  type: 'text' | 'img'
  /** The text, or an emoji's number. */
  conten: string
}

export const emojiCode = (emoji: number) => `[%${emoji}]`

/** A code may lack its bracket at the end of the text and before the next code. */
const code = /\[%(\d+)(?:\]|(?=\[%)|$)/

/** Cuts typed text at its emoji. What only looks like a code stays text. */
export const toPieces = (typed: string) => typed.split(code)
  .map((conten, at): CommentPiece => ({ type: at % 2 ? 'img' : 'text', conten }))
  .filter(piece => piece.conten)

function parse(content: string): (Partial<CommentPiece> | null)[] {
  try {
    const pieces = JSON.parse(content)
    if (Array.isArray(pieces)) return pieces
  } catch { /* plain text */ }
  return [{ type: 'text', conten: content }]
}

/** What a service sent, ready to draw. An emoji's number becomes part of an address, so nothing else counts as one. */
export function readPieces(content?: string | null) {
  const pieces: CommentPiece[] = []
  for (const piece of content ? parse(content) : []) {
    const conten = String(piece?.conten ?? '')
    const last = pieces.at(-1)
    if (piece?.type !== 'text' && /^\d+$/.test(conten)) pieces.push({ type: 'img', conten })
    // Some services keep a piece for each half of a character.
    else if (last?.type === 'text') last.conten += conten
    else pieces.push({ type: 'text', conten })
  }
  return pieces
}
