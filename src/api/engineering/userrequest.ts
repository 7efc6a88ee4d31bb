import { plugin } from '@/api/paths'
import { tellingService } from '@/api/service'
import { appConfig } from '@/config'

export const request = tellingService({
  address: `${appConfig.engURL}?s=`,
  word: 'eng',
  home: '/pages/engineering/my',
  signInFirst: { word: 'eng', home: '/pages/engineering/my', heldBack: true },
})

/** The path of an action of the shop plug-in. */
export const shopAction = (action: string) => plugin('shop', action)
