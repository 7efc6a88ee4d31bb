import { quietService } from '@/api/service'
import { appConfig } from '@/config'

export const ipRequest = quietService({
  address: appConfig.ipURL,
  word: 'ip',
  home: '/pages/ipmake/index',
})
