/** Makes a service's first records of its subject. */
import dayjs from 'dayjs'
import { cover, logo, poster } from '../pictures'
import type { Subject } from './subjects'

/**
 * Builds the starting records of a course service from one Subject. The category tree is numbered
 * first, then its third-level topics are walked in order and each becomes one course, so the order
 * of fields, branches and topics decides the course ids. The orders, marks and the first comment
 * name courses by those fixed ids, and reordering a subject makes them point at other courses.
 * Dates count from the moment of the call. The record types at the end are derived from what the
 * builder returns.
 */
export interface Category { id: number, name: string, items: Category[] }

/** Ids tell the place: 2, 21, 213. */
export const categoriesOf = ({ fields }: Subject): Category[] => fields.map(([name, , , branches], first) => ({
  id: first + 1,
  name,
  items: Object.entries(branches).map(([name, topics], second) => ({
    id: Number(`${first + 1}${second + 1}`),
    name,
    items: Object.keys(topics).map((name, third) => ({ id: Number(`${first + 1}${second + 1}${third + 1}`), name, items: [] })),
  })),
}))

/**
 * A negative count gives a day to come, as for a course's end: -120 is 120 days ahead. The clock
 * time is fixed text in the format, so two records of the same day carry equal times.
 */
export const daysAgo = (days: number) => dayjs().subtract(days, 'day').format('YYYY-MM-DD 09:30:00')

/**
 * Dealt out by course position and repeated after seven, so courses 3 and 10 both get '0.00'.
 */
const prices = [99, 199, 0, 59, 299, 129, 39]
/**
 * A course takes the first five, four or three of these, by its position modulo 3.
 */
const lessons = ['先把问题说清楚', '一套拿来就用的方法', '真实案例拆解', '常见的误区', '回去就做的三件事']
/** Of the sample clips, in seconds. */
const lessonLength = 30

/**
 * The non-null assertions hold because the tree was made from this same subject: the names looked
 * up here are the very keys the tree was read from.
 */
function coursesOf(subject: Subject) {
  // The index of a first-level category is also its index in the subject's fields, since the tree
  // maps them one to one.
  const topics = categoriesOf(subject).flatMap(({ items }, field) => items.flatMap(branch => branch.items.map(topic => {
    const [, icon, tone, branches] = subject.fields[field]!
    return { topic, branch, look: { icon, tone }, title: branches[branch.name]![topic.name]! }
  })))
  // Ids follow positions, so course n sits at index n - 1, which the orders rely on. A section id
  // is the course id with the place as last digit: place 3 of course 12 is 123. Every topic but
  // the first of its branch asks for the course just before it.
  return topics.map(({ topic, branch, look, title }, at) => {
    const id = at + 1
    // Courses 2, 5, 8, 11 and so on belong to classroom 2 and its lecturer 3. The others belong to
    // classroom 1, with lecturers 1 and 2 at even positions and lecturer 1 alone at odd ones.
    const isInstitution = at % 3 !== 1
    const simple_desc = `面向经营者的${topic.name}课：讲方法，也讲怎样在自己的公司用起来。`
    return {
      id,
      classroom: isInstitution ? 1 : 2,
      title,
      images: cover(look, topic.name, branch.name),
      simple_desc,
      content_web: `<p>${simple_desc}</p><p><img src="${poster(look, topic.name, title)}" width="750"></p>
        <p><strong>你将学到</strong></p><ul><li>${topic.name}的基本框架</li><li>可以照着填写的工具表</li><li>同行走过的弯路</li></ul>
        <p><strong>适合谁</strong></p><p>中小企业的负责人，以及分管${branch.name}的同事。</p>`,
      price: prices[at % prices.length]!.toFixed(2),
      category: topic.id,
      site_type: 0,
      lecturers: isInstitution ? [1, 2].slice(0, 2 - at % 2) : [3],
      sections: lessons.slice(0, 5 - at % 3).map((title, place) => ({
        id: id * 10 + place,
        title,
        url: `sandbox://videos/lesson${place % 3}.mp4`,
        file_time: lessonLength,
        study_count: 380 - at * 11 - place * 9,
      })),
      /** Courses to take first. */
      after: topic.id % 10 > 1 ? [id - 1] : [],
      start_time: daysAgo(60 - at),
      end_time: daysAgo(-120 - at),
      visits: 800 + at * 379 % 2300,
    }
  })
}

/**
 * The place in this list gives both the sort value and the age: the first is two days old, the
 * last four.
 */
const notices: [classroom: number, title: string, content: string][] = [
  [1, '每周四晚答疑', '学习中遇到问题，欢迎周四晚八点来直播间提问。'],
  [1, '工具表已更新', '新版工具表补充了填写示例。'],
  [2, '欢迎新同学', '建议按顺序学习，每节课后做一遍练习。'],
]
/**
 * Each course gets all three, from three different members. Course 1 hears from 10009, 10013 and
 * 10017, with ratings 4, 5 and 5.
 */
const remarks = ['讲得很实在，回去就用上了。', '案例贴近小公司，没有空话。', '工具表很好用，希望再多讲一些。']

/**
 * The subject must yield at least twelve courses and name two classrooms, for the orders reach
 * course 12 and look up their classroom by id.
 */
export function sampleRecords(subject: Subject) {
  const { classrooms, posts, fields: [first] } = subject
  const courses = coursesOf(subject)
  const [, icon, tone] = first!
  // Give the ids latest first: they are dated 3, 4, 5 days back and so on. Just the first has an
  // update time; the rest hold the text '0'.
  const marks = (...ids: number[]) =>
    ids.map((course, at) => ({ member: 10001, course, add_time: daysAgo(at + 3), upd_time: at ? '0' : daysAgo(0) }))
  // Takes a course id, a status and the order's place. Place 3 makes order 4, dated 13 days ago,
  // and its number is the fourteen digits of that time followed by 1004.
  const order = (id: number, status: number, at: number) => {
    const { title, images, price, classroom } = courses[id - 1]!
    const add_time = daysAgo(at * 4 + 1)
    return {
      id: at + 1,
      member: 10001,
      order_no: `${add_time.replace(/\D/g, '')}${1001 + at}`,
      /** 1 unpaid, 2 paid, 4 completed: the member has begun to study, 5 cancelled. */
      status,
      payment_id: 2,
      memo: '',
      classroom: classrooms[classroom - 1]!,
      item: { goods_id: id, title, images, price },
      add_time,
    }
  }

  // The first comment belongs to order 4, which is the completed order of course 2, so the two
  // must change together. The casts on the empty maps give the derived types a string index.
  return {
    lastId: 1000,
    courses,
    classrooms: classrooms.map((name, at) => ({
      id: at + 1,
      owner: 10001 + at,
      name,
      contacts_weixin: `veldra_${subject.word}${at + 1}`,
      auth_type: 1 - at,
      category_id: 11,
      logo: logo({ icon: at ? 'presentation' : icon, tone }),
      describe: at ? '一线经营者把自己踩过的坑讲给你听。' : '只讲中小企业用得上的课，每门课都带一份工具表。',
      /** The reviewers agree at this time. */
      approvedAt: 0,
    })),
    lecturers: ([['沈若兰', 'woman-21', 1], ['顾明哲', 'man-22', 1], ['陈志远', 'man-2', 2]] as [string, string, number][])
      .map(([name, face, classroom], at) => ({
        id: at + 1,
        classroom,
        name,
        avatar: `sandbox://images/avatar-${face}.png`,
        post: posts[at % 2]!,
        info: `从业${12 + at * 3}年，辅导过${60 + at * 45}余家中小企业。`,
      })),
    notices: notices.map(([classroom, title, content], at) =>
      ({ id: at + 1, classroom, title, content, sort: at, add_time: daysAgo(at + 2) })),
    orders: [order(11, 1, 0), order(8, 2, 1), order(5, 4, 2), order(2, 4, 3), order(12, 5, 4)],
    comments: [
      { order: 4, course: 2, member: 10001, content: '一个下午学完，第二天就带着同事做了一遍。', rating: 5, isAnonymous: false, time: daysAgo(9) },
      ...courses.flatMap(({ id }) => remarks.map((content, at) => ({
        order: 0,
        course: id,
        member: 10008 + (id + at * 4) % 12,
        content,
        rating: 5 - (id + at) % 3 % 2,
        isAnonymous: false,
        time: daysAgo(10 + at * 6),
      }))),
    ],
    // What a member has done with a course, the latest first.
    studied: marks(5, 2, 8, 3),
    collected: marks(1, 6, 9),
    visited: marks(1, 4, 6, 11),
    /** Seconds reached, by member and section. */
    progress: {} as Record<string, number>,
    votes: {} as Record<string, number>,
  }
}

/**
 * Taken from the returned literal, so a field changed there changes the types below as well.
 */
type Records = ReturnType<typeof sampleRecords>
export type Classroom = Records['classrooms'][number]
export type Course = Records['courses'][number]
export type Section = Course['sections'][number]
export type Order = Records['orders'][number]
export type Comment = Records['comments'][number]
export type Mark = Records['studied'][number]
