/** What the named pictures of several areas are made of. */
import encodeQR from 'qr'
import { glyph } from './glyphs'
import { brand, fade, font, svg } from './svg'

/** An area's named pictures: a pattern of the address, and what draws it from the file's name without its ending. */
export type Drawings = [name: RegExp, draw: (words: string, address: string) => string][]

const ink = '#4a5258'

/** The app's mark, in a square of the given size with its corner at (x, y). */
export const mark = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size / 512})"><rect width="512" height="512" rx="112" fill="${brand.main}"/>
  <path d="M138 150l118 220 118-220" fill="none" stroke="#fff" stroke-width="52" stroke-linecap="round" stroke-linejoin="round"/></g>`

export const text = (x: number, y: number, size: number, colour: string, words: string, more = 'font-weight="600"') =>
  `<text x="${x}" y="${y}" ${font} font-size="${size}" fill="${colour}" ${more}>${words}</text>`

export const centred = 'font-weight="600" text-anchor="middle"'

/** A button that fills its picture. */
export const pill = (width: number, height: number, size: number, ground: string, ink: string, words: string) =>
  svg(width, height, `<rect width="${width}" height="${height}" rx="${height / 2}" fill="${ground}"/>`
    + text(width / 2, Math.round(height / 2 + size * 0.36), size, ink, words, centred))

export const line = (icon: string, colour = ink, weight = 1.75) => svg(96, 96, glyph(icon, 48, 48, 84, colour, weight))

/** Someone who has not shown their face yet. */
export const nobody = () => svg(200, 200, wash(200, 200, '#eaf1f3', '#d3dfe3')
  + '<g fill="#fff"><circle cx="100" cy="80" r="36"/><path d="M30 200c0-46 32-72 70-72s70 26 70 72z"/></g>')

export const playMark = () => svg(120, 120, `<circle cx="60" cy="60" r="56" fill="#10181c" opacity=".42"/>
  <circle cx="60" cy="60" r="55" fill="none" stroke="#fff" stroke-width="4"/><path d="M49 38l34 22-34 22z" fill="#fff" stroke="#fff" stroke-width="5" stroke-linejoin="round"/>`)

/** Floats over a screen: an icon and two or three letters. */
export const floating = (icon: string, words: string) => svg(200, 200, `<circle cx="100" cy="104" r="94" fill="#10353a" opacity=".12"/>
  <circle cx="100" cy="98" r="92" fill="#fff" stroke="#cfe3e4" stroke-width="4"/>${glyph(icon, 100, 78, 74, brand.main, 2)}
  ${text(100, 152, 30, brand.deep, words, centred)}`)

/** Fills a picture of this size with a colour that runs from one to another, downwards unless turned. */
export const wash = (width: number, height: number, from: string, to: string, turn?: number) =>
  fade(from, to, fill => `<path d="M0 0h${width}v${height}H0z" fill="${fill}"/>`, turn)

export const plain = (from: string, to: string) => svg(750, 360, wash(750, 360, from, to, 20))

export function modules(content: string) {
  const rows = encodeQR(content, 'raw', { border: 1 })
  const squares = rows.flatMap((row, y) => row.map((dark, x) => dark ? `M${x} ${y}h1v1h-1z` : '')).join('')
  return { size: rows.length, squares: `<path d="${squares}" fill="#1d2226" shape-rendering="crispEdges"/>` }
}

/** Leads to the member centre, with the number of the member who shared the code. */
export function code(words: string) {
  const member = /\d+$/.exec(words)
  const { size, squares } = modules(`https://veldra.example/pages/group/user/index${member ? `?referrer=${member[0]}` : ''}`)
  return svg(400, 400, `<path d="M0 0h400v400H0z" fill="#fff"/><g transform="translate(24 24) scale(${352 / size})">${squares}</g>`)
}
