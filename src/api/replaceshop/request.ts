import { quietService } from '@/api/service'
import { appConfig } from '@/config'

export const request = quietService({
  address: appConfig.groupURL,
  word: 'video',
  home: '/pages/KRvideo/my/my',
})
