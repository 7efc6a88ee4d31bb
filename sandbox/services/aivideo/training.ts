/** The road of a training task: its video, its voice, the member's consent, and the start. */
import { type Call, need, refuse, Reply, type Service } from '../../service'
import { accountOf, book, inUse, isDoomed, newId, withId, working } from './accounts'
import type { Account, Task } from './records'
import { voiceSound } from './samples'
import { readAloud, shootingGuide } from './texts'

/**
 * In points. `clone` and `train` book them as negative amounts, and `digitai/voicecloneinfo` tells
 * the price of a clone beforehand.
 */
const costs = { clone: 20, training: 50 }
/**
 * In ms: a consent 1999 ms old is still under review, one of 2000 ms is granted.
 */
const reviewTime = 2000

/** A voice may be cloned outside any task: the empty `vvid` then holds its sample. */
export function taskOf(call: Call): Task {
  const { tasks } = accountOf(call)
  const vvid = call.data.vvid ?? ''
  // An id that no task has leads to the shared task as well, which is made on first use.
  // `Object.hasOwn` keeps inherited names from passing as tasks.
  return Object.hasOwn(tasks, vvid) ? tasks[vvid]! : tasks[''] ??= {}
}

function consentOf({ consented }: Account) {
  if (!consented) return { status: 0, msg: '未授权' }
  return Date.now() - consented < reviewTime ? { status: 2, msg: '授权审核中' } : { status: 1, msg: '已授权' }
}

function createmain(call: Call) {
  const account = accountOf(call)
  const asked = call.data.vvid
  // An unknown id is not adopted: the caller gets a new one in the reply and has to use it from
  // then on.
  const vvid = asked && Object.hasOwn(account.tasks, asked) ? asked : String(newId())
  const task = account.tasks[vvid] ??= {}
  // Scene '1' shows the video as uploaded, any other the one that was confirmed. Without one,
  // `video_info` is undefined.
  const video = call.data.scene === '1' ? task.uploaded : task.confirmed
  return {
    vvid,
    video_info: video && { video_url: video.video_url, img_url: video.img_url },
    voice_info: { voice_tab: task.sample?.tab ?? (task.voice ? 2 : 1), voice_url: task.voice ? voiceSound(task.voice) : '' },
    auth_data: consentOf(account),
  }
}

/**
 * Clones a voice but does not tie it to a task; `digitai/voicecloneuse` does that. A failed clone
 * costs nothing, yet it is still listed, marked as failed, and its reply has no `clone_audio`.
 */
async function clone(call: Call) {
  const account = accountOf(call)
  const { voice_url, voice_name } = need(call.data, { voice_url: '请先录制或提取声音', voice_name: '声音名称不能为空' })
  await working()
  const fails = isDoomed(voice_name)
  // Comes before the voice is stored, so that a refusal for lack of points leaves no voice behind.
  if (!fails) book(account, -costs.clone, `声音克隆：${voice_name}`)
  const id = newId()
  account.voices.unshift({ id, name: voice_name, fails })
  const result = { voice_id: id, original_audio: voice_url }
  return fails
    ? new Reply('声音不够清晰，未能克隆', result)
    : new Reply('克隆成功（沙盒示例声音）', { ...result, clone_audio: voiceSound(id) })
}

/**
 * The checks run before the booking, and the booking before the task is marked as started. A
 * refusal at any point therefore leaves the task open for another try. The new id doubles as the
 * presenter number: 14 shows presenter2.
 */
function train(call: Call) {
  const account = accountOf(call)
  const task = taskOf(call)
  if (task.isStarted) refuse('该数字人已提交训练')
  const { name } = task.confirmed ?? refuse('请先上传训练视频')
  if (!task.voice) refuse('请先克隆声音')
  if (consentOf(account).status !== 1) refuse('请先完成数字人授权')
  book(account, -costs.training, `数字人训练：${name}`)
  task.isStarted = true
  const id = newId()
  account.humans.unshift({ id, name, started: Date.now(), cost: costs.training, fails: isDoomed(name), presenter: id })
}

export const training: Service['paths'] = {
  'digitai/manual': () => shootingGuide,
  'digitai/createmain': createmain,
  'digitai/videosave'(call) {
    const task = taskOf(call)
    const { video_url, img_url, video_name } = need(call.data, {
      video_url: '请先上传训练视频',
      img_url: '视频缺少封面',
      video_name: '数字人名称不能为空',
      ratio: '请选择画面比例',
    })
    // Compared as text, so the three numbers must come in this order and without spaces.
    if (call.data.condition !== '[1,2,3]') refuse('请确认视频符合全部要求')
    // Confirming a video clears the mark that training has started, so the same task can be
    // trained again, at the full price. Its voice stays.
    Object.assign(task, { confirmed: { video_url, img_url, name: video_name }, isStarted: false })
  },
  'digitai/auth'(call) {
    const account = accountOf(call)
    need(call.data, { video_url: '请上传授权视频' })
    // Handing in the consent again restarts the review, and training is refused until that is
    // over.
    account.consented = Date.now()
  },
  'digitai/voiceclonegettxt': () => ({ voice_txt_list: readAloud }),
  'digitai/voicecloneinfo': call =>
    ({ voice_url: taskOf(call).sample?.url ?? refuse('请先录制或提取声音'), cost: costs.clone }),
  'digitai/voiceclonetrain': clone,
  'digitai/voicecloneuse'(call) {
    const voice = withId(inUse(accountOf(call).voices), call.data.voice_id)
    // A voice that is failed, missing or in the bin is refused before the assignment, so the task
    // keeps the voice it had.
    taskOf(call).voice = voice && !voice.fails ? voice.id : refuse('该声音不可用')
  },
  'digitai/voiceclonedeltabcache': call => void Object.assign(taskOf(call), { sample: undefined, voice: undefined }),
  'digitai/videotrain': train,
}
