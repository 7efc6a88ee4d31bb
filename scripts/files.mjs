/** Sample files for the browser's file chooser. */
import { readFileSync } from 'node:fs'
import { extname } from 'node:path'

const picture = () => readFileSync('public/icons/veldra-touch-180.png')
const kinds = {
  '.png': ['image/png', picture],
  '.jpg': ['image/jpeg', picture],
  '.mp4': ['video/mp4', () => readFileSync('sandbox/data/clips/tea.mp4')],
  '.mp3': ['audio/mpeg'],
  '.pdf': ['application/pdf'],
  '.txt': ['text/plain'],
}

function sampleFile(name) {
  const [mimeType, read] = kinds[extname(name)] ?? ['application/octet-stream']
  return { name, mimeType, buffer: read?.() ?? Buffer.from(name) }
}

/**
 * Pictures and videos are real ones; any other file holds only its name.
 * @param {import('@playwright/test').Page} page
 * @param {() => Promise<unknown>} open does what opens the chooser
 * @param {string[]} names one picture where there is none
 */
export async function chooseFiles(page, open, names) {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), open()])
  await chooser.setFiles((names.length ? names : ['photo.png']).map(sampleFile))
}
