/** Hot topics: reading, writing, and the writer's figures. Each reading earns 0.05 yuan and each like 0.50. */
import dayjs from 'dayjs'
import { memberById, memberOf, visitorOf } from '../../data/members'
import { takeOut, toggle } from '../../data/rows'
import { type Call, need, refuse, Reply, type Service } from '../../service'
import { board, nextId, statusOf, type Topic } from './hot-topic-store'
import { dataList, nameOf, shareOf } from './replies'

/**
 * Serves the topics on the board to readers and gives writers their own lists, earnings and
 * figures. Readers get published topics only, while a writer also reaches those under review or
 * turned down. Handlers change the stored topics directly, and `shown` turns one into a row with
 * its counts and the reader's own marks. New topics go to the front, so the lists need no sorting.
 */
const published = () => board().topics.filter(topic => statusOf(topic) === 1)
/**
 * Topics of the member who calls, whatever their status; handlers that need published ones filter
 * again.
 */
const topicsOf = (call: Call) => board().topics.filter(({ by }) => by === memberOf(call).id)

/** Others see a topic only once it is published. */
export const topicOf = (call: Call, id = call.data.id) => board().topics.find(topic =>
  String(topic.id) === id && (statusOf(topic) === 1 || topic.by === visitorOf(call)?.id)) ?? refuse('热点不存在', -101)

/**
 * Without a reader the personal marks come out as 0. is_follow has three values: 2 for the
 * reader's own topic, 1 for a writer the reader follows, 0 otherwise.
 */
function shown(topic: Topic, reader = 0) {
  const { id, by, title, content, imgs, time, likers, keepers, comments, readings } = topic
  return {
    id,
    user_id: by,
    avatar: memberById(by)?.avatar,
    name: nameOf(by),
    nickname: nameOf(by),
    show_time: dayjs(time).format('MM-DD HH:mm'),
    add_time: Math.floor(time / 1000),
    title,
    content,
    imgs,
    likes: String(likers.length),
    comments: comments.length,
    favorites: keepers.length,
    views: readings.length,
    is_like: Number(likers.includes(reader)),
    is_favorite: Number(keepers.includes(reader)),
    iscomments: Number(comments.some(comment => comment.by === reader)),
    is_follow: by === reader ? 2 : Number(board().follows.some(({ fan, of }) => fan === reader && of === by)),
    status: statusOf(topic),
  }
}

const goods = [['明前龙井礼盒', 'tea-1', 3800], ['护眼台灯', 'lamp-1', 5200], ['商务双肩包', 'bag-1', 6900], ['经营管理丛书', 'book-1', 1500]] as const
const figure = (title: string, icon: string, mark: number) => ({ title, img_url: `sandbox://images/icon-${icon}.png`, mark })
const sum = (topics: Topic[], count: (topic: Topic) => number) => topics.reduce((all, topic) => all + count(topic), 0)

export const hotTopics: Service['paths'] = {
  'seek/hotspotlist': call => ({
    ...dataList(published().map(topic => shown(topic, visitorOf(call)?.id)), call.data),
    share: shareOf('/pages/brain/HotTopic/index', '商友热点', '大家都在关心什么'),
  }),
  'seek/hotspotdetail'(call) {
    const topic = topicOf(call)
    // Counts this reading before `shown` runs, so the views sent back include it. The writer's own
    // visits count as well.
    topic.readings.push(Date.now())
    // Takes the three newest published topics of the same category, without the one being read.
    const related = published().filter(other => other !== topic && other.category === topic.category).slice(0, 3)
    return {
      detail: shown(topic, visitorOf(call)?.id),
      share: shareOf(`/pages/brain/HotTopic/ini?id=${topic.id}`, topic.title, topic.content.slice(0, 40), topic.imgs[0]),
      recommend: { title: '相关推荐', desc: '为你推荐更多内容', list: related.map(other => shown(other)) },
    }
  },
  'seek/hotspotfollow'(call) {
    const fan = memberOf(call).id
    const of = memberById(Number(call.data.touser_id))?.id ?? refuse('用户不存在')
    if (fan === of) refuse('不能关注自己')
    const { follows } = board()
    // Following works as a switch: a follow that exists is taken out and ends the call here, so
    // the same pair is never stored twice.
    if (takeOut(follows, follows.find(follow => follow.fan === fan && follow.of === of))) return { follow_status: 0 }
    follows.push({ fan, of, time: Date.now() })
    return { follow_status: 1 }
  },
  'seek/hotspotlike': call => void toggle(topicOf(call).likers, memberOf(call).id),
  'seek/hotspotfavorite': call => void toggle(topicOf(call).keepers, memberOf(call).id),

  'seek/hotspotadd'(call) {
    const by = memberOf(call).id
    const { title, content, imgs } = need(call.data, { title: '标题不能为空', content: '内容不能为空', imgs: '图片格式有误' })
    // The pictures arrive as the text of a JSON array. Ten are accepted and an eleventh is
    // refused.
    const pictures = JSON.parse(imgs) as string[]
    if (pictures.length > 10) refuse('图片最多10张')
    const fresh = { time: Date.now(), readings: [], likers: [], keepers: [], comments: [] }
    // With the present time the topic starts under review, so for its first second and a half only
    // the writer can open it. It has no readings or likes yet and always gets category 1.
    board().topics.unshift({ id: nextId(), by, title, content, imgs: pictures, category: 1, ...fresh })
    return new Reply('添加成功')
  },
  'seek/hotspotmylist'(call) {
    const { category, status } = call.data
    // A filter that isn't given lets everything pass. Status '0' does count as given, since it is
    // text, and finds the topics under review.
    const fitting = topicsOf(call).filter(topic =>
      (!category || topic.category === Number(category)) && (!status || statusOf(topic) === Number(status)))
    // Here imgs is the first picture alone, not a list as elsewhere.
    return dataList(fitting.map(topic => ({ ...shown(topic), imgs: topic.imgs[0] ?? '' })), call.data)
  },
  'seek/hotspotdel'(call) {
    const own = topicsOf(call)
    // Several ids may come joined by commas. All are looked up before any topic goes, so one that
    // isn't the member's own stops the whole deletion.
    const gone = need(call.data, { id: '请选择作品' }).id.split(',')
      .map(id => own.find(topic => String(topic.id) === id) ?? refuse('只能删除自己的作品'))
    board().topics = board().topics.filter(topic => !gone.includes(topic))
    return new Reply('删除成功')
  },
  'seek/hotspotincome'(call) {
    // For example, 30 readings and 12 likes earn 1.50 + 6.00, given as the text 7.50.
    const earned = (topics: Topic[]) =>
      sum(topics, ({ readings, likers }) => readings.length * 0.05 + likers.length * 0.5).toFixed(2)
    // Topics under review or turned down earn nothing.
    const own = topicsOf(call).filter(topic => statusOf(topic) === 1)
    return {
      total_income: earned(own),
      // What a topic earns is held back for its first week.
      cash_balance: earned(own.filter(({ time }) => dayjs().diff(time, 'day') >= 7)),
      exchange_goods: {
        data: goods.map(([title, picture, price], at) =>
          ({ title, images: `sandbox://images/goods-${picture}.png`, price, sales_count: 128 - at * 27 })),
      },
    }
  },
  'seek/hotspotdatas'(call) {
    const own = topicsOf(call)
    // Zero, a missing day or one that is no number is refused. The range reaches back from this
    // moment, not from midnight.
    const since = dayjs().subtract(Number(call.data.day) || refuse('请选择时间范围'), 'day').valueOf()
    // Works for follows, topics and comments alike, since each carries its time in milliseconds.
    const recent = (things: { time: number }[]) => things.filter(({ time }) => time >= since).length
    const fans = board().follows.filter(({ of }) => of === memberOf(call).id)
    // Topics, readings and comments are counted within the range. Likes and favourites are totals,
    // because likers and keepers hold ids without times.
    return {
      data_label: [{ title: '近1天', mark: 1 }, { title: '近7天', mark: '7' }, { title: '近30天', mark: 30 }],
      fans_data_name: '粉丝数据',
      fans_data: [figure('粉丝总数', 'users', fans.length), figure('新增粉丝', 'user-plus', recent(fans))],
      datas_name: '数据概览',
      datas: [
        figure('发布', 'send', recent(own)),
        figure('阅读', 'eye', sum(own, ({ readings }) => readings.filter(time => time >= since).length)),
        figure('评论', 'message-circle', sum(own, ({ comments }) => recent(comments))),
        figure('累计点赞', 'heart', sum(own, ({ likers }) => likers.length)),
        figure('累计收藏', 'star', sum(own, ({ keepers }) => keepers.length)),
      ].map((row, at) => ({ id: at + 1, ...row })),
    }
  },
}
