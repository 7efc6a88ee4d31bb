/** Sample files for the browser's file chooser. */
import { readFileSync } from 'node:fs'
import { extname } from 'node:path'

const picture = () => readFileSync('public/icons/veldra-touch-180.png')

/** Two seconds of silence, as a WAV file of 8000 one-byte samples a second. */
function sound() {
  const file = Buffer.alloc(44 + 16_000, 128)
  file.write('RIFF....WAVEfmt ')
  file.writeUInt32LE(file.length - 8, 4)
  for (const [index, value] of [16, 0x10001, 8000, 8000, 0x80001].entries()) file.writeUInt32LE(value, 16 + index * 4)
  file.write('data', 36)
  file.writeUInt32LE(file.length - 44, 40)
  return file
}

const kinds = {
  '.png': ['image/png', picture],
  '.jpg': ['image/jpeg', picture],
  '.mp4': ['video/mp4', () => readFileSync('sandbox/data/clips/tea.mp4')],
  '.wav': ['audio/wav', sound],
  '.mp3': ['audio/mpeg'],
  '.pdf': ['application/pdf'],
  '.docx': ['application/vnd.openxmlformats-officedocument.wordprocessingml.document'],
  '.txt': ['text/plain'],
}

function sampleFile(name) {
  const [mimeType, read] = kinds[extname(name)] ?? ['application/octet-stream']
  return { name, mimeType, buffer: read?.() ?? Buffer.from(name) }
}

/**
 * Pictures, videos and ".wav" sounds are real ones; any other file holds only its name.
 * @param {import('@playwright/test').Page} page
 * @param {() => Promise<unknown>} open does what opens the chooser
 * @param {string[]} names one picture where there is none
 */
export async function chooseFiles(page, open, names) {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), open()])
  await chooser.setFiles((names.length ? names : ['photo.png']).map(sampleFile))
}
