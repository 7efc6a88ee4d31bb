/** What readers have said. The newest article of each channel has two pages of comments; every fifth has none. */
import dayjs from 'dayjs'
import type { Article, Headlines } from './records'

const remarks = [
  '讲得很实在，已经转给合伙人了',
  '我们去年就踩过这个坑，早点看到就好了',
  '收藏了，周一例会上一起读',
  '小地方的生意也适用吗？',
  '数字摆出来，比讲道理管用',
  '期待下一篇，想看更多同行的例子',
  '道理不难，难的是天天照着做',
  '和我们这边的情况很像',
  '看完回去把账重新算了一遍',
  '有没有适合三五个人小团队的做法？',
  '这个角度以前真没想过',
]
const replies = ['谢谢，后面还会接着写', '同感，我们试了一个月，确实有用']
const readers = Array.from({ length: 14 }, (_, at) => 10008 + at)
const reader = (turn: number) => readers[turn % readers.length]!

/**
 * One piece for each UTF-16 unit, so a character outside the basic plane would be torn in two; the
 * remarks have none.
 */
const units = (text: string, emoji?: number) => JSON.stringify([
  ...text.split('').map(conten => ({ type: 'text', conten })),
  ...emoji ? [{ type: 'img', conten: String(emoji) }] : [],
])

export function addComments(all: Headlines) {
  function say(article: Article, minutes: number, author: number, content: string, parent = 0) {
    const id = ++all.lastId
    const time = dayjs(article.time).add(minutes, 'minute').format('YYYY-MM-DD HH:mm:ss')
    // The first 0 to 8 readers like it, by its id: 1007 gives 5035 % 9, so four.
    all.comments.push({ id, article: article.id, author, parent, content, time, likedBy: readers.slice(0, id * 5 % 9) })
    return id
  }

  for (const article of all.articles) {
    // 101 gets 23, 102 gets two, 105 none.
    const count = article.id % 100 === 1 ? 23 : article.id % 5
    for (let at = 0; at < count; at++) {
      // Counted from the newest, so that the latest comment has the first remark, an emoji and
      // both replies, whatever the count.
      const fromEnd = count - 1 - at
      const content = units(remarks[fromEnd % remarks.length]!, fromEnd % 3 ? undefined : fromEnd + 3)
      const id = say(article, 5 + at * 4, reader(article.id + at), content)
      if (fromEnd === 0) say(article, 6 + at * 4, article.author, units(replies[0]!), id)
      // Replies come one and two minutes after their comment, before the next one four minutes
      // later, which keeps an article's comments oldest first.
      if (fromEnd % 4 === 0) say(article, 7 + at * 4, reader(article.id + at + 5), units(replies[1]!), id)
    }
  }
}
