import { quietService, tellRefusal } from '@/api/service'
import { appConfig } from '@/config'

export const engRequest = quietService({
  address: appConfig.engURL,
  word: 'eng',
  home: '/pages/engineering/my',
  refused: tellRefusal,
})
