/** A pause stands in a script between two of these. It is a Chinese letter, not the ASCII bar. */
const fence = '丨'

export const pauses = [
  { mark: '短停顿(0.1s)', label: '短停顿（0.1s）' },
  { mark: '中停顿(0.3s)', label: '中停顿（0.3s）' },
  { mark: '长停顿(0.5s)', label: '长停顿（0.5s）' },
]

export const withPause = (script: string, at: number, mark: string) =>
  script.slice(0, at) + fence + mark + fence + script.slice(at)

export interface ScriptPiece {
  text: string
  isPause?: boolean
}

export const piecesOf = (script: string) => script.split(fence).filter(Boolean).map((text): ScriptPiece =>
  text.includes('停顿(0.') ? { text: text.replace(/(s\)).*/s, '$1'), isPause: true } : { text })
