/** The account service's page for signing in by WeChat's official account. */
import { randomUUID } from 'node:crypto'
import { escapeHtml, service, WebPage } from '../service'

export default service('shared/wx.php', {
  '': ({ data: { pagename = '', tourl = '' } }) => {
    const back = `/?code=${randomUUID().slice(0, 8)}&state=1#/pages/loginAndRegister/authorizelogin?pagename=${pagename}&tourl=${tourl}`
    return new WebPage('微信授权登录', `
      <p>Veldra 申请获取您的微信昵称和头像，用于登录和展示个人资料。</p>
      <a class="button" target="_top" href="${escapeHtml(back)}">同意并登录</a>`)
  },
})
