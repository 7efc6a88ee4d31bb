import { hosts } from '@/config'

/** Holds the menu's place until the service has sent its own. Its entries lead nowhere. */
export const defaultmenulist = Object.entries({
  添加好友: 'user-plus',
  发起群聊: 'users',
  扫一扫: 'scan-line',
  Veldra商城: 'mall',
  视频: 'video',
  便民服务: 'heart-handshake',
  应用工具: 'apps',
  账号设置: 'settings',
}).map(([name, icon]) => ({ name, images_url: `${hosts.storage}/bizgroup/icon-${icon}.png` }))
