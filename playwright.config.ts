import { defineConfig } from '@playwright/test'
import { chromiumPath, fakeDevices } from './scripts/browser.mjs'

// Workers read this file again, and several runs may go on in one folder.
process.env.TEST_RUN ??= String(process.pid)
// The sandbox's "today" must be the phone's, at any hour.
process.env.TZ = 'Asia/Shanghai'

export default defineConfig({
  testDir: 'tests',
  globalSetup: './tests/server.ts',
  outputDir: `test-results/${process.env.TEST_RUN}`,
  fullyParallel: true,
  forbidOnly: !!process.env.CI,
  // A machine that stalls for a moment must not turn a change away; the report still names the journey as flaky.
  retries: process.env.CI ? 1 : 0,
  timeout: 60_000,
  // Long enough for a machine that does much else.
  expect: { timeout: 15_000 },
  use: {
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
    locale: 'zh-CN',
    timezoneId: process.env.TZ,
    contextOptions: { reducedMotion: 'reduce' },
    actionTimeout: 15_000,
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: chromiumPath(), args: fakeDevices },
  },
})
