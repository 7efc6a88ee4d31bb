/** The five channels and what lies below them. A child's id is its parent's with one more digit. */
import type { Category, Kind } from './records'

/** Each branch is a category's name, then those of its children. */
const channels: [name: string, kind: Kind, branches: string[]][] = [
  ['资讯', 'text', ['经营 门店 团队 营销', '科技 人工智能 智能制造', '财税 税务 融资', '社群']],
  ['天下事', 'text', ['出海', '城市', '产业']],
  ['人物访谈', 'video', ['创始人', '手艺人', '新农人']],
  ['期刊', 'text', ['商业月刊', '产业季刊', '生活志']],
  ['知库', 'file', ['合同范本', '管理工具', '行业报告', '免费资料']],
]

export const categories: Category[] = channels.flatMap(([name, kind, branches], at) => {
  const node = (name: string, parent: number, place: number) =>
    ({ id: parent * 10 + place + 1, parent, name, kind, isSold: kind === 'file' && name !== '免费资料' })
  return [node(name, 0, at), ...branches.flatMap((branch, place) => {
    const [own, ...children] = branch.split(' ')
    const category = node(own!, at + 1, place)
    return [category, ...children.map((child, below) => node(child, category.id, below))]
  })]
})

export const categoryById = (id: unknown) => categories.find(category => category.id === Number(id))
export const childrenOf = (parent: number) => categories.filter(category => category.parent === parent)
export const channelOf = (category: number) => Number(String(category)[0])
export const liesIn = (category: number, ancestor: number) => String(category).startsWith(String(ancestor))
