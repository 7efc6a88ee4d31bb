import { tellingService } from '@/api/service'
import { appConfig } from '@/config'

export const request = tellingService({
  address: `${appConfig.ipURL}?s=`,
  word: 'ip',
  home: '/pages/ipmake/index',
  expired: { token: true },
})
