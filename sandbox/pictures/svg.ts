/** What every drawn picture shares: its frame, its colours and its luck. */
export const svg = (width: number, height: number, body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`

/**
 * Four shades of one hue, from palest to darkest. `tone` takes them in this order, and as all four
 * are strings, the compiler wouldn't notice a swap.
 */
export interface Tone {
  light: string
  soft: string
  main: string
  deep: string
}

const tone = (light: string, soft: string, main: string, deep: string): Tone => ({ light, soft, main, deep })

export const tones = {
  teal: tone('#e6f5f5', '#bde4e4', '#22a8ac', '#0f6d73'),
  blue: tone('#e8effb', '#c5d7f4', '#5488dc', '#2d57a0'),
  coral: tone('#fdeee8', '#f8d0c2', '#ee8062', '#a94a32'),
  amber: tone('#fdf4e1', '#f7e0b3', '#e9a83e', '#93641a'),
  green: tone('#e9f5ea', '#c8e5cb', '#5db075', '#2f7347'),
  violet: tone('#efedfb', '#d5cff3', '#8a7cd8', '#5145a0'),
  rose: tone('#fcecf1', '#f4cbd8', '#e07a97', '#9c4260'),
  sky: tone('#e6f4fb', '#c2e3f3', '#45a9d6', '#1f6c92'),
  clay: tone('#f7efe9', '#e8d3c5', '#b98060', '#7a4a30'),
  slate: tone('#eef1f4', '#d1dae2', '#6f879d', '#3d5266'),
}

export const brand = tones.teal
export const font = 'font-family="PingFang SC,HarmonyOS Sans SC,MiSans,Noto Sans SC,Noto Sans CJK SC,sans-serif"'

export type Luck = ReturnType<typeof luckOf>

/** Falls the same way for the same text each time. */
export function luckOf(text: string) {
  let seed = 2166136261
  // `Math.imul` keeps the product to 32 bits; a plain multiplication would round off low bits. The
  // empty text skips the loop and draws from the starting seed.
  for (const letter of text) seed = Math.imul(seed ^ letter.codePointAt(0)!, 16777619)
  // Each draw moves the shared seed on, so an added, dropped or reordered draw changes all later
  // ones from the same luck.
  const next = () => {
    seed = Math.imul(seed ^ seed >>> 15, 2246822519) + 0x9e3779b9 | 0
    // `>>> 0` makes the number unsigned, so the result is at least 0 and below 1. With three
    // items, `oneOf` thus reaches index 2 at most.
    return ((seed ^ seed >>> 13) >>> 0) / 2 ** 32
  }
  return {
    between: (low: number, high: number) => low + next() * (high - low),
    oneOf: <T>(items: readonly T[]) => items[Math.floor(next() * items.length)]!,
  }
}

/** A colour that runs from one to another; `paint` is told how to name it. */
export function fade(from: string, to: string, paint: (fill: string) => string, turn = 90) {
  // The stripped `#` would break the `url(#…)` reference: '#e6f5f5' to '#22a8ac' at 90 gives
  // `ge6f5f522a8ac90`. Equal arguments repeat an id, but for an identical gradient.
  const id = `g${from}${to}${turn}`.replace(/\W/g, '')
  return `<linearGradient id="${id}" gradientTransform="rotate(${turn} .5 .5)"><stop stop-color="${from}"/>`
    + `<stop offset="1" stop-color="${to}"/></linearGradient>${paint(`url(#${id})`)}`
}
