/** Partner grades, and what the member record says of a member's own. */
import type { Member } from './members'

/**
 * Holds the table of partner grades and turns it into two shapes: a grade as drawn on the partner
 * screens, and the grade part of a member's record. A grade's agentType ties it to a kind of
 * region, and a member who holds such a grade without a region is asked to choose one.
 */
export interface Grade {
  id: number
  name: string
  price: number
  /** The kind of region it holds: 1 province, 2 city, 3 district, 4 town; 0 none. */
  agentType: number
  rights: string[]
}

/**
 * Runs by rising price, not by id: grade 6 stands between 2 and 3. Find a grade by its id, not by
 * its index.
 */
export const grades: Grade[] = [
  { id: 1, name: '普通会员', price: 0, agentType: 0, rights: ['参加社群活动', '积分兑换商品'] },
  { id: 2, name: '金牌合伙人', price: 1980, agentType: 0, rights: ['分享订单返券 10%', '专属客服', '全年 12 场线下沙龙名额'] },
  { id: 6, name: '镇街合伙人', price: 3980, agentType: 4, rights: ['独家服务一个镇街', '区域订单返券 2%', '社区活动物料支持'] },
  { id: 3, name: '区县合伙人', price: 9800, agentType: 3, rights: ['独家服务一个区县', '区域订单返券 3%', '城市合伙人大会席位'] },
  { id: 4, name: '城市合伙人', price: 29800, agentType: 2, rights: ['独家服务一个城市', '区域订单返券 5%', '首页推荐位每月 10 天'] },
  { id: 5, name: '省级合伙人', price: 98000, agentType: 1, rights: ['独家服务一个省份', '区域订单返券 8%', '年度理事会席位'] },
]

/** A grade as the partner screens draw it. */
export const gradeView = ({ id, name, agentType }: Grade) => ({
  id,
  grade_name: name,
  grade_image: `sandbox://images/icon-grade-${id}.png`,
  agent_type: agentType,
  bg1: `sandbox://images/grade-panel-${id}.png`,
  btn1: 'sandbox://images/button-apply.png',
  btn1_text: `申请${name}`,
  btn2: 'sandbox://images/button-detail.png',
})

/**
 * An unknown grade yields empty texts and status 1.
 */
export function gradeOf(member: Member) {
  const grade = grades.find(({ id }) => id === member.grade)
  // An agentType of 0 is falsy, so grades 1 and 2 don't ask. Grade 4 without a region gives status
  // -1 and adds the button and dialog fields; otherwise the spread of false adds nothing.
  const asksForRegion = Boolean(grade?.agentType) && !member.region
  return {
    grade_name: grade?.name ?? '',
    grade_info: grade ? { id: grade.id, name: grade.name, agent_type: grade.agentType } : '',
    grade_status: asksForRegion ? -1 : 1,
    ...asksForRegion && {
      select_area_btn: { background: 'sandbox://images/button-region.png', text: '选择区域' },
      grade_prop_data: {
        icon_l: 'sandbox://images/icon-laurel-left.png',
        icon_r: 'sandbox://images/icon-laurel-right.png',
        title: '恭喜您升级成功',
        icon: 'sandbox://images/icon-medal.png',
        tips: '请选择您的专属服务区域，选定后由您独家服务该区域的会员。',
        btn: { background: 'sandbox://images/button-region.png', text: '立即选择区域' },
      },
    },
  }
}
