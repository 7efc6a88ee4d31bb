import { plugin } from '@/api/paths'
import { service } from '@/api/service'
import { appConfig } from '@/config'

export const request = service({
  address: `${appConfig.engURL}?s=`,
  charset: true,
  word: 'eng',
  home: '/pages/engineering/my',
  keepsToken: true,
  signInFirst: { word: 'eng', home: '/pages/engineering/my', heldBack: true },
})

/** The path of an action of the shop plug-in. */
export const shopAction = (action: string) => plugin('shop', action)
