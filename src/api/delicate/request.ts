import { service } from '@/api/service'
import { appConfig } from '@/config'

export const request = service({
  address: appConfig.delicateURL,
  word: 'show',
  home: '/pages/KRdelicate/invitation',
})
