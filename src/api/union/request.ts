import { service } from '@/api/service'
import { appConfig } from '@/config'

/** Of the IP service too, where that answers for the alliance. */
export const unionClient = (address: string) => service({
  address,
  charset: true,
  word: 'union',
  home: '/pages/alliance/KRalliance',
  endsSession: true,
  keepsToken: true,
  signInFirst: { word: 'union', home: '/pages/alliance/settle', endsSession: true },
})

export const request = unionClient(`${appConfig.unionURL}/api.php?s=`)
