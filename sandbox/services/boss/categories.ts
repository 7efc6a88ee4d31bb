/** The tree of positions, with the skills and the example texts of each. */
import { categoryTree, numbered, positionById, positions } from '../../data/boss/categories'
import type { Service } from '../../service'

export const categories: Service['paths'] = {
  'AppHomeNav/index2': () => categoryTree,
  'Goods/categoryhotskill'({ data }) {
    const position = positionById(data.cate_id)
    return [
      ...position ? [{ name: `${position.group}技能`, hotskill_text: position.skills.join() }] : [],
      { name: '通用能力', hotskill_text: '沟通协调,团队管理,办公软件,英语,快速学习' },
    ]
  },
  /** The position's own example, then those of its neighbours. */
  'Goods/categorywork'({ data }) {
    const position = positionById(data.cate_id)
    if (!position) return []
    const neighbours = positions.filter(other => other !== position && other.group === position.group)
    return [position, ...neighbours].map(({ name, duties, skills }, at) => ({
      cate_name: name,
      work_text: numbered([...duties, `在${skills[at]}方面积累了经验，并带教新同事`]),
    }))
  },
}
