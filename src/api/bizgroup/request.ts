import { service } from '@/api/service'
import { appConfig } from '@/config'

export const bizgroupRequest = service({
  address: appConfig.bizgroupURL,
  word: 'bizgroup',
  home: '/pages/quotientgroup/businessgroup_my',
})
