/**
 * What the headlines start with. An article's id is its channel's followed by two digits, from 101, 201 … 501.
 * 13800138000 has written in every channel, has read, kept and bought a little, and has sold some documents.
 */
import dayjs from 'dayjs'
import { cover as wordedCover } from '../pictures'
import { categoryById, channelOf } from './categories'
import { type Article, type Headlines, review } from './records'
import { addComments } from './sample-comments'
import { addUnpublished } from './sample-unpublished'
import { type Writing, writings } from './writings'

const her = 10001
const authors = [10002, 10004, 10008, her, 10005, 10009, 10010, 10011, 10012]
const readers = Array.from({ length: 14 }, (_, at) => 10008 + at)
const clips = ['presenter1', 'presenter3', 'tea', 'presenter0', 'lanterns', 'pond', 'city', 'presenter2', 'sea', 'presenter1', 'tea', 'hills']
/**
 * The first match wins, so a title with both 灯 and 茶 gets the lamp. One that matches nothing falls
 * back to "scene".
 */
const subjects: [words: RegExp, picture: string][] = [
  [/灯|亮/, 'goods-lamp'],
  [/茶|咖啡/, 'goods-tea'],
  [/荔枝|菜|面包|食堂|农/, 'goods-fruit'],
  [/仓|样品|货|盘点/, 'goods-box'],
  [/账|银行|纸|资料|现金/, 'goods-book'],
  [/装厂|纽扣|店/, 'goods-bag'],
]
/**
 * An hour counts 67 minutes here, so times don't all fall on the same minute: 3 gives 201 minutes
 * ago.
 */
const hoursAgo = (hours: number) => dayjs().subtract(hours * 67, 'minute').format('YYYY-MM-DD HH:mm:ss')

function written(id: number, [category, title, ...paragraphs]: Writing): Article {
  const { kind, isSold, name } = categoryById(category)!
  const place = id % 100 - 1
  // The channel shifts the turn, so that channels don't all open with the same author: 101 is by
  // 10004, 201 by 10008, and 103 by 10001.
  const author = authors[(place + channelOf(category)) % authors.length]!
  const others = readers.filter(reader => reader !== author)
  // The first place is the newest, 3 hours back in channel 1 and 7 in channel 5. Being at least 3
  // leaves room for the favourites, orders and comments that follow an article to lie in the past
  // as well.
  const hours = 2 + channelOf(category) + place * (channelOf(category) === 1 ? 14 : 29)
  const clip = clips[place % clips.length]!
  // All three covers are worked out and the kind picks one.
  const cover = {
    text: `sandbox://images/${subjects.find(([words]) => words.test(title))?.[1] ?? 'scene'}-top-${id}.png`,
    video: clip.startsWith('presenter')
      ? wordedCover({ icon: 'mic', tone: place % 2 ? 'clay' : 'slate' }, name, `人物访谈 第 ${40 - place} 期`)
      : `sandbox://videos/top-${clip}.jpg`,
    file: `sandbox://images/top-document/${id}/${encodeURIComponent(title)}.png`,
  }[kind]
  const pictures = kind === 'text' ? [3, 1, 0, 2, 4][place % 5]! : 0
  return {
    id,
    author,
    category,
    kind,
    title,
    cover,
    summary: paragraphs.find(text => !text.startsWith('<'))!,
    content: kind === 'video' ? paragraphs.join('') : paragraphs.map(text => text.startsWith('<') ? text : `<p>${text}</p>`).join(''),
    images: Array.from({ length: pictures }, (_, at) => `sandbox://images/scene-top-${id}-${at + 1}.png`),
    media: { text: [], video: [`sandbox://videos/top-${clip}.mp4`], file: [`sandbox://documents/${id}.pdf`] }[kind],
    price: isSold ? [9.9, 19.9, 6, 29][place % 4]! : 0,
    status: review.published,
    isDraft: false,
    isPrivate: false,
    isRecommended: channelOf(category) !== 4 && place % 3 !== 2,
    isForMembers: channelOf(category) >= 4 && place % 3 === 2,
    location: '',
    time: hoursAgo(hours),
    views: 320 + id * 137 % 2400,
    likedBy: others.slice(id * 7 % 11),
    favouredBy: others.slice(0, id % 6).map(member => ({ member, time: hoursAgo(hours - 1) })),
    boughtBy: [],
  }
}

export function sample(): Headlines {
  // Ids are given by place before the sorting, so 101 stays the newest of its channel although it
  // ends up behind 102 in the list.
  const articles = writings
    .flatMap((channel, at) => channel.map((writing, place) => written((at + 1) * 100 + place + 1, writing)))
    .sort((one, other) => one.time.localeCompare(other.time))
  // Comments, orders, messages and later articles share this counter. It starts above the
  // three-digit ids of the sample articles, so none of them meets one.
  const all: Headlines = { articles, comments: [], visits: [], orders: [], messages: [], lastId: 1000 }
  const soonAfter = ({ time }: Article) => dayjs(time).add(40, 'minute').format('YYYY-MM-DD HH:mm:ss')

  // A sale is written down twice, and both are needed: `boughtBy` unlocks the article, the order
  // records the payment.
  function sell(article: Article, buyer: number) {
    article.boughtBy.push(buyer)
    const { id, price } = article
    all.orders.push({ id: ++all.lastId, buyer, article: id, price, isPaid: true, time: soonAfter(article) })
  }
  const tell = (from: number, article: Article, text: string) =>
    all.messages.push({ id: ++all.lastId, to: her, from, article: article.id, text, time: soonAfter(article) })

  // Articles run oldest first, so the messages and visits added here come out in that order too.
  for (const article of articles) {
    if (article.author === her) {
      tell(0, article, `你的作品《${article.title}》已通过审核`)
      // There is a first liker for sure: at most 10 of the 14 readers are left out.
      tell(article.likedBy[0]!, article, '赞了你的作品')
      if (article.price) readers.slice(0, 4).forEach(buyer => sell(article, buyer))
    } else if (article.id % 100 % 4 === 3) {
      // Places 3, 7, 11 and so on, unless she wrote the article herself: 103 is hers, so in
      // channel 1 her visits begin with 107.
      all.visits.push({ member: her, article: article.id, time: soonAfter(article) })
      if (article.id % 100 < 10) article.favouredBy.push({ member: her, time: soonAfter(article) })
      if (article.price) sell(article, her)
    }
  }
  // Comments come before the unpublished works, which would otherwise get some too. Those works
  // come last also because they are modelled on an article of hers and must not be announced as
  // approved above.
  addComments(all)
  addUnpublished(all, her)
  return all
}
