import { quietService } from '@/api/service'
import { appConfig } from '@/config'
import { toast } from '@/platform/feedback'
import { goBack } from '@/platform/screens'

export const seekRequest = quietService({
  address: appConfig.seekURL,
  word: 'seek',
  home: '/pages/brain/my',
  refused({ code, msg }) {
    toast(msg || '系统错误', { duration: 2000 })
    if (code === -101) setTimeout(goBack, 1000)
  },
})
