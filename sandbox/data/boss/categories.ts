/** The positions that jobs and resumes are filed under: fields, their groups, and the groups' positions. */

/** A group with its positions, the skills that they ask for, and the work that they do. */
type Group = [name: string, positions: string, skills: string, duties: string]

/**
 * Ids come from the order here, so a new field, group or position belongs at the end of its list;
 * put elsewhere, it shifts the ids after it. Names of positions must be unique, as `positionNamed`
 * returns the first match. Commas separate the items of a string and can't be part of one.
 */
const fields: Record<string, Group[]> = {
  '互联网/AI': [
    ['后端开发', 'Java工程师,Go工程师,Python工程师,架构师', 'Spring,MySQL,Redis,微服务,消息队列,Linux', '设计并开发核心业务的服务与接口,排查线上问题并持续优化性能,参与技术方案和代码评审'],
    ['前端/移动开发', '前端工程师,Android工程师,iOS工程师', 'Vue,TypeScript,小程序,性能优化,组件化,跨端开发', '开发并维护网页与手机应用,沉淀通用组件并提升加载速度,与产品和设计一起打磨交互细节'],
    ['数据/测试', '数据分析师,算法工程师,测试工程师', 'SQL,Python,机器学习,数据可视化,自动化测试', '搭建指标体系并跟踪产品质量,用数据定位问题并验证方案,建设自动化工具以提高团队效率'],
  ],
  '产品/运营': [
    ['产品', '产品经理,产品助理,产品总监', '需求分析,原型设计,用户调研,项目管理,B端产品', '调研用户需求并规划产品路线,撰写需求文档并推动按期上线,跟踪数据和反馈以持续迭代'],
    ['运营', '新媒体运营,电商运营,直播运营,社群运营', '内容策划,短视频,活动策划,数据复盘,私域运营', '策划内容与活动以带动增长,维护账号和社群的日常运营,定期复盘数据并调整打法'],
  ],
  '设计': [
    ['视觉设计', 'UI设计师,平面设计师,视频剪辑师', '界面设计,品牌视觉,插画,动效,排版', '完成产品与品牌的视觉设计,制定并维护设计规范,跟进制作以保证还原效果'],
    ['空间设计', '室内设计师,软装设计师,景观设计师', '施工图,效果图,量房,材料选型,方案汇报', '沟通客户需求并提出设计方案,绘制效果图和施工图,到现场交底并跟进落地'],
  ],
  '建筑/装饰': [
    ['工程管理', '项目经理,施工员,工程造价师,工程监理', '进度管理,成本控制,招投标,安全管理,竣工验收', '统筹项目的进度与质量,编制预算并控制成本,协调甲方与班组完成验收'],
    ['技术工人', '水电工,木工,油漆工', '识图,持证上岗,家装,工装,维修保养', '按图纸和工艺标准施工,做好成品保护与现场安全,配合验收并处理售后维修'],
  ],
  '销售/市场': [
    ['销售', '销售经理,大客户代表,学习顾问,外贸业务员', '客户开发,商务谈判,渠道拓展,合同管理,客户维护', '开发新客户并完成销售目标,了解客户需求并给出方案,跟进签约回款与后续服务'],
    ['市场', '市场专员,品牌策划,商务拓展', '品牌传播,活动执行,媒介投放,文案,市场调研', '制定并执行市场推广计划,拓展合作渠道与媒体资源,评估投放效果并控制预算'],
  ],
  '职能支持': [
    ['人力行政', '招聘专员,人事经理,行政专员', '招聘面试,员工关系,薪酬绩效,培训,劳动法', '负责招聘与入职离职事务,完善制度并组织员工活动,支持各部门的日常运转'],
    ['财务法务', '会计,财务经理,法务专员', '账务处理,纳税申报,预算管理,合同审核,风险控制', '审核单据与合同,按期完成报表和申报,识别经营风险并提出建议'],
  ],
  '服务/物流': [
    ['门店服务', '店长,茶艺师,客服专员', '门店管理,客户接待,投诉处理,陈列,会员运营', '接待顾客并解答咨询,维护服务标准与门店形象,收集反馈以提升复购'],
    ['供应链', '采购专员,仓库主管,物流专员', '供应商管理,询价比价,库存管理,运输调度,ERP', '管理供应商与到货进度,保证库存账实相符,优化流程以降低成本'],
  ],
}

/** A field is 1, its groups 101 and 102, their positions 10101, 10102 … */
const idBelow = (parent: number, at: number) => parent * 100 + at + 1

const tree = Object.entries(fields).map(([name, groups], at) => ({
  id: at + 1,
  name,
  groups: groups.map(([name, positions, skills, duties], place) => {
    // `at` needs the added 1 because field ids start at 1, while `idBelow` adds it for `place`
    // itself. 算法工程师, second in the third group of the first field, gets 103 and then 10302. More
    // than a hundred children under one parent would run into the next parent's ids.
    const id = idBelow(at + 1, place)
    // The positions of a group share these two arrays, so changing one in place would change its
    // siblings too.
    const common = { group: name, skills: skills.split(','), duties: duties.split(',') }
    return { id, name, positions: positions.split(',').map((name, at) => ({ id: idBelow(id, at), name, ...common })) }
  }),
}))

/**
 * Keeps skills and duties out of `categoryTree`, which carries only ids, names and children.
 */
const named = ({ id, name }: { id: number, name: string }) => ({ id, name })

export const categoryTree = tree.map(({ id, name, groups }) => ({
  id,
  name,
  children: groups.map(group => ({ ...named(group), children: group.positions.map(named) })),
}))

/**
 * The flat list that both lookups search, in the order of the ids and with group, skills and
 * duties still attached.
 */
export const positions = tree.flatMap(({ groups }) => groups).flatMap(group => group.positions)

/**
 * Takes the id as text too. A missing id becomes `NaN`, which equals nothing, so the result is
 * `undefined`.
 */
export const positionById = (id?: number | string) => positions.find(position => position.id === Number(id))
/**
 * The `!` is a promise to the compiler only: `jobOf` destructures the result at once and would
 * throw on a name that isn't in `fields`.
 */
export const positionNamed = (name: string) => positions.find(position => position.name === name)!

export const numbered = (lines: string[]) => lines.map((line, at) => `${at + 1}. ${line}`).join('\n')
