import { service } from '@/api/service'
import { appConfig } from '@/config'

export const request = service({
  address: appConfig.shopURL,
  word: 'shop',
  home: '/pages/KRvideo/my/my',
})
