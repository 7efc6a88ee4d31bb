/** Pictures and videos from a prompt. */
import dayjs from 'dayjs'
import { takeOut } from '../../data/rows'
import { type Call, need, pageOf, refuse, Reply, type Service } from '../../service'
import { accountOf, balanceOf, book, isDoomed, newId, withId, working } from './accounts'
import type { Work } from './records'
import { studioRoute } from './samples'

const pictureCost = 8
const costPerSecond = 4
/**
 * Stands in when a call's duration is missing, zero or not a number; such a video costs 5 × 4 = 20
 * points.
 */
const usualSeconds = 5

/**
 * The limit of ten reference pictures is enforced again in `check`, so the two must change
 * together. A ratio's colon becomes an "x" in its file name: '3:4' shows `ratio-3x4.png`.
 */
const form = {
  img_content_tips: { tips: '描述你想要的画面（沙盒只给出示例作品）', clear: '清空', number: { max: 200 } },
  img_tips: {
    tips_no: '参考图（选填）',
    tips: '上传首帧图片',
    format_tips: '支持 JPG、PNG 格式',
    img_number: { max: 10 },
    video_number: { max: 1 },
  },
  ratio: {
    sel_tips: '选择比例',
    data: ['1:1', '3:4', '4:3', '9:16', '16:9'].map(val => ({ val, img: `sandbox://images/ratio-${val.replace(':', 'x')}.png` })),
  },
  style: { sel_tips: '选择风格', data: ['写实', '插画', '国风', '水彩', '简约', '海报'].map(name => ({ name })) },
  duration: { sel_tips: '选择时长', data: [5, 10].map(val => ({ name: `${val}秒`, val })) },
  button: { name: '立即生成' },
}

/**
 * A work doesn't store its pictures: these four are derived from its id, so picture 2 of work 141
 * is `generated-141-2.png`. The numbers 1 to 4 are what `img_id` refers to.
 */
const imagesOf = ({ id }: Work) => [1, 2, 3, 4].map(at => ({ id: at, img_url: `sandbox://images/generated-${id}-${at}.png` }))
const clipOf = ({ id }: Work) => `sandbox://videos/generated${id}`
const action = (icon: string, name: string) => ({ img: `sandbox://images/tab-${icon}-off.png`, name })
const synthesisRoute = studioRoute('synthesisdigitvideo')

function workRow(work: Work) {
  const { id, type, content, ratio, style } = work
  const isVideo = type === 'video'
  const media = isVideo ? { cover: `${clipOf(work)}.jpg`, video: `${clipOf(work)}.mp4` } : { imgs: imagesOf(work), ratio, style }
  // Only a video has a `cover`, so a picture work is shared with its first image.
  const share = { url: 'sandbox://web/AI作品', title: content, content: '沙盒示例作品', share_img: media.cover ?? imagesOf(work)[0]!.img_url }
  return {
    id,
    type,
    content,
    add_time: dayjs(work.time).format('YYYY-MM-DD HH:mm'),
    ...media,
    button: {
      create: isVideo ? { ...action('scan-face', '数字人生成'), url: synthesisRoute } : action('refresh-cw', '再次生成'),
      download: action('download', '下载'),
      share: { ...action('forward', '分享'), ...share },
    },
  }
}

/**
 * Searches just the caller's own works of the given type, so another member's id, or a video's id
 * asked for as a picture, is refused like an unknown one.
 */
const own = (call: Call, type?: string) =>
  withId(accountOf(call).works.filter(work => work.type === type), call.data.id) ?? refuse('作品不存在或已删除')

function ownImage(call: Call) {
  const work = own(call, 'img')
  return { work, image: withId(imagesOf(work), call.data.img_id) ?? refuse('图片不存在') }
}

/**
 * Runs before anything is priced or made. A missing `img` counts as no references, which suits a
 * picture; a video needs exactly one, its first frame.
 */
function check({ data }: Call, type?: string) {
  const { content } = need(data, { content: '请输入描述' })
  const references = (JSON.parse(data.img || '[]') as string[]).length
  if (type === 'video' && references !== 1) refuse('请上传一张图片')
  if (references > 10) refuse('参考图最多10张')
  return content
}

/**
 * The order matters: a doomed prompt is refused before `book`, so it costs nothing, and `book`
 * refuses before the work is added, so a short balance leaves no work behind. `book` reads the
 * balance after the wait, so calls running side by side can't spend the same points twice.
 */
const generate = (type: Work['type'], list: string) => async (call: Call) => {
  const account = accountOf(call)
  const content = check(call, type)
  const { ratio = '', style = '', duration } = call.data
  await working()
  if (isDoomed(content)) refuse('生成失败，请换一种描述')
  // Spending is a negative movement: a video of 10 seconds books -40, which takes a balance of 200
  // to 160.
  if (type === 'img') book(account, -pictureCost, '图像生成')
  else book(account, -costPerSecond * (Number(duration) || usualSeconds), '视频生成')
  account.works.unshift({ id: newId(), type, time: Date.now(), content, ratio, style })
  return new Reply('已生成沙盒示例作品', { url: studioRoute(list) })
}

export const generation: Service['paths'] = {
  'digitai/virtualmain'(call) {
    // Without an id the form comes blank; with one, `data_show` fills it from the chosen picture
    // and its work.
    if (!call.data.id) return form
    const { work: { content, ratio, style }, image } = ownImage(call)
    return { ...form, data_show: { content, ratio, style, img: image.img_url } }
  },
  /** The call names no duration, so a video's price is told by the second. */
  'digitai/virtualprice'(call) {
    // `accountOf` first pays back jobs that have failed, so the balance shown already includes
    // those points.
    const balance = balanceOf(accountOf(call))
    check(call, call.data.type)
    const cost = call.data.type === 'video' ? `每秒消耗${costPerSecond}算力` : `预计消耗${pictureCost}算力`
    return {
      title: '算力消耗提醒',
      content: `${cost}，当前可用${balance}`,
      button: { cancel: { name: '取消' }, ok: { name: '确认生成' } },
    }
  },
  'digitai/virtualimg': generate('img', 'imagegenerationlist'),
  'digitai/virtualvideo': generate('video', 'videogenerationlist'),
  'digitai/virtuallist'(call) {
    // A missing or empty type lists pictures and videos together. The filter comes before the
    // paging, so `total` counts the matching works, not just those on the page.
    const works = accountOf(call).works.filter(({ type }) => !call.data.type || type === call.data.type)
    const { data, total } = pageOf(works, call.data)
    return { customer_service: 'sandbox://web/反馈与举报', data_list: data.map(workRow), total }
  },
  'digitai/virtualdel'(call) {
    // `own` throws for an unknown id, so nothing is taken out unless the work was found.
    takeOut(accountOf(call).works, own(call, call.data.type))
  },
  'digitai/virtualimgdetail'(call) {
    const { work, image: { id, img_url } } = ownImage(call)
    return { id: work.id, img_id: id, img_url, download_img_url: img_url }
  },
  'digitai/virtualvideodetail'(call) {
    const video = `${clipOf(own(call, 'video'))}.mp4`
    return {
      video_url: video,
      download_video_url: video,
      share: { icon_img: 'sandbox://images/studio-forward.png' },
      button: { digit: { url: synthesisRoute } },
    }
  },
}
