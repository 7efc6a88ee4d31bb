/** The legacy backend's knowledge base, and its web page that publishes an entry. */
import dayjs from 'dayjs'
import { forLegacyMember, legacyMemberOf } from '../data/legacy-accounts'
import { knowledge } from '../data/library'
import { memberById } from '../data/members'
import { keepFile } from '../files'
import { type Call, escapeHtml, need, refuse, service } from '../service'
import { state } from '../state'
import { legacyService, listOf, publishingPage } from './legacy'

/**
 * Keeps the knowledge entries, lists a member's own, shows single ones and takes new ones from a
 * web form. The form posts to knowledge.issue, where publish turns plain text and an optional file
 * into HTML and puts the entry at the front of the shared list, waiting for review. The review
 * decides who can read it: until it has passed, the detail is open to the author alone.
 */
interface Entry {
  id: number
  author: number
  title: string
  html: string
  created: string
  review: keyof typeof reviews
}

/**
 * The keys are the values that Entry.review may take, and headOf copies the matching text and
 * colour into its reply.
 */
const reviews = {
  waiting: { status_text: '审核中', status_color: '#a35a00' },
  passed: { status_text: '已通过', status_color: '#2f7347' },
  rejected: { status_text: '未通过', status_color: '#c8372d' },
}

const sampleText = (title: string) => `<p>“${title}”是商友们常问的题目。下面是我们在实际经营中总结的做法。</p>
  <p><img src="sandbox://images/banner-knowledge.png"></p>
  <ol><li>先把事实和数字写下来，再下结论。</li><li>口头约定当天补成书面记录。</li><li>拿不准的地方，请专业人士看一遍。</li></ol>`

/** Newest first. */
const entries = () => state<Entry[]>('legacy-knowledge', () => knowledge.map(({ title, create_time }, at) => ({
  id: knowledge.length - at,
  author: 10001,
  title,
  html: sampleText(title),
  created: `${create_time} 09:30`,
  review: at === 0 ? 'waiting' : at === 3 ? 'rejected' : 'passed',
})))

/**
 * An author who cannot be found leaves the nickname undefined, and the entry is still listed.
 */
const headOf = ({ id, author, title, review }: Entry) =>
  ({ id, title, nickname: memberById(author)?.nickname, ...reviews[review] })

async function publish(call: Call) {
  const author = legacyMemberOf(call).id
  const { title, content } = need(call.data, { title: '请输入标题', content: '请输入正文' })
  const { file } = call
  // The file is stored after the sign-in and the text fields have been checked. A file of size 0
  // counts as no attachment.
  const address = file?.size ? await keepFile(file) : ''
  // An image is shown in the text itself, other files become a link with the escaped file name.
  const attachment = !address ? '' : file!.type.startsWith('image/')
    ? `<p><img src="${address}"></p>`
    : `<p>附件：<a href="${address}">${escapeHtml(file!.name)}</a></p>`
  // Each line is escaped and becomes a paragraph, so typed markup shows up as text. The attachment
  // is joined on afterwards because it is markup already and must not be escaped again.
  const html = content.split('\n').map(line => `<p>${escapeHtml(line)}</p>`).join('') + attachment
  // Adding at the front keeps the newest first. The samples are numbered from their count down to
  // 1, so length plus one is the next free id: after five samples comes 6.
  entries().unshift({ id: entries().length + 1, author, title, html, created: dayjs().format('YYYY-MM-DD HH:mm'), review: 'waiting' })
  return { message: '已提交审核' }
}

/**
 * The script reaches the form, button and message through their ids entry, send and outcome, so
 * these must stay in step with it. The button is disabled during the request to prevent a double
 * post. A failed request or an unreadable reply shows a message and keeps the input; the form is
 * cleared when error is 0.
 */
const publishingForm = (token: string) => `
<form id="entry"><label>标题<input name="title" required></label>
<label>正文<textarea name="content" rows="6" required></textarea></label>
<label>附件<input type="file" name="file"></label>
<button id="send">发布</button><p id="outcome" role="status"></p></form>
<script>
entry.onsubmit = async event => {
  event.preventDefault()
  send.disabled = true
  const reply = await fetch('/services/legacy/app/krn_api.php?r=knowledge.issue&token=${token}', { method: 'POST', body: new FormData(entry) })
    .then(reply => reply.json()).catch(() => ({ message: '发布失败' }))
  outcome.textContent = reply.message
  if (reply.error === 0) entry.reset()
  send.disabled = false
}
</script>`

export default [
  legacyService({
    'knowledge.my.get_list': forLegacyMember(({ id }, { data }) => {
      const own = entries().filter(({ author }) => author === id)
      const rows = own.map(entry => ({ ...headOf(entry), createtime_date: entry.created.slice(0, 10) }))
      return listOf(rows, data, 10)
    }),
    'knowledge.detail.main'(call) {
      const entry = entries().find(({ id }) => id === Number(call.data.id)) ?? refuse('内容不存在')
      // The caller is looked up just for entries that have not passed. Others get the same answer
      // as for a missing id, which does not reveal that the entry exists.
      if (entry.review !== 'passed' && entry.author !== legacyMemberOf(call).id) refuse('内容不存在')
      return { data: { ...headOf(entry), createtime: entry.created, html: entry.html } }
    },
    'knowledge.issue': publish,
  }),
  service('legacy/app/index.php', { 'knowledge.issue': publishingPage('知识', publishingForm) }),
]
