/** Publishing, editing and deleting one's own projects. One whose deadline has passed can't be edited. */
import dayjs from 'dayjs'
import { memberOf, now } from '../../data/members'
import { takeOut } from '../../data/rows'
import { type Call, need, pageOf, refuse, Reply, type Service } from '../../service'
import { areas, type Group, placeOf, projectCategories } from './choices'
import { projectRow } from './rows'
import { cityIn, standingOf } from './settle-in'
import { newId, store } from './store'
import type { Project } from './types'

/**
 * Lets a member publish, edit, list and delete projects, with ownership decided by the owner id
 * stored on each. The other handlers reach a project through this filter, so somebody else's
 * project is refused just like one that doesn't exist. publish serves both new projects and edits,
 * told apart by whether an id is sent, and saved gives the form its earlier values back.
 */
function ownProjects(call: Call) {
  const { id } = memberOf(call)
  return store().projects.filter(({ owner }) => owner === id)
}
const ownProject = (call: Call, id?: string) => ownProjects(call).find(project => project.id === Number(id)) ?? refuse('项目不存在')

/**
 * Compares whole days: a deadline of today is still open, yesterday's is over, and an empty one
 * never is.
 */
const isOver = (deadline: string) => !!deadline && dayjs(deadline).isBefore(dayjs(), 'day')

function publish(call: Call) {
  const member = memberOf(call)
  const { data } = call
  const { group, item } = placeOf(projectCategories, Number(data.article_category_id)) ?? refuse('项目类型有误')
  const title = data.title?.trim() || refuse('请填写标题')
  const { content } = need(data, { content: '请填写内容详情' })
  // Text becomes NaN and fails the first test; 'Infinity' passes that one and fails the second.
  if (!(Number(data.price) > 0 && Number.isFinite(Number(data.price)))) refuse('总量价有误')
  if (data.deadline && (!dayjs(data.deadline).isValid() || isOver(data.deadline))) refuse('截止日期不能早于今天')
  // Holds what the form may change, so an edit leaves id, owner, auth, views and added alone. A
  // plain project's target is emptied whatever was sent.
  const entry = {
    category: item.id,
    city: cityIn(call),
    title,
    content,
    target: group.type === 1 ? '' : need(data, { target: '请填写采购产品或中标单位' }).target,
    price: Number(data.price),
    deadline: data.deadline ? dayjs(data.deadline).format('YYYY-MM-DD') : '',
  }
  if (!data.id) {
    const { auth } = standingOf(member)
    store().projects.unshift({ id: newId(), owner: member.id, auth, ...entry, views: 0, added: now() })
  } else {
    const project = ownProject(call, data.id)
    // The stored deadline decides, not the one sent, so a later date can't reopen a project.
    if (isOver(project.deadline)) refuse('项目已截止，不可修改')
    Object.assign(project, entry)
  }
  return new Reply('发布成功')
}

/**
 * indexOf compares by identity, so id has to be looked up in the very list whose positions are
 * wanted.
 */
function positionsOf(groups: Group[], id: number) {
  const { group, item } = placeOf(groups, id)!
  return [groups.indexOf(group), group.items.indexOf(item)]
}

function saved({ category, city, title, content, price, deadline, target }: Project) {
  const [cate_index1, cate_index2] = positionsOf(projectCategories, category)
  const [province_index, city_index] = positionsOf(areas, city)
  return { cate_index1, cate_index2, province_index, city_index, title, describe: content, price, deadline, target }
}

export const publishing: Service['paths'] = {
  'Article/ArticleCategory': () => projectCategories,
  'Article/PublishProject': publish,
  'Article/ArticleSaveInfo': call => saved(ownProject(call, call.data.id)),
  'Article/MyDataList': call => pageOf(ownProjects(call)
    .filter(({ title }) => title.includes(call.data.awd ?? ''))
    .map(project => ({ ...projectRow(project), update_status: isOver(project.deadline) ? 0 : 1 })), call.data),
  'Article/DeleteArticle'(call) {
    // ids is read as a single number: '3,4' becomes NaN, matches no project and is refused.
    takeOut(store().projects, ownProject(call, call.data.ids))
    return new Reply('删除成功')
  },
}
