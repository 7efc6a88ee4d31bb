/** The mall's web page. Inside the app it signs the member in, shares its goods and opens screens. */
import { service, WebPage } from '../service'

/**
 * Name and price of each item. The name serves as the item's key as well: it goes into the share
 * button and from there into the shared query.
 */
const goods = [['手冲咖啡礼盒', 168], ['商务双肩包', 299], ['岭南单丛茶', 238]]

/**
 * The page runs in a frame and talks to the app by posting text to its parent: a bare word such as
 * goBack, or a key, an equals sign and a value. Signing in goes through the member service, and
 * the token it returns is handed on with setapptoken. The address decides what is shown first:
 * #token=abc shows the member's buttons, while #token= and #token=null show the form. The form's
 * display is set along with hidden, because the style sheet's grid would otherwise keep it
 * visible. The script reaches elements by their ids, so these must match.
 */
const page = `
<style>li{display:flex;align-items:center;gap:12px;padding:12px 0;border-bottom:1px solid #eee}ul{padding:0}li b{flex:1}
input,button{box-sizing:border-box;height:44px;padding:0 14px;border:1px solid #ddd;border-radius:22px;background:#fff;font:inherit}
input{min-width:0}button{white-space:nowrap}
form{display:grid;grid-template-columns:1fr auto;gap:10px}form .whole{grid-column:1/3}</style>
<ul>${goods.map(([name, price]) => `<li><b>${name}</b>¥${price}<button data-share="${name}">分享</button></li>`).join('')}</ul>
<form id="guest"><input class="whole" name="accounts" placeholder="手机号码" inputmode="tel">
<input name="verify" placeholder="验证码" inputmode="numeric"><button type="button" id="code">发送验证码</button>
<button class="whole">登录商城</button></form>
<p id="member" hidden><button data-tell="sharePath=/pages/group/user/index">会员中心</button> <button id="leave">退出登录</button></p>
<p><a href="?s=goods">更多商品</a></p><p><button data-tell="goBack">关闭商城</button></p>
<script>
const tell = text => parent.postMessage(text, location.origin)
const ask = query => fetch('/services/shared/group/api.php?s=' + query).then(reply => reply.json())
const fields = () => new URLSearchParams(new FormData(guest))
const show = isMember => { guest.hidden = isMember; guest.style.display = isMember ? 'none' : ''; member.hidden = !isMember }
show(!/token=(null)?$/.test(location.hash) && location.hash.includes('token='))
code.onclick = () => ask('user/loginverifysend&type=sms&' + fields())
guest.onsubmit = async event => {
  event.preventDefault()
  const reply = await ask('user/login&type=sms&user_type=person&' + fields())
  if (reply.code !== 0) return alert(reply.msg)
  tell('setapptoken=' + reply.data.token)
  show(true)
}
leave.onclick = () => { tell('removeapptoken'); show(false) }
for (const button of document.querySelectorAll('[data-tell]')) button.onclick = () => tell(button.dataset.tell)
for (const button of document.querySelectorAll('[data-share]')) button.onclick = () => tell('shareData=' + JSON.stringify({
  path: location.origin + location.pathname, query: 'goods=' + button.dataset.share, title: button.dataset.share, desc: '', img: '',
}))
</script>`

/**
 * The keys are the values of s in the address: the link to more goods asks for s=goods.
 */
export default service('shop/index.html', {
  '': () => new WebPage('Veldra 商城', page),
  'goods': () => new WebPage('更多商品', '<p>新品正在上架，敬请期待。</p>'),
})
