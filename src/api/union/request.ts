import { service } from '@/api/service'
import { appConfig } from '@/config'

export const request = service({
  address: `${appConfig.unionURL}/api.php?s=`,
  charset: true,
  word: 'union',
  home: '/pages/alliance/KRalliance',
  endsSession: true,
  keepsToken: true,
  signInFirst: { word: 'union', home: '/pages/alliance/settle', endsSession: true },
})
