import { service } from '@/api/service'
import { appConfig } from '@/config'

export const aivideoRequest = service({
  address: appConfig.aivideoURL,
  word: 'digit',
  home: '/pages/AIvideo/index',
  keepsToken: true,
})
