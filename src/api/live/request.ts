import { quietService, tellRefusal } from '@/api/service'
import { appConfig } from '@/config'

export const liveRequest = quietService({
  address: appConfig.liveURL,
  word: 'live',
  home: '/pages/livebroadcast/livelist',
  refused: tellRefusal,
})
