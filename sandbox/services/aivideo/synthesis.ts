/** Talking videos: with a member's own digital human and voice, or with a ready presenter. */
import { keepFile } from '../../files'
import { type Call, need, refuse, Reply, type Service } from '../../service'
import { accountOf, book, inUse, isDoomed, newId, stateOf, withId } from './accounts'
import type { Account, Film, Kept } from './records'
import { humanRow, voiceRow } from './rows'
import { presenterCover, presenterVideo, scripts } from './samples'
import { templateGuide } from './texts'

/**
 * `model_id` is the index plus one; `create` looks the index up again and uses it as the presenter
 * number.
 */
const presenters = ['晓雯', '子昂', '若琳', '浩然'].map((name, at) =>
  ({ model_id: at + 1, name, preview_image: presenterCover(at), preview_video: presenterVideo(at) }))
const speakers = [
  { name: '温柔女声', code: 'gentle' },
  { name: '沉稳男声', code: 'calm' },
  { name: '活力女声', code: 'bright' },
]
/**
 * A flat price: with a ready presenter the length of the script does not count.
 */
const templateCost = 10

/**
 * The global flag makes `replace` remove all pauses and `match` list them all. It also makes
 * `test` and `exec` remember a position between calls, so do not use them with this shared
 * pattern.
 */
const pauses = /丨[短中长]停顿\(0\.\ds\)丨/g
/**
 * A script made of pauses alone comes out empty, and `estimate` refuses it.
 */
const spoken = (script: string) => script.replace(pauses, '').trim()
/** A point for five letters, and one for each pause. */
const costOf = (script: string) =>
  Math.max(5, Math.ceil(spoken(script).length / 5) + (script.match(pauses)?.length ?? 0))

/**
 * `started` is a placeholder until `start` sets the real time. Whether the film will fail is
 * settled here, from the script as written.
 */
const draft = (script: string, cost: number, presenter: number): Film =>
  ({ id: newId(), name: spoken(script).slice(0, 12), script, cost, presenter, started: 0, fails: isDoomed(script) })

function start(account: Account, film: Film) {
  // Booking comes first: it refuses when the balance is too small, and then no film has been
  // added.
  book(account, -film.cost, `合成视频：${film.name}`)
  // A copy with the same id goes into the films; the draft itself is not taken out of `drafts`.
  account.films.unshift({ ...film, started: Date.now() })
  return new Reply('已提交，沙盒将给出示例视频')
}

/**
 * Puts the row with the given id first. Sorting is stable, so the others keep their order, and an
 * id that is undefined or NaN matches none and changes nothing.
 */
const ledBy = <Row extends Kept>(rows: Row[], id?: number) =>
  inUse(rows).sort((one, other) => Number(other.id === id) - Number(one.id === id))

function choices(call: Call) {
  const { humans, voices, films } = accountOf(call)
  // The id is tried as a film's first; if no film has it, it is taken for a digital human's.
  // `use_video_id` counts only when `create_id` is absent.
  const { create_id, use_video_id } = call.data
  // The player passes a digital human's id as `create_id`, too.
  const model = withId(films, create_id)
  // For sample film 21, human 1 and voice 11 lead their lists. Its script comes first among the
  // texts; the `Set` drops the repeat, and the cut at ten drops the last text if the script is a
  // new one.
  return {
    video_list: { datas: ledBy(humans, model?.human ?? Number(create_id ?? use_video_id)).map(humanRow) },
    voice_list: { datas: ledBy(voices, model?.voice).map(voiceRow) },
    copy_rand: model?.human ? [...new Set([model.script, ...scripts])].slice(0, 10) : scripts,
  }
}

/**
 * Checks everything before it stores a draft, and books nothing: the cost is taken when `create`
 * submits the draft's id. The film takes over the human's presenter, so that it shows the same
 * face, and notes both ids, by which `choices` later preselects them.
 */
function estimate(call: Call) {
  const account = accountOf(call)
  const { video_id, voice_id, txt = '' } = call.data
  const human = withId(inUse(account.humans), video_id) ?? refuse('请选择数字人')
  const voice = withId(inUse(account.voices), voice_id) ?? refuse('请选择声音')
  if (stateOf(human) !== 'done') refuse(stateOf(human) === 'failed' ? '该数字人训练失败' : '数字人还在训练中')
  if (voice.fails) refuse('该声音克隆失败')
  if (!spoken(txt)) refuse('请输入文案')
  const film = { ...draft(txt, costOf(txt), human.presenter), human: human.id, voice: voice.id }
  account.drafts.unshift(film)
  return { digit_video_id: film.id, cost: film.cost }
}

/** One path with three uses: it takes a document, starts an estimated video, or starts one with a presenter. */
async function create(call: Call) {
  const account = accountOf(call)
  const { data, file } = call
  if (file) {
    const address = await keepFile(file.size ? file : refuse('文稿是空的'))
    // The last part of the address serves as the document's key. The client gets it back and may
    // send it as `txt` in a later call.
    const mark = address.replace(/^.*\//, '')
    account.documents[mark] = file.name
    return mark
  }
  if (data.digit_video_id) {
    // Looked up in the films before the drafts, because a submitted draft can still be found there
    // and would be charged again.
    if (withId(account.films, data.digit_video_id)) refuse('该视频已提交')
    return start(account, withId(account.drafts, data.digit_video_id) ?? refuse('请重新计算算力'))
  }
  const { model_id, txt } = need(data, { model_id: '请选择视频模版', txt: '请输入演讲内容' })
  const presenter = presenters.findIndex(one => one.model_id === Number(model_id))
  if (presenter < 0) refuse('视频模版不存在')
  if (!speakers.some(({ code }) => code === data.speaker)) refuse('请选择发音')
  // For a known document its stored name serves as the script, not its contents. `Object.hasOwn`
  // keeps a text such as 'constructor' from matching an inherited property.
  const script = Object.hasOwn(account.documents, txt) ? account.documents[txt]! : txt
  return start(account, draft(script, templateCost, presenter))
}

export const synthesis: Service['paths'] = {
  'digitai/createcheck': choices,
  'digitai/createcost': estimate,
  'digitai/create': create,
  'digitai/createset': call => void (withId(accountOf(call).films, call.data.digit_video_id) ?? refuse('视频不存在')),
  'digitai/modeldata': () => ({ video: presenters, voice: speakers }),
  'digitai/custommanual': () => templateGuide,
}
