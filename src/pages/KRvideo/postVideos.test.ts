/*
 * Mounts the posting screen as in an installed app and checks the handover to a web view: it opens
 * once, with the stored token in its headers, and is closed when the screen unmounts.
 */
import { expect, test, vi } from 'vitest'
import { createApp } from 'vue'
import { phone, usePhone } from '@/platform/phone'
import { type Screen, screenKey } from '@/platform/screens'
import { store } from '@/platform/storage'
import { system } from '@/platform/system'
import postVideos from './postVideos.vue'

test('a phone shell shows the backend\'s page with the token, in place of the form', () => {
  const view = { goBack: vi.fn(), setVisible: vi.fn(), close: vi.fn() }
  const openWebView = vi.fn(() => view)
  // The phone, the system and the token are set before the mount, because the expectations follow
  // it at once, without waiting.
  usePhone({ ...phone, openWebView })
  system.installedOn = 'android'
  store('token', 'mine')

  const element = document.createElement('div')
  const app = createApp(postVideos).provide(screenKey, { backPress: [] } as unknown as Screen)
  app.mount(element)
  expect(openWebView).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({
    url: expect.stringContaining('app/index.php?i=1&c=entry&m=krn&do=mobile&r=dsp.issue&uniapp=1&new=1'),
    headers: { HTTP_TOKEN: 'mine', HTTP_USER_AGENT: 'KRN2.0' },
  }))
  expect(element.textContent).toBe('')
  app.unmount()
  expect(view.close).toHaveBeenCalledOnce()
})
