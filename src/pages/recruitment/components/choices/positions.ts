import { toast } from '@/platform/feedback'
import { type JobCategory, jobsCategory } from '@/api/boss/categories'
import { useRows } from '@/composables/record'

/** The positions at any depth, in the tree's order. */
export const positionsIn = (nodes: JobCategory[]): JobCategory[] =>
  nodes.flatMap(node => node.children ? positionsIn(node.children) : [node])

export const usePositionTree = () => useRows(() => jobsCategory({ parentid: 0, cate_name: '' }))

/** The choice with a value added or taken out. One more than `max` is refused: the choice comes back as it is. */
export function toggled<Value>(chosen: Value[], value: Value, max: number) {
  if (chosen.includes(value)) return chosen.filter(other => other !== value)
  if (chosen.length < max) return [...chosen, value]
  toast(`最多选取${max}个`, { duration: 2000 })
  return chosen
}
