import { quietService } from '@/api/service'
import { appConfig } from '@/config'

export const aivideoRequest = quietService({
  address: appConfig.aivideoURL,
  word: 'digit',
  home: '/pages/AIvideo/index',
  keepToken: true,
})
