/** The measure for the app: the same content, mounted by the framework alone. */
import { type App, createApp } from 'vue'
import Card from './card.vue'

let app: App | undefined
document.getElementById('open')!.onclick = () => {
  app = createApp(Card)
  app.mount('#app')
}
Object.assign(globalThis, { leave: () => app?.unmount() })
