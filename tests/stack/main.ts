/** A small app on the screen stack, whose screens write down what they hear. */
import { createApp, defineComponent, h, ref } from 'vue'
import '@/styles.css'
import '@/classes.css'
import * as screens from '@/platform/screens'
import ScreenStack from '@/platform/screens/ScreenStack.vue'

const heard: string[] = []
// Made global so that code run in the page can drive the stack and read the record. It is the same
// array, so later entries show up in it too.
Object.assign(globalThis, { screens, heard })

/**
 * Serves both the home and the list route. The name taken from the route tells their entries
 * apart: 'pages/list' writes "list show".
 */
const screen = defineComponent({
  setup(_, { expose }) {
    const { route, query } = screens.useScreen()
    const name = route.replace('pages/', '')
    const tell = (what: string) => () => void heard.push(`${name} ${what}`)
    screens.onReady(tell('ready'))
    screens.onShow(tell('show'))
    screens.onLoad(given => heard.push(`${name} load ${JSON.stringify(given)}`))
    screens.onHide(tell('hide'))
    screens.onUnload(tell('unload'))
    screens.onReachBottom(tell('bottom'))
    screens.onTitleButton(tell('button'))
    screens.onBackPress(from => {
      heard.push(`${name} back by ${from}`)
      return !!query.stays
    })
    const isOpen = ref(!!query.popup)
    screens.closeOnBack(isOpen, () => isOpen.value = false)
    const note = ref('')
    // Lets code outside write to the instance; the paragraph below reads the note, so a change is
    // rendered.
    expose({ note })
    // The height makes the screen long enough to scroll to its bottom. A click on the button
    // bubbles up to this element, so it opens the list and is also noted as a tap.
    return () => h('div', { style: 'height: 3000px', onClick: tell('tap') }, [
      h('button', { style: 'width: 100%', onClick: () => screens.openScreen('/pages/list') }, 'open'),
      h('p', `${name} ${note.value}`),
      h('input', { 'aria-label': `${name} input` }),
      isOpen.value && h('p', 'pop-up'),
    ])
  },
})

/** Its page follows links by itself: `frames[0].location = …`. */
const web = { render: () => h('iframe', { src: '/icons/veldra.svg' }) }

/**
 * Has the shape that a dynamic import gives, a promise of a module with a default export.
 */
const load = () => Promise.resolve({ default: screen })
const button = { text: '完成', color: '#191919', background: '#F8F8F8', width: '80rpx', fontSize: '30rpx' }

screens.startScreens({
  'pages/home': { title: '首页', quitOnBack: true, load },
  'pages/list': { title: '列表', load, buttons: [button] },
  'pages/web': { title: '网页', load: () => Promise.resolve({ default: web }) },
  'pages/lost': { title: '失联', load: () => Promise.reject(new Error('offline')) },
  'pages/broken': { title: '出错', load: () => Promise.resolve({ default: { setup() { throw new Error('broken') } } }) },
}, 'pages/home', () => {
  // With `?first=/pages/list` in the address, the list is opened from this callback; without it,
  // nothing more is opened.
  const first = new URLSearchParams(location.search).get('first')
  if (first) void screens.openScreen(first)
})

const app = createApp(ScreenStack)
// Vue hands errors of components to this handler instead of logging them, so the screen whose
// setup throws does so quietly.
app.config.errorHandler = () => undefined
app.mount('#app')
