import { createApp, watch } from 'vue'
import './styles.css'
import './classes.css'
import App from './App.vue'
import { followOtherTabs } from './features/sign-in/handover'
import { routeLaunchArguments } from './launch'
import { globals, registerControls } from './globals'
import { installInterceptors } from './interceptors'
import { answerFailures } from './platform/failures'
import { followKeyboard } from './platform/keyboard'
import { letMouseDrag } from './platform/mouse'
import { fetchAhead, keepCode } from './platform/code'
import { tellOfCutTexts } from './platform/cut-texts'
import './platform/taps'
import { markMissingPictures } from './platform/pictures'
import { inForeground, settled, startScreens, topScreen } from './platform/screens'
import { routes, screenFiles } from './routes'

// Stands in for what only a phone has; no part of it reaches a production build.
if (import.meta.env.DEV) await import('../sandbox/phone')

const app = createApp(App)
registerControls(app)
Object.assign(app.config.globalProperties, globals)
installInterceptors(() => globals.$platform)
answerFailures(app)
followKeyboard()
followOtherTabs()
letMouseDrag()
markMissingPictures()
tellOfCutTexts()

startScreens(routes, 'pages/home/index', routeLaunchArguments)
watch(inForeground, shown => shown && routeLaunchArguments())

// The launch image stays until there is a screen to draw.
void settled()
  .then(() => topScreen.value?.declared?.load())
  .catch(() => undefined)
  .then(() => app.mount('#app'))
  // Before the member's first tap, and after the first screen's own needs.
  .then(() => setTimeout(() => fetchAhead(screenFiles, () => import('./common')), 300))
  .then(() => setTimeout(keepCode, 10_000))
