import { tellingService } from '@/api/service'
import { appConfig } from '@/config'

export const request = tellingService({
  address: `${appConfig.unionURL}/api.php?s=`,
  word: 'union',
  home: '/pages/alliance/KRalliance',
  expired: { session: true },
  signInFirst: { word: 'union', home: '/pages/alliance/settle', session: true },
})
