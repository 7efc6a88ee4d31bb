/** The documents of the sample articles: real PDF files, at addresses that nobody can guess. */
import { keepFile } from '../../files'
import type { Article } from './records'

type Line = [size: number, text: string]

/**
 * In points. With the left edge at 58 it leaves 57 free on the right of a page 595 wide.
 */
const width = 480
const worksheet = ['对照上文，我们眼下做得最差的一项是：', '本周就能动手的一件事，由谁负责：', '三十天后，用哪个数字检查结果：']
/**
 * The font's encoding reads two bytes a character, high byte first, while Node writes the low one
 * first, hence the swap.
 */
const hex = (text: string) => Buffer.from(text, 'utf16le').swap16().toString('hex')

/**
 * A Chinese character is as wide as its size, so 480 points hold 40 characters at 12, 32 at 15 and
 * 26 at 18. The empty part at the end leaves a blank line after the paragraph.
 */
const wrapped = ([size, text]: Line) =>
  [...text.match(new RegExp(`.{1,${Math.floor(width / size)}}`, 'g')) ?? [], ''].map((part): Line => [size, part])

/** A4 pages in the Chinese font that every reader of PDF brings. */
function pdf(paragraphs: Line[]) {
  const lines = paragraphs.flatMap(wrapped)
  // 32 lines a page, 22 points apart, run from 770 down to 88; 40 lines make two pages.
  const pages = Array.from({ length: Math.ceil(lines.length / 32) }, (_, page) => lines.slice(page * 32, page * 32 + 32)
    .map(([size, text], at) => `BT /F1 ${size} Tf 58 ${770 - at * 22} Td <${hex(text)}> Tj ET`).join('\n'))
  // An object's number is its place here plus one, and the references count on it: five fixed
  // ones, then each page followed by its text, so 6 and 7, 8 and 9. Another fixed object would
  // shift them all.
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    `<</Type/Pages/Count ${pages.length}/Kids[${pages.map((_, at) => `${6 + 2 * at} 0 R`).join(' ')}]>>`,
    '<</Type/Font/Subtype/Type0/BaseFont/STSong-Light/Encoding/UniGB-UCS2-H/DescendantFonts[4 0 R]>>',
    '<</Type/Font/Subtype/CIDFontType0/BaseFont/STSong-Light/FontDescriptor 5 0 R/W[1 95 500]'
    + '/CIDSystemInfo<</Registry(Adobe)/Ordering(GB1)/Supplement 2>>>>',
    '<</Type/FontDescriptor/FontName/STSong-Light/Flags 6/FontBBox[-25 -254 1000 880]/ItalicAngle 0'
    + '/Ascent 880/Descent -120/CapHeight 880/StemV 93>>',
    ...pages.flatMap((text, at) => [
      `<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Resources<</Font<</F1 3 0 R>>>>/Contents ${7 + 2 * at} 0 R>>`,
      `<</Length ${text.length}>>\nstream\n${text}\nendstream`,
    ]),
  ]
  // Text goes in as hex, so the file is plain ASCII and its length in characters is also its
  // offset in bytes.
  let file = '%PDF-1.4\n'
  let places = ''
  for (const [at, object] of objects.entries()) {
    // Noted before the object is added, as the offset must point at its start. An entry has to be
    // exactly 20 bytes long, which the padding and the space before the line break see to.
    places += `${String(file.length).padStart(10, '0')} 00000 n \n`
    file += `${at + 1} 0 obj\n${object}\nendobj\n`
  }
  const size = objects.length + 1
  return `${file}xref\n0 ${size}\n0000000000 65535 f \n${places}trailer\n<</Size ${size}/Root 1 0 R>>\nstartxref\n${file.length}\n%%EOF\n`
}

/** Writes a sample article's documents the first time that somebody may have them. */
export async function writeDocuments(article: Article) {
  const paragraphs = article.content.split(/<\/(?:p|h\d|li)>/).map(html => html.replace(/<[^>]*>/g, '')).filter(Boolean)
  const text = (words: string): Line => [12, words]
  const write = () => keepFile(new File(
    [pdf([[18, article.title], ...paragraphs.map(text), [15, '动手填一填'], ...worksheet.map(text)])],
    'document.pdf',
    { type: 'application/pdf' },
  ))
  article.media = await Promise.all(article.media.map(address => address.startsWith('sandbox://documents/') ? write() : address))
}
