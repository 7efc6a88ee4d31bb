/** A member's twin and clones, the service's own roles, and the tags that describe them. */
import dayjs from 'dayjs'
import { memberOf } from '../../data/members'
import { type Role, roles } from '../../data/seek/roles'
import { type Call, need, refuse, type Service } from '../../service'
import { state } from '../../state'
import { dataList, shareOf } from './replies'

type Group = 'personality' | 'hobby'
interface Tag { id: number, name: string, group: Group, /** 0 for everybody's. */ by: number }

const usualTags = { personality: ['乐观开朗', '幽默风趣', '成熟稳重', '细致耐心'], hobby: ['户外徒步', '书法', '网球', '唱歌'] }
/**
 * Ids restart in each group, so the usual tags of both groups have 1 to 4. An id identifies one of
 * them only together with its group.
 */
const tags = () => state<Tag[]>('seek-role-tags', () => (['personality', 'hobby'] as const)
  .flatMap(group => usualTags[group].map((name, at) => ({ id: at + 1, name, group, by: 0 }))))
/**
 * A member sees everybody's tags and her own. The owner and group are stripped from the reply.
 */
const tagsOf = (call: Call, wanted: Group) => tags()
  .filter(({ group, by }) => group === wanted && [0, memberOf(call).id].includes(by))
  .map(({ id, name }) => ({ id, name }))

const addTag = (group: Group) => (call: Call) => {
  const { name } = need(call.data, { name: '标签名称不能为空' })
  // Looks at what the caller can see in this group, so two members may each add a tag of the same
  // name.
  if (tagsOf(call, group).some(tag => tag.name === name)) refuse('标签已存在')
  // Counts the tags of both groups and all members. With the eight usual ones in place the first
  // added tag gets 9. This stays unique as long as no tag is removed.
  const id = tags().length + 1
  tags().push({ id, name, group, by: memberOf(call).id })
  return { id }
}

/**
 * The id is the new length of the list, so removing a role would let a later one repeat an id. The
 * result is read back from the list, so the caller gets the row with its id.
 */
function addRole(role: Omit<Role, 'id'>) {
  roles().push({ id: roles().length + 1, ...role })
  return roles().at(-1)!
}

/**
 * The twin is made the first time it is asked for and found by `isTwin` afterwards, so a member
 * has one. It starts without `details`, which its readers must allow for.
 */
function twinOf(call: Call) {
  const { id, nickname, avatar } = memberOf(call)
  return roles().find(role => role.isTwin && role.user_id === id)
    ?? addRole({ user_id: id, isTwin: true, name: `${nickname || '我'}的分身`, avatar, hi: '你好。', introduction: '' })
}

/**
 * The service's own roles belong to user 0 and are refused here. The member's twin passes, so it
 * can be opened and edited like a clone.
 */
const ownRole = (call: Call) =>
  roles().find(({ id, user_id }) => id === Number(call.data.role_id) && user_id === memberOf(call).id) ?? refuse('该分身不存在')
/**
 * Puts the latest role first. `filter` has made a new array, so `reverse` leaves the stored order
 * alone.
 */
const rolesOf = (owner: number) => roles().filter(({ user_id, isTwin }) => user_id === owner && !isTwin).reverse()

/** A role grows with all that is told of it. */
function listed({ id, user_id, name, avatar, introduction, details = {} }: Role) {
  // An empty list turns into '' and doesn't count. Three details told give a growth of 10 + 3 × 5
  // = 25 and an intellect of 63.
  const told = Object.values(details).filter(value => String(value)).length
  return { id, user_id, name, avatar, introduction, grow: `成长值${10 + told * 5}`, intellect: `智力值${60 + told}` }
}

const heading = (title: string, help: string) => ({
  title,
  img: 'sandbox://images/tab-info-off.png',
  help: { title, content: `<p>${help}</p>`, button: [{ name: '知道了' }] },
})

/**
 * Noon instead of midnight keeps the date the same when the time is read in a zone a few hours
 * away. A day that wasn't given becomes 0, which 'seek/rolemain' shows as no age set.
 */
const seconds = (day: unknown) => day ? dayjs(String(day)).add(12, 'hour').unix() : 0
/**
 * The form sends its rows as JSON text. Rows in which nothing was filled in are dropped, and a
 * missing text counts as an empty list.
 */
const history = (sent = '[]') => (JSON.parse(sent) as Record<string, string>[])
  .filter(entry => Object.values(entry).some(Boolean))
  .map(entry => ({ ...entry, start_time: seconds(entry.start_time), end_time: seconds(entry.end_time) }))

export const avatarRoles: Service['paths'] = {
  'seek/rolemain'(call) {
    const twin = twinOf(call)
    // `birthday` is in Unix seconds, as `seconds` stored it, hence `dayjs.unix` below.
    const { birthday, gender } = twin.details ?? {}
    return {
      web_tile: '数字分身',
      share: shareOf('/pages/brain/DigitalAvatar/index', '数字分身', '让分身替你接待来客'),
      role_info: {
        ...listed(twin),
        age: birthday ? `${dayjs().diff(dayjs.unix(Number(birthday)), 'year')}岁` : '未设置年龄',
        gender: ['保密', '女', '男'][Number(gender) || 0],
        button_name: '开始对话',
        title_data: heading('我的孪生', '孪生代表你本人，替你回答别人的咨询。'),
      },
      role_list: { ...dataList(rolesOf(twin.user_id).map(listed), {}), title_data: heading('我的分身', '为不同的事务各建一个分身。') },
      role_sys: { ...dataList(rolesOf(0).map(listed), {}), title_data: heading('系统角色', '平台提供的角色，人人都能对话。') },
    }
  },
  'seek/rolelist': call => dataList(rolesOf(call.data.is_sys === '1' ? 0 : memberOf(call).id).map(listed), call.data),
  'seek/roledetail'(call) {
    const { id, name, avatar, hi, introduction, details } = ownRole(call)
    // Defaults for a role without `details`, such as a fresh twin. What has been told is spread
    // over them, and the role's own fields come last.
    const untold = { gender: 0, birthday: 0, personality: [], hobby: [], school: [], society: [] }
    return { ...untold, ...details, id, name, avatar, hi, introduction }
  },
  'seek/roleaddmain': call => ({ personality: tagsOf(call, 'personality'), hobby: tagsOf(call, 'hobby') }),
  'seek/rolepersonalityadd': addTag('personality'),
  'seek/rolehobbyadd': addTag('hobby'),
  'seek/roleadd'(call) {
    const { name, avatar, hi, introduction, birthday } =
      need(call.data, { name: '姓名不能为空', avatar: '头像不能为空', hi: '开场白不能为空', introduction: '个人简介不能为空', birthday: '生日不能为空' })
    const { gender, personal_identity, ability, output, net_url, net_name, wechat, mobile, ...rest } = call.data
    // Without an argument `isAfter` compares with the present moment, so today's date, read as
    // midnight, is accepted.
    if (dayjs(birthday).isAfter()) refuse('生日不能晚于今天')
    const details = {
      ...{ gender, personal_identity, ability, output, net_url, net_name, wechat, mobile },
      birthday: seconds(birthday),
      personality: JSON.parse(rest.personality ?? '[]'),
      hobby: JSON.parse(rest.hobby ?? '[]'),
      school: history(rest.school),
      society: history(rest.society),
    }
    const fields = { name, avatar, hi, introduction, details }
    // An edit goes through `ownRole`, so another member's role is refused. `fields` holds no id,
    // owner or `isTwin`, so these survive and an edited twin stays the twin.
    if (rest.role_id) Object.assign(ownRole(call), fields)
    else addRole({ user_id: memberOf(call).id, ...fields })
  },
}
