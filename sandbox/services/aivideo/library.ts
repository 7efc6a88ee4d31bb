/** A member's digital humans, voices and synthesized videos: lists, names and the recycle bin. */
import { memberByPhone, visitorOf } from '../../data/members'
import { keyOf, unseal } from '../../data/sealing'
import { type Call, datasOf, refuse, type Service } from '../../service'
import { accountFor, accountOf, allAccounts, inUse, stateOf, withId } from './accounts'
import type { Account, Job, Kept } from './records'
import { filmRow, humanRow, voiceRow } from './rows'
import { presenterCover, presenterVideo } from './samples'

/** The four paths that each of the three kinds has. */
function kind<Row extends Kept>(
  path: string,
  key: string,
  rowsOf: (account: Account) => Row[],
  show: (row: Row) => object,
) {
  // The search stays within the caller's own account, so another member's id is refused as
  // missing. Rows in the bin are found as well, and `update` needs that to bring one back.
  const own = (call: Call) => withId(rowsOf(accountOf(call)), call.data[key]) ?? refuse('记录不存在')
  // A record without the flag counts as not in the bin; comparing the bare flag would drop such a
  // record from both lists.
  const list = (call: Call, isInBin: boolean) =>
    datasOf(rowsOf(accountOf(call)).filter(row => Boolean(row.isInBin) === isInBin).map(show), call.data)
  // `update` does two jobs: `del` equal to '0' restores the row, anything else renames it. A blank
  // name is refused before the assignment, so the old name stays.
  return {
    [`digitai/${path}list`]: (call: Call) => list(call, false),
    [`digitai/${path}recycle`]: (call: Call) => list(call, true),
    [`digitai/${path}deltag`]: (call: Call) => void (own(call).isInBin = true),
    [`digitai/${path}update`](call: Call) {
      if (call.data.del === '0') own(call).isInBin = false
      else own(call).name = call.data.name?.trim() || refuse('名称不能为空')
    },
  }
}

const voices = kind('voiceclone', 'voice_id', ({ voices }) => voices, voiceRow)
/**
 * Has a name of its own because `library` replaces the list path and still calls this one when no
 * `mobile` is given.
 */
const films = kind('create', 'create_id', ({ films }) => films, filmRow)

/** Anybody may see a shop's finished videos. */
function shopFilms({ data }: Call) {
  const shop = memberByPhone(unseal('studio', data.mobile))
  // Of sample films 21 to 26 a visitor sees 21, 22, 23 and 25, as 24 failed and 26 is in the bin.
  // A number that belongs to no member gives an empty list, not a refusal.
  const shown = shop ? inUse(accountFor(shop).films).filter(film => stateOf(film) === 'done') : []
  return datasOf(shown.map(filmRow), data)
}

function detail(job: Job | undefined, isOwn: boolean) {
  // Being in the bin hides a video from its owner too.
  if (!job || job.isInBin) refuse('视频不存在或已删除')
  if (stateOf(job) !== 'done') refuse(stateOf(job) === 'failed' ? '视频制作失败' : '视频还在制作中')
  return {
    id: job.id,
    title: job.name,
    content: '沙盒示例视频，并非真实生成',
    video_img: presenterCover(job.presenter),
    video_url: presenterVideo(job.presenter),
    share_link: 'sandbox://web/数字人视频',
    is_self: Number(isOwn),
  }
}

/**
 * Later keys win, so the two list paths must stay below the spreads that also bring them.
 */
export const library: Service['paths'] = {
  ...kind('video', 'video_id', ({ humans }) => humans, humanRow),
  ...voices,
  ...films,
  /** Past its end this list answers with an empty list. */
  'digitai/voiceclonelist'(call) {
    const page = datasOf(inUse(accountOf(call).voices).map(voiceRow), call.data)
    return page.datas.length ? page : []
  },
  'digitai/createlist': call => 'mobile' in call.data ? shopFilms(call) : films['digitai/createlist']!(call),
  'digitai/encrypt': () => keyOf('studio'),
  'digitai/videodetail': call => detail(withId(accountOf(call).humans, call.data.id), true),
  'digitai/createdetail'(call) {
    // The film may be another member's, so all accounts are searched and the first hit counts.
    // Without an owner the empty list makes `detail` refuse, so two missing ids that compare as
    // equal do no harm.
    const owner = allAccounts().find(({ films }) => withId(films, call.data.create_id))
    return detail(withId(owner?.films ?? [], call.data.create_id), owner?.member === visitorOf(call)?.id)
  },
}
