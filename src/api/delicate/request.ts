import { quietService } from '@/api/service'
import { appConfig } from '@/config'

export const request = quietService({
  address: appConfig.delicateURL,
  word: 'show',
  home: '/pages/KRdelicate/invitation',
})
