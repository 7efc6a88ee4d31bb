import { createApp, watch } from 'vue'
import App from './App.vue'
import './styles.css'
import { routeLaunchArguments } from './launch'
import { globals, registerControls } from './globals'
import { installInterceptors } from './interceptors'
import { reportFailures } from './failures'
import { followKeyboard } from './platform/keyboard'
import { inForeground, startScreens } from './platform/screens'
import { routes } from './routes'

// Stands in for what only a phone has; no part of it reaches a production build.
if (import.meta.env.DEV) await import('../sandbox/phone')

const app = createApp(App)
registerControls(app)
Object.assign(app.config.globalProperties, globals)
installInterceptors(() => globals.$platform)
reportFailures(app)
followKeyboard()

startScreens(routes, 'pages/home/index', routeLaunchArguments)
watch(inForeground, shown => shown && routeLaunchArguments())
app.mount('#app')
