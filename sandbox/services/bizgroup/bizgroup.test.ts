/*
 * Calls the bizgroup paths in-process, as the phones of several members would, and checks the
 * reply or the refusal thrown. `caller` opens a session and turns the fields of each call into the
 * strings that handlers read, so a test gives just a path and plain values. One test walks a
 * history page by page, one joins a private group as a newcomer, and a table runs through
 * refusals.
 */
import { expect, test, vi } from 'vitest'
import { join, type Member, memberById, startSession } from '../../data/members'
import { Reply } from '../../service'
import standIns from '../bizgroup'

// Imports are evaluated before the rest of a module, so the variable is set in a hoisted call to
// be there when they load.
vi.hoisted(() => process.env.SANDBOX_FOLDER = '/nowhere')

interface History { start_id: string, end_id: string, data_list: { msg_id: string, msg: string }[] }

/** Asks as this member's phone does; a refusal throws. */
function caller(member: Member) {
  const token = startSession(member)
  return Object.assign(<T>(path: string, fields: object = {}) => {
    // A number 2 arrives as '2', and `[10020]` as the JSON text '[10020]', from which the handler
    // picks the ids.
    const data = Object.fromEntries(Object.entries(fields)
      .map(([name, value]) => [name, typeof value === 'object' ? JSON.stringify(value) : String(value)]))
    const result = standIns[0]!.paths[path.includes('/') ? path : `bizgroup/${path}`]!({ data, token, headers: {}, sms() {} })
    return (result instanceof Reply ? result.data : result) as T
  }, { id: member.id })
}
let phone = 15900000000
const newcomer = () => caller(join(String(++phone)))
const her = caller(memberById(10001)!)

test('a history opened in its middle pages to both ends without a gap or a double', () => {
  const peer = { type: 1, user_id: 10002 }
  // Hits come newest first. `msg_id` is the last parameter of a hit's `url`, hence the text after
  // the last `=`.
  const hit = her<{ data_list: { url: string }[] }>('chatsearch', { ...peer, search: '保修' }).data_list[2]!
  let page = her<History>('chatlist', { ...peer, msg_id: hit.url.split('=').at(-1) })
  const seen = [...page.data_list]
  // Type 2 walks back to the oldest message, then type 1 on to the newest. The second walk starts
  // from the `end_id` that each reply of the first handed back unchanged.
  for (const [page_type, end] of [[2, 'start_id'], [1, 'end_id']] as const) {
    expect(page[end]).not.toBe('max')
    while (page[end] !== 'max') {
      page = her<History>('chatlist', { ...peer, page_type, start_id: page.start_id, end_id: page.end_id })
      seen[page_type === 2 ? 'unshift' : 'push'](...page.data_list)
    }
  }
  const ids = seen.map(({ msg_id }) => Number(msg_id))
  expect(ids).toEqual(Array.from({ length: 70 }, (_, at) => ids[0]! + at))
})

test('a private group is joined only by a member\'s code, and shows nothing from before', () => {
  const ask = newcomer()
  const joining = { bizgroup_id: 3, user_id: ask.id }
  expect(() => ask('chatlist', { type: 2, bizgroup_id: 3 })).toThrow('你不在该群聊中')
  expect(() => ask('groupaddmember', { ...joining, share_user_id: 10021 })).toThrow('该群不公开')
  ask('groupaddmember', { ...joining, share_user_id: 10001 })
  expect(ask<History>('chatlist', { type: 2, bizgroup_id: 3 }).data_list).toMatchObject([{ msg: expect.stringContaining('加入了群聊') }])
})

test.each([
  ['groupset', { bizgroup_id: 2, name: '改名' }, '只有群主和管理员'],
  ['groupdelmember', { bizgroup_id: 2, user_id: 10008 }, '只有群主和管理员'],
  ['groupdelmember', { bizgroup_id: 3, user_id: 10004 }, '不能移出群主'],
  ['groupaddmember', { bizgroup_id: 1, user_id: [10020] }, '还不是你的好友'],
  ['share', { user_id: 10021, input_content: '你好' }, '还不是你的好友'],
  ['addfriend', { user_id: 10002 }, '已经是好友'],
  ['addfriendconfirm', { user_id: 10020, status: 1 }, '已过期'],
  ['addfriendconfirm', { user_id: 10019, status: 1 }, '已处理'],
  ['user/updateuserinfo', { account: 'tea-lover' }, '安全验证'],
])('%s refuses %j', (path, fields, message) => {
  expect(() => her(path, fields)).toThrow(message)
})
