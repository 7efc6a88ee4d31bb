/** A member's classroom: the application, and what it keeps. */
import { type School, statusOf } from '../../data/courses'
import type { Section } from '../../data/courses/samples'
import { memberOf, now } from '../../data/members'
import { logo } from '../../data/pictures'
import { takeOut } from '../../data/rows'
import { type Call, escapeHtml, need, pageOf, refuse, Reply, type Service } from '../../service'

/** The reviewers take this long, in ms, and agree. */
const review = 3000

/**
 * Courses, lecturers and notices share the handlers that managed makes; each kind adds only its
 * own checks and fields. The rows are the school's kept arrays themselves, so what is saved here
 * shows at once in the catalogue.
 */
export function classroom({ kept, categories, nextId, applicationOf, classroomOf }: School): Service['paths'] {
  /** Listing, saving and deleting the rows of the caller's own classroom. */
  function managed<Row extends { id: number, classroom: number }>(rows: Row[]) {
    const own = (call: Call) => {
      // Without an application the id is undefined and no row matches, so the lists come out empty
      // instead of being refused.
      const { id } = applicationOf(call) ?? {}
      return rows.filter(row => row.classroom === id)
    }
    // Searches the caller's own rows only, so another classroom's id gets the same refusal as one
    // that doesn't exist.
    const one = (call: Call, id?: string) => own(call).find(row => row.id === Number(id)) ?? refuse('记录不存在')
    return {
      own,
      list(call: Call, show: (row: Row) => object = row => row) {
        // With an id the list narrows to that one row, still in the form of a page.
        const asked = own(call).filter(({ id }) => !call.data.id || id === Number(call.data.id))
        // New rows are pushed to the end, so reversing shows the newest first. It reverses the
        // filter's copy, not the stored rows.
        return pageOf(asked.reverse().map(show), call.data)
      },
      save(call: Call, fields: (former?: Row) => Omit<Row, 'id' | 'classroom'>) {
        const classroom = classroomOf(call).id
        const former = call.data.id ? one(call, call.data.id) : undefined
        // fields does its checks before anything is written, so a refused form leaves the rows
        // untouched. A former row is changed in place and keeps its id and classroom, as fields
        // returns neither; its place in the list stays too.
        if (former) Object.assign(former, fields(former))
        else rows.push({ ...fields(), id: nextId(), classroom } as Row)
        return new Reply('保存成功')
      },
      remove(call: Call) {
        takeOut(rows, one(call, call.data.ids))
        return new Reply('删除成功')
      },
    }
  }
  const [courses, lecturers, notices] = [managed(kept.courses), managed(kept.lecturers), managed(kept.notices)]

  /** A video that the course had keeps its length and its count. The sandbox doesn't measure an upload. */
  const sectionsOf = (sent: Pick<Section, 'title' | 'url'>[], former: Section[] = []) => sent.map(({ title, url }) => {
    if (!title || !url) refuse('请填写完整的课程小节')
    const same = former.find(section => url.endsWith(section.url.replace('sandbox:/', '')))
    return { id: nextId(), title, url, file_time: same?.file_time ?? 0, study_count: same?.study_count ?? 0 }
  })

  return {
    'shop/index/info'(call) {
      const applied = applicationOf(call)
      // An empty object tells the caller that no application has been made.
      if (!applied) return {}
      const { id, name, contacts_weixin, auth_type, category_id } = applied
      return { id, name, contacts_weixin, auth_type, category_id, status: statusOf(applied) }
    },
    'shop/index/save'(call) {
      const applied = applicationOf(call)
      // Until status 2 an application may be sent again. That overwrites the former one and starts
      // the wait anew, since approvedAt is set from the present time.
      if (applied && statusOf(applied) === 2) refuse('课堂已通过审核，不能修改')
      const { name, contacts_weixin } = need(call.data, { name: '请输入名称', contacts_weixin: '请输入您的微信号' })
      // A category that is missing or 0 is refused, while a missing auth_type becomes 0.
      const fields = {
        name,
        contacts_weixin,
        auth_type: Number(call.data.auth_type) || 0,
        category_id: Number(call.data.category_id) || refuse('请选择分类'),
        approvedAt: Date.now() + review,
      }
      // Object.assign keeps the id and the owner, so rows that point to this classroom stay with
      // it.
      if (applied) Object.assign(applied, fields)
      else kept.classrooms.push({ ...fields, id: nextId(), owner: memberOf(call).id, logo: logo({ icon: 'presentation', tone: 'teal' }), describe: '' })
      return new Reply('提交成功', { status: 1 })
    },

    'shop/goods/mylist': call => courses.list(call, ({ category, lecturers: ids, sections, ...course }) => ({
      ...course,
      category_ids: category,
      lecturer: kept.lecturers.filter(({ id }) => ids.includes(id)).map(({ id, name }) => ({ lecturer_id: id, name })),
      section: sections,
    })),
    'shop/goods/save': call => courses.save(call, former => {
      const { title, images, simple_desc, start_time, end_time } = need(call.data, {
        title: '请输入课程名称',
        images: '请上传课程封面',
        simple_desc: '请输入课程简介',
        start_time: '请选择开始时间',
        end_time: '请选择结束时间',
      })
      // The two lists arrive as JSON text. One that is absent counts as empty, and so meets the
      // refusals below instead of failing to parse.
      const { price, category_id, site_type, lecturer = '[]', section = '[]' } = call.data
      const teachers = (JSON.parse(lecturer) as unknown[]).map(Number)
      const sections = sectionsOf(JSON.parse(section), former?.sections)
      // Written as a negation so that NaN, from a price that is missing or not a number, is
      // refused along with 0 and less.
      if (!(Number(price) > 0)) refuse('价格必须是大于0的数字')
      // every is true of an empty list, so the length is checked separately. A lecturer of another
      // classroom is refused.
      if (!teachers.length || !teachers.every(id => lecturers.own(call).some(row => row.id === id))) refuse('任课老师有误')
      if (!sections.length) refuse('至少提交一个小节')
      // What the form doesn't send (content_web, after, visits) is carried over from the former
      // course or starts afresh. A price of 9.9 is stored as "9.90", and the end time takes in the
      // whole last day.
      return {
        title,
        images,
        simple_desc,
        content_web: former?.content_web ?? `<p>${escapeHtml(simple_desc)}</p>`,
        price: Number(price).toFixed(2),
        category: categories.find(({ id }) => id === Number(category_id))?.id ?? refuse('课程分类不存在'),
        site_type: Number(site_type) || 0,
        lecturers: teachers,
        sections,
        after: former?.after ?? [],
        start_time: `${start_time} 00:00:00`,
        end_time: `${end_time} 23:59:59`,
        visits: former?.visits ?? 0,
      }
    }),
    'shop/goods/delete': courses.remove,

    'shop/lecturer/list': call => lecturers.list(call),
    'shop/lecturer/save': call => lecturers.save(call, () => {
      const { avatar = '', post = '', info = '' } = call.data
      return { name: call.data.name || refuse('请填写讲师姓名'), avatar, post, info }
    }),
    'shop/lecturer/delete': lecturers.remove,

    'shop/news/mylist': call => notices.list(call),
    'shop/news/save': call => notices.save(call, former => {
      // A changed notice keeps the time it was first added; only a new one gets the present time.
      const { title, content } = need(call.data, { title: '请填写标题', content: '请填写内容' })
      return { title, content, sort: Number(call.data.sort) || 0, add_time: former?.add_time ?? now() }
    }),
    'shop/news/delete': notices.remove,
  }
}
