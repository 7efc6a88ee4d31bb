import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { serveBundle } from '../../scripts/server.mjs'
import { expect, test } from '../app'

test('the production build starts and signs in, and holds nothing of the sandbox', async ({ app }) => {
  test.setTimeout(300_000)
  // This server's sandbox must not write over the state of the one that the other journeys share.
  delete process.env.SANDBOX_FOLDER
  const { address, outDir, close } = await serveBundle('production')
  try {
    await app.page.addInitScript(() => localStorage.setItem('guidePage', 'true'))
    await app.page.goto(address)
    await app.sees('扫一扫')
    await app.tap('登录 / 注册')
    await app.signIn('13800138000')
    await app.page.goto(`${address}/#/pages/group/user/index`)
    await app.sees('我的邀请码')

    const holdsSandbox = (file: string) => /\.(js|css|html)$/.test(file)
      && /sandbox-phone|x-sandbox|sandbox:\/\/|pages\/gallery/.test(readFileSync(join(outDir, file), 'utf8'))
    expect(readdirSync(outDir, { recursive: true, encoding: 'utf8' }).filter(holdsSandbox)).toEqual([])
  } finally {
    await close()
  }
})
