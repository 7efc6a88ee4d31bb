/** Follows the link that opened the app. */
import { videoFeed } from '@/links/menu'
import { phone } from '@/platform/phone'
import { encode, openScreen, type Outcome, redirectTo, relaunch, stack, switchTab } from '@/platform/screens'
import { store } from '@/platform/storage'
import { $getCurrentEnvironment } from '@/platform/client'

type LaunchArguments = Partial<Record<string, string | number>>

declare module '@/platform/storage' {
  interface StoredValues {
    /** The link of a shared video, for the short-video feed. */
    dsp_show: LaunchArguments
  }
}

/**
 * Text that doesn't parse and the JSON text "null" both give an empty record, so a launch without
 * a usable link matches no case in `routeLaunchArguments` and opens nothing.
 */
function read(text: string): LaunchArguments {
  try {
    return JSON.parse(text) ?? {}
  } catch {
    return {}
  }
}

/** Where a screen can't be opened, a switch-tab call still leaves the query in storage. */
async function openOrHandOver(open: (url: string) => Promise<Outcome>, url: string) {
  if (await open(url) === 'failed') await switchTab(url)
}

export function routeLaunchArguments() {
  if ($getCurrentEnvironment() !== 'app') return
  const link = read(phone.launchArguments())
  // A missing key becomes an empty parameter, not "undefined": with id 7 alone, the ip case asks
  // for "?tmpid=&id=7&is_write=&is_diy=". Encoding keeps an "&" inside a value from splitting the
  // query.
  const value = (key: string) => encode(String(link[key] ?? ''))
  switch (link.view_type) {
    case 'ip':
      return openOrHandOver(stack.length > 1 ? redirectTo : openScreen, '/pages/ip/ipShow'
        + `?tmpid=${value('temid')}&id=${value('id')}&is_write=${value('is_write')}&is_diy=${value('is_diy')}`)
    case 'dsp_show':
      // Stored before the feed opens, so that the whole link is there by then; the address carries
      // only three of its values.
      store('dsp_show', link)
      return openOrHandOver(relaunch, `${videoFeed}?tid=${value('tid')}&uid=${value('uid')}&classid=${value('classid')}`)
    case 'diypage':
      return openOrHandOver(openScreen, `/pages/announcementPage/diyPage?pageid=${value('id')}`)
    case 'dsp_show_year':
      return openScreen(`${videoFeed}?tid=${value('tid')}&uid=${value('uid')}&is_year=1&index=${value('index')}`)
  }
}
