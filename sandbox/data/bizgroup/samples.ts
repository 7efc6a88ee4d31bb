/** What the chat starts with, around the first sample member. */
import { industries } from './categories'
import { type Chat, groupRoom, kinds, newPlace, pairRoom, requestStates, roles, seat } from './records'

/**
 * Builds a complete `Chat` as seen by one member, whose id is `her`. The tables supply names,
 * members and lines, and `sampleChat` turns them into profiles, conversations, groups and friend
 * requests. Its inner `write` fills a room and the places of its speakers together, so the read
 * counts fit the messages. Times are counted back from the moment of the call, and much else
 * follows from a row's position in its table, so reordering rows changes ids, times and texts.
 */
const her = 10001
/**
 * Both ends are included: `range(10008, 10010)` gives three ids.
 */
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, at) => from + at)
const friends = [10002, 10004, 10005, ...range(10008, 10017)]
const minutesAgo = (minutes: number) => Date.now() - minutes * 60_000

/** The first member owns the group, the second manages it. */
type Sample = [name: string, icon: string, category: number, members: number[], isPrivate?: boolean]

const cities = '深圳 杭州 上海 北京 成都 武汉 南京 苏州 佛山 东莞 厦门 长沙 重庆 西安 青岛 宁波 郑州 合肥 昆明 珠海 无锡 天津'
const sights = ['castle', 'landmark', 'ship', 'trees', 'tram-front', 'mountain', 'store']
/**
 * The step cycles through 2, 3 and 4 with `at`. For `at` 1 it is 3, which leaves 10010, 10013,
 * 10016 and 10019.
 */
const others = (at: number) => range(10008, 10021).filter(id => (id + at) % (2 + at % 3) === 0)

/**
 * A group's id is its position plus one. She joins every fourth city's group, starting with 深圳,
 * and is put last there so that she is neither owner nor manager.
 */
const groups: Sample[] = [
  ['广州商友会', 'handshake', 101, [her, 10002, 10004, 10005, ...range(10008, 10012), 10021]],
  ['Veldra 官方交流群', 'messages-square', 102, [10002, 10005, her, 10003, 10004, ...range(10006, 10021)]],
  ['春茶品鉴筹备组', 'coffee', 303, [10004, her, 10002, 10008], true],
  ['跨境电商资源对接', 'globe', 201, [10005, 10002, 10009, 10013]],
  ...cities.split(' ').map((city, at): Sample =>
    [`${city}商友会`, sights[at % sights.length]!, 101, [...others(at), ...at % 4 ? [] : [her]]]),
  ['商号联盟理事群', 'crown', 103, others(1)],
  ['新朋友看这里', 'sprout', 104, others(2)],
  ['珠三角工厂直供', 'factory', 202, others(3)],
  ['社区团购渠道', 'shopping-basket', 203, others(4)],
  ['每月一本经营书', 'book-open-text', 301, others(5)],
]

/**
 * The pattern also swallows the line break before a `|`, so the text can wrap without leaving
 * blanks in a message. It yields 14 lines, an even number, so when repeated each line keeps its
 * speaker.
 */
const deal = `陈总，上次说的考勤机样品收到了|收到就好，装上试过了吗？|前台已经装好，识别很快|戴口罩也能认，回头可以试试
|我们三家门店都想换，有批量价吗？|十台以上九折，含上门安装|保修多久？|整机两年，坏了直接换新|那先订十二台，合同你来拟？
|好，今天下班前发你|发票开专票，抬头还是上次那个|没问题 👌|下周三的商友沙龙你来吗？|来，正好把合同带过去`.split(/\s*\|/)
const talk = `本周三下午两点沙龙，地点在天河路 88 号|收到，我带两位朋友来|请问有停车位吗？|楼下有，报商友会免费停
|有做包装印刷的朋友吗？想打一批样|我们厂可以，稍后私聊你|上次分享的财税资料很实用，谢谢|期待周三见 🤝`.split(/\s*\|/)
const lastWords = `报价单已经发你邮箱了|周五一起喝茶？|样品明天寄出|谢谢引荐，已经联系上了|合同我看过了，没有问题
|展位号是 B12，到了给我电话|新店下月开业，欢迎来坐坐`.split(/\s*\|/)

export function sampleChat() {
  const chat: Chat = { profiles: {}, requests: [], groups: [], rooms: {}, places: {} }
  // Shared by the calls of `write`, so message ids don't repeat between rooms.
  let count = 0

  /** Messages come in bursts of seven, some hours apart; the last one `ago` minutes ago. */
  function write(room: string, speakers: number[], texts: string[], ago: number, unread = 0) {
    chat.rooms[room] = texts.map((text, at) => {
      const later = texts.length - 1 - at
      // Counted from the end: the last seven lie a minute apart, and the eighth from the end is
      // `ago` + 7 + 600 minutes old. An incomplete burst is therefore the oldest one.
      const time = minutesAgo(ago + later + Math.floor(later / 7) * 600)
      return { id: String(++count), from: speakers[at % speakers.length]!, kind: kinds.text, text, time }
    })
    // She may be among the speakers as well; her place is then simply written twice with the same
    // value. With 70 texts and one unread, her `read` is 69.
    for (const id of [...speakers, her]) chat.places[`${id} ${room}`] = newPlace(texts.length - (id === her ? unread : 0))
  }

  chat.profiles[her] = {
    sign: '做茶十年，以茶会友',
    avatars: [5, 9].map(face => `sandbox://images/avatar-woman-${face}.png`),
    friends: Object.fromEntries(friends.map(id => [id, id === 10005 ? '成都黄总' : ''])),
  }
  for (const [at, id] of friends.entries()) {
    chat.profiles[id] = { sign: ['诚信为本，合作共赢', '把一件事做到最好', ''][at % 3]!, avatars: [], friends: { [her]: '' } }
    // The first friend, 10002, is left out here because the long conversation below is theirs. The
    // others' last words grow older quadratically: 70 minutes, 280, 630, up to a week for the
    // thirteenth friend.
    if (at) write(pairRoom(her, id), [id], [lastWords[at % lastWords.length]!], at ** 2 * 70, at === 1 ? 1 : 0)
  }
  write(pairRoom(her, 10002), [her, 10002], Array<string[]>(5).fill(deal).flat(), 6, 1)
  // Needs the room written above. Of its 70 messages, number 65 counted from 0 has an odd index,
  // so the picture comes from 10002.
  Object.assign(chat.rooms[pairRoom(her, 10002)]![65]!, { kind: kinds.picture, text: 'sandbox://images/goods-tea-1.png' })

  const trades = industries.flatMap(({ items }) => items)
  chat.groups = groups.map(([name, icon, category, members, isPrivate = false], at) => {
    // From the third member on the lookup gives `undefined`, which makes `seat` fall back to its
    // default role.
    const seats = members.map((id, place) => seat(id, [roles.owner, roles.manager][place]))
    const texts = at ? talk.slice(0, at % talk.length + 1) : Array<string[]>(6).fill(talk).flat()
    // Groups without her get no messages. The room key must use the same `at + 1` as the group's
    // id below.
    if (members.includes(her)) write(groupRoom(at + 1), members, texts, 25 + at * 400, at ? 0 : 2)
    const industry = trades[at % trades.length]!.id
    return { id: at + 1, name, avatar: `sandbox://images/icon-${icon}.png`, isPrivate, category, industry, seats }
  })

  const { waiting, accepted, refused } = requestStates
  // Kept by rising age, because `requests` is held newest first and nothing sorts it later.
  const requests: [from: number, status: number, daysAgo: number, text: string][] = [
    [10007, waiting, 0, '林总好，沙龙上见过，想聊聊茶礼定制'],
    [10018, waiting, 1, '我是丽华，做包装印刷的'],
    [10017, accepted, 9, '你好，商友会群里看到你的分享'],
    [10019, refused, 12, '需要贷款吗？'],
    [10020, waiting, 60, '加个好友吧'],
  ]
  chat.requests = requests.map(([from, status, days, text], at) => {
    const time = minutesAgo(days * 24 * 60)
    return { from, to: her, source: at % 3 + 1, status, isRead: days > 1, notes: [{ from, text }], time }
  })
  return chat
}
