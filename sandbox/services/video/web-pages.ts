/** The web pages that the short videos lead to. */
import { applicationOf } from '../../data/alliance'
import { holderOf } from '../../data/members'
import { nameOf } from '../../data/video/people'
import { postsFor } from '../../data/video/works'
import { categories } from '../../data/video/catalogue'
import { feedRoute, rules } from '../../data/video/menus'
import { type Call, escapeHtml, service, WebPage } from '../../service'
import { publishingPage } from '../legacy'

const served = (file = '') => escapeHtml(file.replace('sandbox://', '/services/'))

/** A video's link names it as `cover_id`, a greeting's as `tid`. */
function shared({ data }: Call) {
  // Asked without a member, so the page shows only what a guest may see. A link without a number
  // gives NaN, which matches no post.
  const post = postsFor().find(({ id }) => id === Number(data.cover_id ?? data.tid))
  if (!post) return new WebPage('作品看不到了', '<p>它可能已被删除，或者作者没有公开。</p>')
  // A video takes its first picture as the poster; a post without one shows all its pictures.
  const media = post.video
    ? `<video src="${served(post.video)}" poster="${served(post.pictures[0])}" controls playsinline style="width:100%;max-height:60vh"></video>`
    : post.pictures.map(picture => `<img src="${served(picture)}" alt="">`).join('')
  // The app's route gets different fields for the two kinds of link: with `tid` the marks of a
  // greeting, otherwise the post's category.
  const query = `tid=${post.id}&uid=${post.author}&${data.tid ? 'is_year=1&index=1' : `classid=${post.category}`}`
  return new WebPage(escapeHtml(post.title), `${media}<p>@${escapeHtml(nameOf(post.author))}　${escapeHtml(post.text)}</p>
    <a class="button" target="_top" href="/#${feedRoute}?${escapeHtml(query)}">在 Veldra 中观看</a>`)
}

/** The token stands in the path, before its ending. */
function settleIn({ token }: Call) {
  // A path ending in 'abc.html' gives the token 'abc'.
  const member = holderOf(token.replace(/\.html$/, ''))
  if (!member) return new WebPage('商家入驻', '<p>请先在应用里登录，再申请入驻。</p>')
  const company = applicationOf(member)
  // An earlier application changes both the sentence and the label of the button. The button
  // leaves the move to the window around this page: it posts the route there, for the same origin
  // only, and `return false` keeps the empty link from reloading the frame.
  return new WebPage('商家入驻', `<p>${escapeHtml(nameOf(member.id))}，您好！</p>${company
    ? `<p>您已为“${escapeHtml(company.company_name)}”提交过入驻资料。</p>`
    : '<p>请准备好营业执照、法人身份证和经营类目，资料会在一个工作日内审核。</p>'}
    <a class="button" href="" onclick="parent.postMessage('sharePath=/pages/alliance/settle', location.origin); return false">
    ${company ? '查看入驻资料' : '填写入驻资料'}</a>`)
}

/**
 * The script reaches the form, button and message by their ids, `work`, `send` and `outcome`, as
 * global names, so renaming an id breaks it. Both files are uploaded first and their addresses
 * replace them in the fields, since JSON can't carry a file. A failed upload or an unreadable
 * reply ends in the catch, and the button is freed again either way.
 */
const publishingForm = (token: string) => `
<form id="work"><label>视频<input type="file" name="fvideo" accept="video/*" required></label>
<label>封面<input type="file" name="fvpic" accept="image/*" required></label>
<label>介绍<textarea name="pdes" placeholder="30字左右最佳"></textarea></label>
<label>分类<select name="classid">${categories.map(({ tid, title }) => `<option value="${tid}">${title}`).join('')}</select></label>
<button id="send">发布</button><p id="outcome" role="status"></p></form>
<script>
const ask = (route, body) => fetch('/services/legacy/app/krn_api.php?token=${token}&r=' + route, { method: 'POST', body }).then(reply => reply.json())
async function upload(file) {
  const form = new FormData()
  form.append('file', file)
  return (await ask('util.uploader.upload', form)).files[0].url
}
work.onsubmit = async event => {
  event.preventDefault()
  send.disabled = true
  try {
    const fields = Object.fromEntries(new FormData(work))
    const uniappData = { ...fields, fvideo: await upload(fields.fvideo), fvpic: await upload(fields.fvpic) }
    const reply = await ask('dsp.show.issue', JSON.stringify({ uniappData }))
    outcome.textContent = reply.status === 1 ? '发布成功' : reply.message
    if (reply.status === 1) work.reset()
  } catch {
    outcome.textContent = '上传失败'
  }
  send.disabled = false
}
</script>`

/**
 * Each service pairs an address with the routes below it.
 */
export const webPages = [
  service('video/index.php', { share: shared, rules: () => new WebPage('社区公约', rules) }),
  service('shop/', { 'shop/shop/saveinfo': settleIn }),
  service('legacy/app/index.php', { 'dsp.issue': publishingPage('视频', publishingForm) }),
]
