import { quietService, tellRefusal } from '@/api/service'
import { appConfig } from '@/config'

export const bizgroupRequest = quietService({
  address: appConfig.bizgroupURL,
  word: 'bizgroup',
  home: '/pages/quotientgroup/businessgroup_my',
  zeroAsText: true,
  refused: tellRefusal,
})
