/** The headlines service, and the online viewer of documents. */
import { escapeHtml, service, WebPage } from '../service'
import { account } from './top/account'
import { buying } from './top/buying'
import { channels } from './top/channels'
import { comments } from './top/comments'
import { publishing } from './top/publishing'
import { reading } from './top/reading'
import { wallet } from './top/wallet'

const viewer = (address = '') => new WebPage('文档预览', /^https?:\/\//.test(address)
  ? `<p>真实的预览服务会在这里画出文档。</p><a class="button" href="${escapeHtml(address)}" download>下载文档</a>`
  : '<p>找不到要预览的文档。</p>')

export default [
  service('top/api.php', { ...channels, ...reading, ...comments, ...buying, ...account, ...publishing, ...wallet }),
  service('document_viewer/op/view.aspx', { '': ({ data }) => viewer(data.src) }),
]
