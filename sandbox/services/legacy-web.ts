/** Pages of the former web site that the app only shows. */
import { service, WebPage } from '../service'

const picture = (name: string) => `<img src="/services/images/${name}.png" alt="">`
const elsewhere = (content: string) => `<p>真实的网站会在这个地址给出${content}。</p>`

export default service('legacy/app/index.php', {
  'diypage': () => new WebPage('资讯', picture('banner-news') + elsewhere('文章列表')),
  'commission.qrcode': () => new WebPage('我的二维码', picture('qrcode-33') + elsewhere('会员的推广二维码')),
  'index.searchall': () => new WebPage('更多功能', elsewhere('全部功能的入口')),
})
