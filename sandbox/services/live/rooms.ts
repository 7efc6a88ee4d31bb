/** Starting, joining and ending a live. */
import { anchorById, asAnchor, endLive, fansOf, type Live, liveById, lives, openLive } from '../../data/live'
import { picture } from '../../data/live/menus'
import { forMember, memberOf } from '../../data/members'
import { toggle } from '../../data/rows'
import { closeStream, isFlowing, openStream } from '../../relay'
import { need, refuse, Reply, type Service } from '../../service'
import { save } from '../../state'

const menuOf = (...entries: [id: number, name: string, icon: string][]) =>
  entries.map(([id, name, icon]) => ({ id, name, img: picture(`live-tool-${icon}`) }))

const agreement = {
  content: [
    '一、主播应当年满十八周岁，并以认证的真实身份开播。',
    '二、直播内容应当真实、合法，不得夸大宣传，不得使用“全网最低”等绝对化用语。',
    '三、未经许可，不得使用他人的肖像、音乐和作品，不得展示他人的联系方式。',
    '四、平台会对直播进行巡查。违规者将被警告或暂停直播权限，对处理有异议的，可以在申诉中心申诉。',
  ].join('\n'),
  url: ['我已阅读并同意', '《Veldra 开播协议》'],
}

/**
 * Callers check that the live is still running first. Starting a new live, ending one by hand and
 * falling silent all come through here.
 */
function finish(live: Live) {
  closeStream(String(live.id))
  endLive(live)
}

/** A phone that dies says nothing: its live ends once no stream comes. */
function endWhenSilent(live: Live) {
  // The first look comes a minute after the start, so the phone has that long to begin streaming.
  // The timer is unreferenced and does not keep the process alive.
  const timer = setInterval(() => {
    if (isFlowing(String(live.id))) return
    clearInterval(timer)
    // The anchor may have ended the live since the last look; it is then not ended a second time.
    if (live.stage === 'running') finish(live)
    save()
  }, 60_000).unref()
}

/**
 * Joining and both sockets use this, so an announced or ended live is refused alike everywhere,
 * each in its own words.
 */
export function runningLive(id?: string) {
  const live = liveById(id) ?? refuse('直播间不存在')
  return live.stage === 'running' ? live : refuse(live.stage === 'ended' ? '直播已结束' : '直播还没有开始')
}

export const rooms: Service['paths'] = {
  'live/startmain'(call) {
    const { id: uid, avatar, name, hasAgreed } = asAnchor(memberOf(call))
    return {
      broadcaster: { uid, avatar, name },
      menu: menuOf([10, '翻转', 'switch-camera'], [11, '美颜', 'wand-sparkles'], [14, '权限', 'lock-keyhole'], [15, '分享', 'share-2']),
      bottom_menu: menuOf([18, '管理', 'settings'], [19, '分享', 'share-2'], [20, '结束', 'power']),
      live_agreement: [{ ...agreement, is_agreement: Number(hasAgreed) }],
    }
  },
  'live/start'(call) {
    const anchor = asAnchor(memberOf(call))
    // Checked before anything is ended: a start refused for a missing title or category leaves the
    // running live alone.
    const { title } = need(call.data, { title: '请输入直播标题', category: '请选择直播分类' })
    // Consent given once stays with the anchor, so later starts need not send it.
    anchor.hasAgreed ||= call.data.is_agreement === '1'
    if (!anchor.hasAgreed) refuse('请先同意开播协议')
    // An anchor has one running live at a time. This comes before the new live is opened, so that
    // one cannot be among those ended.
    lives().filter(live => live.anchor === anchor.id && live.stage === 'running').forEach(finish)
    const live = openLive(anchor, title)
    const { push, play } = openStream(String(live.id))
    live.video = play
    endWhenSilent(live)
    return { push_url: push, room_id: live.id }
  },
  'live/end': forMember(({ id }, { data }) => {
    const live = liveById(data.room_id) ?? refuse('直播间不存在')
    if (live.anchor !== id) refuse('只有主播可以结束直播')
    // Ending a live that is already over changes nothing and gets the same answer.
    if (live.stage === 'running') finish(live)
    return new Reply('直播已结束')
  }),
  'live/join': forMember(({ id: uid }, { data }) => {
    const live = runningLive(data.room_id)
    const { id, avatar, name } = anchorById(live.anchor)!
    // Counts joins, not people: a member who comes back counts again.
    live.views++
    // Anchors read as followers of themselves, since following oneself is refused below.
    return { play_url: live.video, uid, avatar, name, is_follow: Number(id === uid || fansOf(id).includes(uid)) }
  }),
  'live/attention': forMember(({ id }, { data }) => {
    const anchor = anchorById(data.broadcaster_id) ?? refuse('主播不存在')
    if (anchor.id === id) refuse('不能关注自己')
    return new Reply(toggle(fansOf(anchor.id), id) ? '关注成功' : '已取消关注')
  }),
}
