import { quietService, tellRefusal } from '@/api/service'
import { appConfig } from '@/config'

export const request = quietService({
  address: appConfig.videoURL,
  word: 'video',
  home: '/pages/KRvideo/my/my',
  refused: tellRefusal,
})
