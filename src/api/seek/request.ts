import { service } from '@/api/service'
import { appConfig } from '@/config'
import { tell } from '@/platform/failures'
import { goBack, type Screen, topScreen } from '@/platform/screens'

const leaving = new WeakSet<Screen>()

/** One step, however many of the screen's calls ask for it, and none once the member has left by herself. */
function leave(screen: Screen) {
  if (leaving.has(screen)) return
  leaving.add(screen)
  setTimeout(() => topScreen.value === screen && goBack(), 1000)
}

export const seekRequest = service({
  address: appConfig.seekURL,
  word: 'seek',
  home: '/pages/brain/my',
  refused(failure, screen) {
    if (failure.code !== -101 || !screen) return
    tell(failure)
    leave(screen)
  },
})
