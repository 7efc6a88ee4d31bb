/** What stands at the addresses of the services that no stand-in answers. */
import { decode } from '../src/platform/screens/address'
import { picture } from './pictures'
import { escapeHtml, WebPage } from './service'

const style = `<style>
  button{min-height:44px;padding:0 18px;border:0;border-radius:22px;background:#e6f5f5;color:#0f6d73;font:inherit}
  nav{display:flex;flex-wrap:wrap;gap:10px;margin-top:32px;padding-top:20px;border-top:1px solid #edeff1}
  nav small{flex-basis:100%;color:#6b7278}
</style>`

/** The shared address may hold an "=" of its own. */
const shared = JSON.stringify({
  path: 'https://veldra.example/article',
  query: 'id=27',
  title: '同城商友，常来常往',
  desc: '每周三，线下见',
  img: '/services/images/icon-event.png',
})

/** What a page may ask of the app that shows it. */
const requests = [
  ['登录应用', 'setapptoken=page-token'],
  ['退出登录', 'removeapptoken'],
  ['分享此页', `shareData=${shared}`],
  ['打开用户协议', 'sharePath=/pages/group/user/PrivacyAgreement?pageid=203'],
  ['返回应用', 'goBack'],
] as const

const panel = `<nav><small>网页可以请应用做这些事</small>
  ${requests.map(([label, message]) => `<button value="${escapeHtml(message)}">${label}</button>`).join('')}</nav>
  <script>for (const button of document.querySelectorAll('nav button')) button.onclick = () => parent.postMessage(button.value, location.origin)</script>`

function page(path: string) {
  const name = decode(path).split('/').filter(Boolean).at(-1)?.replace(/\.\w+$/, '') || 'Veldra'
  return new WebPage(escapeHtml(name), `${style}<img src="/services/images/banner-${encodeURIComponent(name)}.png" alt="">
    <p>这是服务方的网页，在应用里打开。真实的服务会在这个地址给出自己的内容。</p>${panel}`).html
}

/** By the ending of an address: a picture, an update package of 4 MB, or a page. */
export async function resource(path: string): Promise<{ content: string | Buffer, type: string }> {
  if (/\.(png|jpe?g|gif|svg|webp)$|^\/images\//i.test(path)) return { content: await picture(path), type: 'image/svg+xml' }
  if (/\.(apk|wgt)$/.test(path)) return { content: Buffer.alloc(4 * 1024 ** 2), type: 'application/octet-stream' }
  return { content: page(path), type: 'text/html' }
}
