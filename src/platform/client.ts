/** What kind of client this is, in the words that the services and the areas use. */
import { system } from './system'

function clientWord(platform: string, userAgent: string) {
  const words: Partial<Record<string, string>> = {
    'android': 'android',
    'ios': 'ios',
    'windows': 'pc',
    'mp-weixin': 'weixin',
    'mp-alipay': 'alipay',
    'mp-toutiao': 'toutiao',
    'mp-baidu': 'baidu',
  }
  if (platform !== 'devtools') return words[platform] ?? ''
  if (/Windows|Macintosh/.test(userAgent)) return 'pc'
  return /Mobile|Android|iPhone|iPod|iPad/.test(userAgent) ? 'h5' : ''
}

/** Sent with every request. */
export const $platform = clientWord(system.platform, system.userAgent)

/** Only a phone shell installs updates and looks up addresses. */
export const hasShell = () => system.platform !== 'devtools'

/** "ios", "android", "web" or "wx"; nothing elsewhere. */
export function $unitType() {
  const words: Partial<Record<string, string>> = { devtools: 'web', ios: 'ios', android: 'android', wechat: 'wx' }
  return words[system.installedOn.toLowerCase()]
}

/** "app" on a phone, "web", "wx"; nothing elsewhere. */
export function $getCurrentEnvironment() {
  const word = $unitType()
  return word === 'ios' || word === 'android' ? 'app' : word
}
