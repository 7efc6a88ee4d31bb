/** The camera sees a film that shows one code. */
import encodeQR from 'qr'
import { writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { tmpdir } from 'node:os'
import { chromiumPath } from '../../scripts/browser.mjs'
import { expect, test } from '../app'

const route = '/pages/group/user/PrivacyAgreement?pageid=203'

/** A grey film of 640 by 480 with the code in its middle. */
function filmOf(text: string) {
  const [width, height, scale] = [640, 480, 7]
  const rows = encodeQR(text, 'raw')
  const picture = Buffer.alloc(width * height, 150)
  // Centres the code: 29 rows at scale 7 take 203 pixels, which leaves 218 to the left and 138
  // above, rounded down.
  const [left, top] = [width, height].map(length => Math.floor((length - rows.length * scale) / 2)) as [number, number]
  rows.forEach((row, y) => row.forEach((dark, x) => {
    for (let line = 0; line < scale; line++) {
      // A pixel is one byte, line after line, so each square of the code is painted as seven runs
      // of seven bytes.
      const start = (top + y * scale + line) * width + left + x * scale
      picture.fill(dark ? 20 : 235, start, start + scale)
    }
  }))
  // In 4:2:0 the two colour planes have a quarter of the pixels each, together half the picture's
  // size; 128 is no colour.
  const frame = Buffer.concat([Buffer.from('FRAME\n'), picture, Buffer.alloc(width * height / 2, 128)])
  const file = join(tmpdir(), `veldra-film-${process.pid}.y4m`)
  // The header gives size and pace, here ten frames a second, and each frame starts with its own
  // mark.
  writeFileSync(file, Buffer.concat([Buffer.from(`YUV4MPEG2 W${width} H${height} F10:1 Ip A1:1 C420\n`), frame, frame]))
  return file
}

// The browser takes the film's path as a launch argument, so filmOf writes it while this file is
// being loaded, before any test runs.
test.use({
  permissions: ['camera'],
  launchOptions: {
    executablePath: chromiumPath(),
    args: [
      '--use-fake-ui-for-media-stream',
      '--use-fake-device-for-media-stream',
      `--use-file-for-fake-video-capture=${filmOf(`https://veldra.example${route}`)}`,
    ],
  },
})

test('a code before the camera opens its screen', async ({ app }) => {
  await app.open('/pages/home/index')
  await app.tap('扫一扫')
  await app.tap('用真的相机')
  await app.isOn(route)
  await expect(app.page.getByRole('dialog')).toHaveCount(0)
})
