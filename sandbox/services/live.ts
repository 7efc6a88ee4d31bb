/** The live service. */
import { type Member, memberOf } from '../data/members'
import { editorUpload } from '../data/uploads'
import { need, refuse, service } from '../service'

/** Partners of the two upper grades may broadcast. */
const mayBroadcast = ({ grade }: Member) => grade >= 2

export default service('live/api.php', {
  'ueditor/index': editorUpload,
  'live/list'(call) {
    const member = memberOf(call)
    return {
      video_list: ['city', 'tea'].map(name =>
        ({ videourl: `sandbox://videos/live-${name}.mp4`, imgurl: `sandbox://videos/live-${name}.jpg` })),
      broadcaster: { isbroadcaster: Number(mayBroadcast(member)), title: `${member.nickname}的直播间`, category: 1, live_sak: 1 },
    }
  },
  'live/start'(call) {
    const member = memberOf(call)
    if (!mayBroadcast(member)) refuse('您还不是主播')
    need(call.data, { title: '请输入直播标题' })
    return { push_url: `rtmp://live.veldra.example/room/${member.id}`, room_id: member.id }
  },
})
