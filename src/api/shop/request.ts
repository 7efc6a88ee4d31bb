import { quietService, tellRefusal } from '@/api/service'
import { appConfig } from '@/config'

export const request = quietService({
  address: appConfig.shopURL,
  word: 'shop',
  home: '/pages/KRvideo/my/my',
  refused: tellRefusal,
})
