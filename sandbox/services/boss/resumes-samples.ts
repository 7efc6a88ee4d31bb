/** Forty job seekers' resumes, spread over the positions. */
import { numbered, positionNamed, positions } from '../../data/boss/categories'
import type { userRecord } from '../../data/boss/people'

/**
 * The four lists of a resume share this loose shape: only the id is certain, and the other fields
 * differ by list.
 */
export type Entry = { id: number } & Record<string, unknown>

/**
 * Taken from userRecord's own result, so a sample owner and a real member's record can stand in
 * for each other in ownerOf.
 */
export type Owner = Pick<
  ReturnType<typeof userRecord>,
  'realname' | 'avatar' | 'gender' | 'gender_text' | 'age' | 'work' | 'job_status' | 'mobile_security' | 'email_security'
>

export interface Resume {
  id: number
  user_id: number
  /** Of a sample resume, whose owner never signs in. */
  owner?: Owner
  cate_id: number
  cate_name: string
  hot_skill: string[]
  advantage: string
  is_recommend: number
  expect: Entry[]
  job: Entry[]
  project: Entry[]
  edu: Entry[]
}

const surnames = [...'陈林黄张李王吴刘蔡杨许郑谢洪郭邱曾廖赖周']
/**
 * The first list goes with gender 1, the second with gender 2, so the index is gender - 1.
 */
const givenNames = [['雨桐', '思琪', '佳宁', '欣怡', '婉清', '晓彤', '若曦'], ['子轩', '浩然', '俊杰', '志远', '文博', '嘉豪', '一鸣']]
const cities = ['深圳', '广州', '上海', '北京', '杭州', '成都']
const companies = ['云帆科技', '青禾文化', '远山贸易', '星河智造', '南风传媒', '合众物流', '明德咨询']
const industries = ['互联网', '文化创意', '进出口贸易', '智能制造', '广告传媒', '物流仓储', '企业服务']
const schools = ['南江大学', '东海理工大学', '岭南工商学院', '西川财经大学', '江城职业技术学院']
/** One for each field of positions. */
const majors = ['计算机科学与技术', '电子商务', '视觉传达设计', '土木工程', '市场营销', '工商管理', '旅游管理']

/**
 * Wraps round at the end of the list: pick(cities, 7) takes index 1, 广州. The list must not be
 * empty.
 */
const pick = <T>(list: T[], at: number) => list[at % list.length]!

/** What the two sample employers look for comes several times; the rest is spread over all positions. */
const sought = ['电商运营', '前端工程师', '茶艺师', 'Java工程师', '平面设计师', '产品经理', '算法工程师', '销售经理']

/**
 * Everything follows from `at` and the current year, with no chance involved, so a resume looks
 * the same whenever it is rebuilt within a year.
 */
export function sampleResume(at: number): Resume {
  const id = at + 1
  // The first 24 run through the eight sought positions three times; later ones take every third
  // position.
  const { id: cate_id, name, skills, duties } = at < 24 ? positionNamed(pick(sought, at)) : pick(positions, at * 3)
  // The added eighth shifts the alternation with each round of the eight sought positions. 电商运营
  // comes at 0 and 8, first with gender 1, then with 2.
  const gender = (at + Math.floor(at / 8)) % 2 + 1
  // Between 1 and 11. For `at` 5 it is 1 + 15 % 11 = 5 years; the job change then falls two years
  // after the start, and pay is 5 + 5 + 1 = 11, shown as the wish '11-16K'.
  const years = 1 + at * 3 % 11
  const began = new Date().getFullYear() - years
  const changed = began + Math.floor(years / 2)
  const pay = 5 + years + at % 4

  // The latest job is 1 and the one before it 2. The lower bound of the pay drops with nth: for
  // pay 11 they read 10-13K and 9-13K.
  const job = (nth: number, start_time: string, end_time: string) => ({
    id: id * 10 + nth,
    start_time,
    end_time,
    industry_id: 0,
    url: '',
    memo: `${pay - nth}-${pay + 2}K`,
    company_name: `${pick(companies, at + nth)}有限公司`,
    industry_name: pick(industries, at + nth),
    achievement: numbered([...duties, `梳理工作流程，团队效率提升${15 + at % 20}%`]),
  })

  // Entry ids are ten times the resume's id plus 0 for the wish, 1 and 2 for jobs, 3 for the
  // project and 4 for the education, so no two entries collide. The second job needs more than
  // three years. The major comes from cate_id's ten-thousands, which must be at least 1: 30101
  // would give index 2, 视觉传达设计.
  return {
    id,
    user_id: 9000 + id,
    cate_id,
    cate_name: name,
    owner: {
      gender,
      realname: pick(surnames, at) + pick(givenNames[gender - 1]!, at),
      avatar: `sandbox://images/avatar-${gender === 1 ? 'woman' : 'man'}-${id}.png`,
      gender_text: gender === 1 ? '女' : '男',
      age: `${22 + years}岁`,
      work: `${years}年经验`,
      job_status: at % 4 + 1,
      mobile_security: `139****${9000 + id}`,
      email_security: 'ta***@example.com',
    },
    hot_skill: skills.slice(at % 2, 4),
    advantage: `${years}年${name}经验，熟悉${skills[0]}与${skills[1]}。\n能独立${duties[0]}，做事踏实，沟通顺畅。`,
    is_recommend: Number(at % 3 === 0),
    expect: [{
      id: id * 10,
      resume_id: id,
      expect_type: 0,
      expect_cate_id: cate_id,
      expect_cate_name: name,
      expect_salary: `${pay}-${pay + 5}K`,
      expect_city: pick(cities, at),
      expect_city_id: null,
      expect_industry: null,
    }],
    job: [job(1, `${changed}-04`, `${began + years}-01`), ...years > 3 ? [job(2, `${began}-01`, `${changed}-03`)] : []],
    project: [{
      id: id * 10 + 3,
      project_name: `${skills[0]}专项`,
      project_role: '负责人',
      url: '',
      start_time: `${changed}-05`,
      end_time: `${changed}-11`,
      memo: `围绕${skills[0]}与${skills[2]}制定方案。\n协调三个部门，半年内完成落地。`,
      project_achievement: '成本降低两成。',
    }],
    edu: [{
      id: id * 10 + 4,
      edu_school: pick(schools, at),
      edu_degree: pick(['本科', '硕士', '本科', '本科', '大专'], at),
      edu_major: pick(majors, Math.floor(cate_id / 10000) - 1),
      edu_date: `${began - 4}-${began}`,
      edu_thesis_title: '',
      edu_thesis_content: null,
      memo: '',
    }],
  }
}

export const sampleResumes = () => Array.from({ length: 40 }, (_, at) => sampleResume(at))
