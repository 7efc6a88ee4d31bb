import { quietService } from '@/api/service'
import { appConfig } from '@/config'
import { toast } from '@/platform/feedback'
import { goBack, topScreen } from '@/platform/screens'

let leaving: ReturnType<typeof setTimeout> | undefined

/** One step, however many of the screen's calls ask for it, and none if the member has left by herself. */
function leaveScreen() {
  const screen = topScreen.value
  clearTimeout(leaving)
  leaving = setTimeout(() => topScreen.value === screen && goBack(), 1000)
}

export const seekRequest = quietService({
  address: appConfig.seekURL,
  word: 'seek',
  home: '/pages/brain/my',
  refused({ code, msg }) {
    toast(msg || '系统错误', { duration: 2000 })
    if (Number(code) === -101) leaveScreen()
  },
})
