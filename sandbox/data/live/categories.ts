/*
 * Turns a nested table of titles into a tree whose ids spell out the path, so that kinship can be
 * read from the digits alone.
 */
import type { Category } from './records'

/**
 * The order gives the ids: 照明 is 132.
 */
const titles: Record<string, Record<string, string[]>> = {
  工程建设: { 建筑设计: ['方案设计', '室内设计', 'BIM'], 施工管理: ['装配式', '安全生产'], 建材设备: ['门窗', '照明', '涂料'] },
  生活家居: { 茶与器物: ['茶叶', '茶具'], 家居软装: ['家具', '灯饰', '花艺'], 地方美食: ['粤菜', '手信'] },
  企业服务: { 财税法务: ['合同', '税务筹划'], 品牌营销: ['短视频', '展会'], 智能科技: ['人工智能', '物联网'] },
  文化旅游: { 城市漫游: ['夜游', '古镇'], 山水户外: ['徒步', '海岛'], 非遗手作: ['花灯', '陶艺'] },
  教育培训: { 创业课堂: ['融资', '团队管理'], 职业技能: ['考证', '演讲'] },
}

/** Three levels. An id continues its parent's: 2, 21, 211. */
export const categories: Category[] = Object.entries(titles).map(([title, groups], first) => ({
  id: first + 1,
  title,
  children: Object.entries(groups).map(([title, leaves], second) => {
    // One digit a level, so nine children at most: a tenth group under 1 would get 20.
    const id = (first + 1) * 10 + second + 1
    return { id, title, children: leaves.map((title, third) => ({ id: id * 10 + third + 1, title })) }
  }),
}))

/** Whether a category is the other, or lies below it. */
export const liesIn = (id: number, other: number) => String(id).startsWith(String(other))
