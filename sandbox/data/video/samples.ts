/** What the service starts with. */
import dayjs from 'dayjs'
import { type PostRow, postRows } from './posts'
import { type Collection, type Post, type Remark, reviews, type Videos, visibilities } from './records'

/**
 * An "hour" here is 61 minutes, so whole numbers don't all fall on the same minute of the clock:
 * hoursAgo(30) is 1830 minutes, or 30 hours and 30 minutes, ago. Fractions work too, and remarksOn
 * uses them for replies.
 */
const hoursAgo = (hours: number) => dayjs().subtract(hours * 61, 'minute').format('YYYY-MM-DD HH:mm:ss')

/** The sample members besides the first, but for one who has no profile yet. */
const others = Array.from({ length: 20 }, (_, at) => 10002 + at).filter(id => id !== 10003)
/**
 * Wraps around the 19 members, so an index of any size is fine: someone(19) is someone(0), member
 * 10002.
 */
const someone = (at: number) => others[at % others.length]!

/**
 * Derives what a row leaves out from its position, so the figures are the same at each fresh
 * start. The first row gets id 101, 900 + 799819 % 8600 = 919 views and 20 + 61913 % 740 = 513
 * earlier likes. The row's further fields are spread last and override these. Moving a row changes
 * its id, which collectionRows refers to.
 */
function post([author, category, subject, title, text, { photos, ...more } = {}]: PostRow, at: number): Post {
  const id = 101 + at
  // The steps differ by less than 19, so they pick three different members; two remain if one of
  // them is the author.
  const admirers = [0, 5, 11].map(step => someone(at + step)).filter(member => member !== author)
  return {
    id,
    author,
    title,
    text,
    category,
    video: photos ? '' : `sandbox://videos/${subject}-${id}.mp4`,
    pictures: photos
      ? Array.from({ length: photos }, (_, place) => `sandbox://images/goods-${subject}-${id}${place}.png`)
      : [`sandbox://videos/${subject}-${id}.jpg`],
    status: reviews.published,
    visibility: visibilities.everyone,
    named: [],
    goods: 0,
    time: hoursAgo(30 + at * 19),
    isPinned: false,
    views: 900 + id * 7919 % 8600,
    likes: [...admirers, ...at % 6 === 3 && author !== 10001 ? [10001] : []]
      .map((by, place) => ({ by, time: hoursAgo(20 + at * 19 - place) })),
    earlierLikes: 20 + id * 613 % 740,
    savedBy: [...admirers.slice(at % 3), ...at % 9 === 6 && author !== 10001 ? [10001] : []],
    ...more,
  }
}

/** A number behind a text is an emoji. */
const sayings = `讲得真清楚，学到了 3|已收藏，回头慢慢看|这才是用心做事的人 13|方便留个联系方式吗？想谈合作|看完就想去现场看看
  |同行来支持一下 21|拍得真好，用什么设备拍的？|期待下一期 5|转给我们团队了|上次活动见过你，果然专业|每条都看，从没失望过|干货满满 8
  |请问周末可以去参观吗？|不容易，坚持就是胜利|细节见功夫|广州的朋友前来报到 1|能不能出一期讲讲成本？|这个思路我们也能用|看了三遍 17
  |有实体店吗？地址在哪里|真实，不夸张，喜欢这样的分享|祝生意越来越好 30|第一次刷到，已关注`.split(/\s*\|/)
const answers = ['谢谢支持，欢迎常来 2', '同问，蹲一个回复', '下一期就安排']

/**
 * Gives the first post all 23 sayings and later ones (at * 3 + 1) % 7 comments: four for the
 * second, none for the third.
 */
function remarksOn(posts: Post[]) {
  const remarks: Remark[] = []
  // Returns the new remark's id, for replies to point at. push gives the new length, so the first
  // remark has id 1001 + 0 and the result is 1 + 1000, the same number.
  function add(saying: string, remark: Omit<Remark, 'id' | 'pieces'>) {
    const pieces = saying.split(' ').map((conten, at) => ({ type: at ? 'img' : 'text', conten }))
    return remarks.push({ id: 1001 + remarks.length, pieces, ...remark }) + 1000
  }
  for (const [at, { id: post, author }] of posts.entries()) {
    // Counts down because a higher number lies further back, which puts a post's remarks in the
    // list oldest first. At most 23 hours are added to at * 19, less than the 30 of the post
    // itself, so no comment predates its post.
    for (let left = at ? (at * 3 + 1) % 7 : sayings.length; left > 0; left--) {
      const hours = at * 19 + left
      const likedBy = others.slice(0, (at + left * 5) % 12)
      const saying = sayings[(at * 4 + left - 1) % sayings.length]!
      const parent = add(saying, { post, parent: 0, by: someone(at + left * 2), time: hoursAgo(hours), likedBy })
      // Each fourth comment gets replies, and the newest one, where left is 1, is among them.
      if (left % 4 !== 1) continue
      // One to three answers, depending on the post's position. The middle one asks along and so
      // comes from another member, the others from the author. Steps of 0.2 keep replies after
      // their comment and before the next, which is a whole hour later.
      for (const [place, answer] of answers.slice(0, 3 - at % 3).entries()) {
        const by = place === 1 ? someone(at + 9) : author
        add(answer, { post, parent, by, time: hoursAgo(hours - 0.2 * (place + 1)), likedBy: likedBy.slice(3 + place) })
      }
    }
  }
  return remarks
}

type CollectionRow = [owner: number, title: string, text: string, posts: number[], status?: number]

/**
 * The numbers are post ids, 101 plus the place in postRows. No id may appear in two rows, since
 * collectionOf takes the first collection that holds a post.
 */
const collectionRows: CollectionRow[] = [
  [10001, '一片叶子的旅程', '从采摘到炭焙，单丛茶的每一步', [102, 112, 134, 125]],
  [10001, '茶店经营笔记', '开店这些年的得与失', [131, 117]],
  [10001, '秋茶上新', '今年秋天的新茶', [145], reviews.underReview],
  [10001, '清仓特卖', '库存茶品特价', [146], reviews.rejected],
  [10002, '走进云栖工厂', '智能硬件是怎样造出来的', [101, 109, 118]],
  [10009, '装修避坑指南', '工长的实在话', [106, 120, 138]],
]

const collection = ([owner, title, text, posts, status = reviews.published]: CollectionRow, at: number): Collection =>
  ({ id: at + 1, owner, title, text, posts, status, cover: `sandbox://images/goods-tea-${at}.png`, time: hoursAgo(90 + at * 130) })

/** All follow the first member, who follows twelve of them; among themselves each follows a few. */
const follows = () => others.flatMap((member, at) => [
  { by: member, whom: 10001 },
  ...at >= 7 ? [{ by: 10001, whom: member }] : [],
  ...[1, 3, 4, 9].slice(at % 3).map(step => ({ by: member, whom: someone(at + step) })),
].map(follow => ({ ...follow, time: hoursAgo(900 - at * 47) })))

export function sampleVideos(): Videos {
  // Posts come first, because the remarks need their ids and authors.
  const posts = postRows.map(post)
  // nextId counts on from lastId, so the first new id is 5001, while sample posts start at 101,
  // remarks at 1001 and collections at 1. Everyone in `known` is past the welcome; 10003 isn't
  // listed and gets the greeters as friends on the first visit.
  return {
    lastId: 5000,
    posts,
    remarks: remarksOn(posts),
    collections: collectionRows.map(collection),
    follows: follows(),
    known: [10001, ...others],
    searches: { 10001: ['单丛', '门店', '翻新'] },
    reports: [],
  }
}
