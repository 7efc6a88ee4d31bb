/** The sandbox's phone: asks the person at the screen what a real one would do by itself. */
import { createApp, h, reactive, ref } from 'vue'
import { globals, registerControls } from '@/globals'
import { type Phone, usePhone } from '@/platform/phone'
import { browserPhone } from '@/platform/phone/browser'
import * as screens from '@/platform/screens'
import { routes } from '@/routes'
import { state } from '@/store'
import { wechatAccounts } from './accounts'
import PhoneOverlay from './PhoneOverlay.vue'
import { ask, hasQuit, receive } from './questions'
import { openWebView } from './web-view'

/**
 * The address ends inside the value of `s`, so a path added behind a slash continues it: `info`
 * gives `?s=payment/info`, and further fields follow with `&`.
 */
const provider = `${location.origin}/services/payment?s=payment`

/** The number that the provider gave an order. One that the sandbox doesn't know can be paid too, with nobody told. */
function paymentId(order: unknown) {
  if (typeof order === 'object') return String((order as { prepayid?: string } | null)?.prepayid ?? '')
  try {
    // A string order is read as a query string whose `biz_content` holds JSON. Without that field
    // the '{}' leads to an empty id; malformed JSON throws, and the catch gives the same.
    return String(JSON.parse(new URLSearchParams(String(order)).get('biz_content') ?? '{}').out_trade_no ?? '')
  } catch {
    return ''
  }
}

/**
 * Gives undefined when the reply's code isn't 0, whereas a failed request or a body that isn't
 * JSON rejects.
 */
async function askProvider<T>(path: string, id: string): Promise<T | undefined> {
  const { code, data } = await (await fetch(`${provider}/${path}&id=${id}`)).json()
  return code === 0 ? data : undefined
}

const examples = [
  { name: '用户协议', text: 'https://veldra.example/pages/group/user/PrivacyAgreement?pageid=203' },
  { name: '会员中心', text: 'https://veldra.example/pages/group/user/index' },
  { name: '商品条码', text: '6901234567892' },
]

/**
 * A name is both the label of a choice and the key that finds its place again, so names must
 * differ. `locate` takes its address from the first entry.
 */
const places = [
  { name: '广州塔', address: '广东省广州市海珠区阅江西路222号', latitude: 23.106414, longitude: 113.324553 },
  { name: '琶洲国际会展中心', address: '广东省广州市海珠区阅江中路382号', latitude: 23.100586, longitude: 113.361597 },
  { name: '芳村茶叶市场', address: '广东省广州市荔湾区芳村大道中', latitude: 23.101873, longitude: 113.224561 },
]

const confirm = (from: '系统' | '浏览器', title: string, label: string, text?: string) =>
  ask({ from, title, text, choices: [{ label }] })

/** Documents that arrive together are offered one after the other. */
let documents: Promise<unknown> = Promise.resolve()

const sandboxPhone: Phone = {
  ...browserPhone,
  openWebView,
  paymentProviders: () => Promise.resolve(['alipay', 'wxpay']),
  async pay(name, order) {
    const id = paymentId(order)
    // An empty id skips the provider, and the question then shows the general title and no amount.
    const payment = id ? await askProvider<{ title: string, amount: number }>('info', id) : undefined
    await ask({
      from: name === 'alipay' ? '支付宝' : '微信支付',
      title: payment?.title ?? 'Veldra 订单',
      amount: payment?.amount.toFixed(2),
      choices: [{ label: '支付' }],
    })
    // Reached only after acceptance, since a refusal makes `ask` reject. The confirming reply must
    // carry truthy data, or the payment counts as failed.
    if (payment && !await askProvider('confirm', id)) throw new Error('支付未完成')
  },
  async share({ href, title, summary, imageUrl }, { scene }) {
    const isChat = scene === 'WXSceneSession'
    await ask({
      from: '微信',
      title: isChat ? '发送给微信好友' : '分享到朋友圈',
      text: href,
      card: { title, text: summary, picture: imageUrl },
      choices: [{ label: isChat ? '发送' : '发表' }],
    })
  },
  // The answer brings back just the label, so the nickname has to lead to one account. Choosing
  // the first gives `wx-o-linzhixia`; its picture is shown from
  // `/services/images/avatar-wechat-1.png`.
  async wechatCode() {
    const { choice } = await ask({
      from: '微信',
      title: 'Veldra 申请使用你的微信头像和昵称',
      choices: wechatAccounts.map(({ nickname, headimgurl }) =>
        ({ label: nickname, picture: headimgurl.replace('sandbox:/', '/services') })),
      refusal: '拒绝',
    })
    return `wx-${wechatAccounts.find(({ nickname }) => nickname === choice)!.openid}`
  },
  async scanCode() {
    const field = { label: '码里的文字', examples }
    const { choice, text } = await ask({ from: '相机', title: '扫到了什么？', field, choices: [{ label: '扫到了' }, { label: '用真的相机' }] })
    return choice === '扫到了' ? text : browserPhone.scanCode()
  },
  async openDocument(file) {
    // A new question refuses the one still on screen, so this one waits for its predecessor. The
    // catch lets the queue go on after a refusal, and `documents` is set before the await so that
    // a further call lines up behind.
    await (documents = documents.catch(() => undefined).then(() => confirm('系统', '打开文档', '打开', file.name)))
    await browserPhone.openDocument(file)
  },
  locate: async system => ({ ...await browserPhone.locate(system), address: places[0]!.address }),
  async choosePlace() {
    const { choice } = await ask({ from: '系统', title: '选择位置', choices: places.map(({ name }) => ({ label: name })) })
    return places.find(({ name }) => name === choice)!
  },
  async installUpdate(file) {
    await confirm('系统', '要安装此更新吗？', '安装', `Veldra · ${(file.size / 1024 / 1024).toFixed(1)} MB`)
  },
  quit: () => hasQuit.value = true,
  async openSettings() {
    // A refusal is swallowed, so the caller goes on either way.
    await confirm('系统', '系统设置', '返回 Veldra', '真的手机在这里打开自己的设置。').catch(() => undefined)
  },
  openAddress: url => void confirm('浏览器', '在浏览器中打开？', '打开', url)
    .then(() => browserPhone.openAddress(url), () => undefined),
}

usePhone(sandboxPhone)

// A stand-in's reply brings the text messages that it has sent.
const send = window.fetch
// `send` must be taken beforehand, or this function would call itself. Header values can't carry
// Chinese characters as they are, hence the decoding. The body stays unread for the caller.
window.fetch = async (...call) => {
  const reply = await send(...call)
  const messages = reply.headers.get('x-sandbox-sms')
  if (messages) receive(decodeURIComponent(messages))
  return reply
}

const place = document.createElement('div')
place.id = 'sandbox-phone'
document.body.append(place)
createApp(PhoneOverlay).mount(place)

const richText = () => import('@/utils/rich-text')

/** What journeys and measures take hold of behind the screens. They may declare screens of their own when they hear. */
const reach = {
  ...screens,
  browserPhone,
  createApp,
  globals,
  h,
  phone: sandboxPhone,
  reactive,
  ref,
  registerControls,
  richText,
  routes,
  state,
  usePhone,
}
declare global {
  var veldra: typeof reach
}
// Set before the event, because its listeners run synchronously and may reach for it at once.
globalThis.veldra = reach
dispatchEvent(new Event('veldra'))
