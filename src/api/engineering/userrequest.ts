import { tellingService } from '@/api/service'
import { appConfig } from '@/config'

export const request = tellingService({
  address: `${appConfig.engURL}?s=`,
  word: 'eng',
  home: '/pages/engineering/my',
  signInFirst: { word: 'eng', home: '/pages/engineering/my' },
})
