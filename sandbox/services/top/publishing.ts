/** Writing and publishing. The review here passes an article at once. */
import { extname } from 'node:path'
import { memberOf, now } from '../../data/members'
import { newestFirst } from '../../data/rows'
import { articleById, headlines, nextId, notify } from '../../data/top'
import { categoryById } from '../../data/top/categories'
import { type Article, type Kind, review } from '../../data/top/records'
import { editorUpload } from '../../data/uploads'
import { keepFile } from '../../files'
import { type Call, escapeHtml, need, pageOf, refuse, Reply, type Service } from '../../service'
import { listIn } from '../union/records'
import { entryView } from './views'

/**
 * Sent to the client by `article/config` and enforced here as well: check applies the two counts,
 * and upload splits `file_type` at the bars.
 */
const config = { image_num: 6, file_num: 3, file_type: 'pdf|doc|docx|xls|xlsx|ppt|pptx' }

/**
 * Drafts are included, so each caller filters by `isDraft` for itself.
 */
function ownArticles(call: Call) {
  const { id } = memberOf(call)
  return newestFirst(headlines().articles.filter(({ author }) => author === id))
}

/**
 * An unknown id and another member's article get the same refusal, since a missing article has an
 * undefined author that equals no member id.
 */
function ownArticle(call: Call) {
  const { id } = memberOf(call)
  const article = articleById(call.data.id)
  return article?.author === id ? article : refuse('文章不存在或已删除')
}

/**
 * Blank lines vanish and every other line becomes a paragraph: "a\n\nb" gives "<p>a</p><p>b</p>".
 * The text is escaped before the tags go round it, otherwise the tags would be escaped too.
 */
const paragraphs = (text: string) => text.split('\n').filter(line => line.trim()).map(line => `<p>${escapeHtml(line)}</p>`).join('')

function placeIn(location = '') {
  // Spreading turns a parsed null or number into an empty object. Text that does not parse counts
  // as no location and does not stop the save.
  try {
    return { ...JSON.parse(location) } as object
  } catch {
    return ''
  }
}

/** What the form says of an article. A draft may lack anything. */
function written({ data }: Call) {
  // Nothing is refused here, so a half-filled draft gets through. An unknown category becomes 0
  // with kind "text". `typed` keeps the text as entered, which draftDetail needs because `content`
  // may already be paragraphs. In a category that is sold, a price of "9.9" gives 9.9, while "abc"
  // and "-5" give 0; elsewhere the price is 0 whatever was sent.
  const { title = '', content = '', cover = '' } = data
  const category = categoryById(data.article_category_id)
  const kind: Kind = category?.kind ?? 'text'
  return {
    category: category?.id ?? 0,
    kind,
    title: title.trim(),
    summary: content.trim().split('\n')[0]!.slice(0, 80),
    content: kind === 'video' ? content : paragraphs(content),
    typed: content,
    cover,
    images: listIn(data.images).map(String),
    media: listIn(data.video).map(String),
    price: category?.isSold ? Math.max(0, Number(data.price)) || 0 : 0,
    isDraft: data.is_draft === '1',
    isPrivate: data.is_private === '1',
    location: placeIn(data.location),
    status: review.published,
    time: now(),
  } satisfies Partial<Article>
}

/**
 * Takes the raw data beside the parsed fields, because written has already turned a bad price into
 * 0 and the reason would be lost. The first failing test decides the message.
 */
function check({ category, kind, title, images, media }: ReturnType<typeof written>, data: Call['data']) {
  const { isSold } = categoryById(category) ?? refuse('请选择项目分类')
  need(data, { content: '请添加正文', cover: '请上传封面图片' })
  // The title arrives trimmed, so spaces around it do not count towards its length.
  if (title.length < 2 || title.length > 30) refuse('标题须为 2 到 30 个字')
  if (images.length > config.image_num || media.length > config.file_num) refuse('文件数量超出限制')
  if (kind !== 'text' && !media.length) refuse(kind === 'video' ? '请上传视频' : '请上传文件')
  // Accepts 0.01 to 99999.99. "1.234" fails the pattern, and "0.00" passes it but fails the
  // comparison with 0.
  if (isSold && !(/^\d{1,5}(\.\d{1,2})?$/.test(data.price ?? '') && Number(data.price) > 0)) refuse('请设置正确的价格')
}

function save(call: Call) {
  const author = memberOf(call).id
  // An absent, zero or non-numeric id means a new article. Any other must belong to the member, or
  // ownArticle refuses.
  const earlier = Number(call.data.id) ? ownArticle(call) : undefined
  const fields = written(call)
  // Comes before the first change, so a refused publication leaves the earlier draft as it was.
  if (!fields.isDraft) check(fields, call.data)
  const unread = { views: 0, likedBy: [], favouredBy: [], boughtBy: [], isRecommended: false, isForMembers: false }
  // An earlier article is changed in place and is already in the list. It keeps its id, author,
  // views and likes because `fields` has none of them; `unread` supplies the starting values for a
  // new one only.
  const article = earlier ? Object.assign(earlier, fields) : { id: nextId(), author, ...unread, ...fields }
  if (!earlier) headlines().articles.push(article)
  if (!article.isDraft) notify(author, 0, article, `你的作品《${article.title}》已通过审核`)
  return new Reply(article.isDraft ? '保存成功' : '发布成功', { id: article.id })
}

/**
 * Gives the form back what was put into it. Articles that have no `typed` fall back on `content`.
 * A price of 9.9 returns as "9.90", and 0 as an empty field.
 */
function draftDetail(call: Call) {
  const article = ownArticle(call)
  const { id, category, kind, title, isPrivate, location, images, media, cover, price } = article
  return {
    id,
    article_category_id: category,
    type: kind,
    title,
    content: article.typed ?? article.content,
    is_private: Number(isPrivate),
    format_location: location,
    images,
    video: media.length ? JSON.stringify(media) : '',
    cover,
    price: price ? price.toFixed(2) : '',
  }
}

async function upload(call: Call) {
  // Every other action of the editor goes to the shared handler, so the format list below applies
  // to "uploadfile" alone.
  if (call.data.action !== 'uploadfile') return editorUpload(call)
  memberOf(call)
  // "Plan.PDF" is reduced to "pdf" and found in the list. A missing file or a name without an
  // extension yields an empty string, which is not in the list, so keepFile is not reached.
  if (!config.file_type.split('|').includes(extname(call.file?.name ?? '').slice(1).toLowerCase())) refuse('不支持的文件格式')
  return { url: await keepFile(call.file) }
}

export const publishing: Service['paths'] = {
  'article/config': () => config,
  'ueditor/index': upload,
  'article/mysave': save,
  'article/draftdetail': draftDetail,
  'article/draftarticlelist': call => pageOf(ownArticles(call).filter(({ isDraft }) => isDraft).map(entryView), call.data),
  'article/deldraftarticle'(call) {
    const ids = listIn(call.data.ids).map(Number)
    // Ids of published articles or of other members are passed over in silence. The request is
    // refused only when no draft remains.
    const doomed = ownArticles(call).filter(({ id, isDraft }) => isDraft && ids.includes(id))
    if (!doomed.length) refuse('草稿不存在或已删除')
    headlines().articles = headlines().articles.filter(({ id }) => !doomed.some(draft => draft.id === id))
    return new Reply('删除成功')
  },
  'article/mydatalist'(call) {
    const { type, status = '-1' } = call.data
    // A missing or empty `type` admits every kind, and "-1" every status. Drafts stay out in
    // either case, as they have their own list.
    const works = ownArticles(call).filter(article =>
      !article.isDraft && (!type || article.kind === type) && (status === '-1' || article.status === Number(status)))
    return pageOf(works.map(entryView), call.data)
  },
}
