/** The resumes: one for each member, built by the wizard, changed by section and found by employers. */
import dayjs from 'dayjs'
import { positionById } from '../../data/boss/categories'
import { profileOf, userRecord } from '../../data/boss/people'
import { forMember, forVisitor, type Member, memberById, memberOf } from '../../data/members'
import { takeOut } from '../../data/rows'
import { type Call, escapeHtml, need, pageOf, refuse, Reply, type Service } from '../../service'
import { state } from '../../state'
import { type Entry, type Owner, type Resume, sampleResume, sampleResumes } from './resumes-samples'

/**
 * The counter starts above all sample ids, whose highest is 414, in the education of resume 41.
 * That last sample belongs to member 10001: without an owner of its own, it shows that member's
 * profile.
 */
const kept = () => state('boss-resumes', () => ({
  lastId: 1000,
  /** The members' own come first, the newest on top. */
  resumes: [...sampleResumes(), { ...sampleResume(40), user_id: 10001, owner: undefined }] as Resume[],
}))
/**
 * Resumes and their entries draw from the same counter, so a new id is unique across both.
 */
const nextId = () => ++kept().lastId

/** A member who has left takes the resume along. */
const resumes = () => kept().resumes.filter(({ owner, user_id }) => owner ?? memberById(user_id))

/**
 * An absent id becomes NaN, which equals nothing, so the result is undefined and callers decide
 * whether to refuse.
 */
export const resumeById = (id?: number | string) => resumes().find(resume => resume.id === Number(id))
export const resumeOf = (userId: number) => resumes().find(resume => resume.user_id === userId)
/**
 * The `!` holds for resumes that came through resumes(), which drops those with neither an owner
 * nor a living membership.
 */
export const ownerOf = (resume: Resume): Owner => resume.owner ?? userRecord(memberById(resume.user_id)!)

/**
 * The first education entry counts as the degree; without entries it is an empty string.
 */
const degreeOf = ({ edu }: Resume) => String(edu[0]?.edu_degree ?? '')

/**
 * Here id is the resume's, not the member's. The name and the rest are read from the owner each
 * time, so a changed profile shows at once.
 */
function ownerFields(resume: Resume) {
  const { realname, avatar, work, age, job_status } = ownerOf(resume)
  return { id: resume.id, resume_name: realname, avatar, work, age, job_status }
}

/** As the employers' lists show it. */
export const resumeEntry = (resume: Resume) => ({
  ...ownerFields(resume),
  gender: ownerOf(resume).gender,
  salary: resume.expect[0]?.expect_salary ?? '',
  company_name: resume.job[0]?.company_name ?? '',
  cate_name: resume.cate_name,
  scale: '',
  finance: '',
  capital: '',
  qualification: degreeOf(resume),
  hot_skill: resume.hot_skill,
  advantage: escapeHtml(resume.advantage),
})

/**
 * Leaves out the owner, the member's id and the fields used for searching.
 */
const recordOf = ({ id, advantage, expect, job, project, edu }: Resume) =>
  ({ id, advantage, expect, job, project, edu })

/**
 * A member has one resume, so the id in the call only confirms it. A member without a resume is
 * refused even when the id is absent, since undefined does not equal NaN.
 */
function ownResume(call: Call) {
  const resume = resumeOf(memberOf(call).id)
  return resume?.id === Number(call.data.id) ? resume : refuse('简历不存在')
}

/**
 * The profile keeps a copy of the degree, which has to be renewed whenever the education list may
 * have changed. resume/save leaves that list alone and so does not come through here.
 */
function changed(member: Member, resume: Resume, message: string) {
  profileOf(member).qualification = degreeOf(resume)
  return new Reply(message)
}

/** Saving and deleting the entries of one list. `key` names the deleted entry's id. */
const entryPaths = (list: 'expect' | 'job' | 'project' | 'edu', key: string, needed: string): Service['paths'] => ({
  [`resume/${list}save`](call) {
    const resume = ownResume(call)
    const entries = resume[list]
    for (const entry of JSON.parse(call.data[list] ?? '[]') as Entry[]) {
      if (!entry[needed]) refuse('请填写完整')
      const id = Number(entry.id)
      // An entry with an id is merged into the stored one, so fields it does not send survive. The
      // trailing { id } puts the number back where the JSON may have held text. An absent or zero
      // id means a new entry. The limit of three applies only there, so a full list can still be
      // edited.
      if (id) Object.assign(entries.find(other => other.id === id) ?? refuse('记录不存在'), entry, { id })
      else if (entries.length < 3) entries.push({ ...entry, id: nextId() })
      else refuse('最多添加3条')
    }
    return changed(memberOf(call), resume, '保存成功')
  },
  [`resume/${list}del`](call) {
    const resume = ownResume(call)
    // An unknown id makes find give undefined, and the refusal then depends on takeOut answering
    // with something falsy.
    if (!takeOut(resume[list], resume[list].find(({ id }) => id === Number(call.data[key])))) refuse('记录不存在')
    return changed(memberOf(call), resume, '删除成功')
  },
})

export const resumePaths: Service['paths'] = {
  /** A second run of the wizard replaces the resume, under its old id. */
  'resume/add': forMember((member, { data }) => {
    const { name, avatar, cate_id, expect_cate_id, salary, advantage } = need(data, {
      name: '请填写姓名',
      avatar: '请上传头像',
      cate_id: '请选择职位',
      expect_cate_id: '请选择期望职位',
      salary: '请选择期望薪资',
      advantage: '请填写个人优势',
    })
    // Only a later start is refused: equal years pass, and so do absent ones, because a comparison
    // with NaN is false.
    if (Number(data.edu_start_time) > Number(data.edu_end_time)) refuse('毕业时间不能早于入学时间')
    // Refuses an unknown position. It is applied to the main position and to each wish, all before
    // the stored list is touched.
    const positionOf = (id: string) => positionById(id) ?? refuse('职位不存在')
    const position = positionOf(cate_id)
    // The old id is reused so that employers who keep this resume among their favourites, which
    // store only ids, still find it.
    const id = resumeOf(member.id)?.id ?? nextId()
    // The wizard asks for one job and one education, so each list starts with a single entry, the
    // job ending this month. A salary such as '10K-15K' is stored as '10-15K', the form the
    // samples use. Skills arrive joined by '|'.
    const resume: Resume = {
      id,
      advantage,
      user_id: member.id,
      cate_id: position.id,
      cate_name: position.name,
      is_recommend: 1,
      hot_skill: data.hot_skill?.split('|') ?? [],
      expect: expect_cate_id.split(',').map(positionOf).map(wish => ({
        id: nextId(),
        resume_id: id,
        expect_type: 0,
        expect_cate_id: wish.id,
        expect_cate_name: wish.name,
        expect_salary: salary.replace('K-', '-'),
        expect_city: data.city,
        expect_city_id: null,
        expect_industry: null,
      })),
      job: [{
        id: nextId(),
        company_name: data.company_name,
        industry_id: 0,
        industry_name: '',
        url: '',
        memo: '',
        start_time: data.job_time,
        end_time: dayjs().format('YYYY-MM'),
        achievement: data.job_memo,
      }],
      project: [],
      edu: [{
        id: nextId(),
        edu_school: '',
        edu_degree: data.edu_degree,
        edu_major: '',
        memo: '',
        edu_date: `${data.edu_start_time}-${data.edu_end_time}`,
        edu_thesis_title: '',
        edu_thesis_content: null,
      }],
    }
    // Puts the new resume on top and drops the old one with the same id. Reading through resumes()
    // also clears out those of members who have left.
    kept().resumes = [resume, ...resumes().filter(other => other.id !== id)]
    member.identity = 1
    // The personal data lives in the profile, not in the resume. hasResume makes a later company
    // card leave this name and avatar alone.
    Object.assign(profileOf(member), {
      avatar,
      realname: name,
      gender: Number(data.sex),
      job_status: Number(data.job_status),
      hasResume: true,
      birthday: data.birthday ?? '',
      work_time: data.work_time ?? '',
    })
    return changed(member, resume, '创建成功')
  }),
  /** A guest has none, and may still look through the jobs. */
  'resume/info': forVisitor(member => {
    // The answer is a list of one resume, or an empty one for a guest or a member who has not run
    // the wizard.
    const resume = member && resumeOf(member.id)
    return resume ? [recordOf(resume)] : []
  }),
  'resume/save'(call) {
    // The resume is looked up first, so a wrong id is refused before an empty text is.
    ownResume(call).advantage = need(call.data, { advantage: '请填写个人优势' }).advantage
    return new Reply('保存成功')
  },
  ...entryPaths('expect', 'expect_id', 'expect_cate_id'),
  ...entryPaths('job', 'job_id', 'company_name'),
  ...entryPaths('project', 'project_id', 'project_name'),
  ...entryPaths('edu', 'project_id', 'edu_school'),

  'resume/list'({ data }) {
    const position = Number(data.cate_id)
    const words = (data.keyword ?? '').toLowerCase()
    // The position is compared with the wishes only, not with the resume's own cate_id. The words
    // may match the name, the position, a skill or a wish. Number() is needed because a wish saved
    // through resume/expectsave keeps whatever type the JSON had.
    const found = resumes().filter(resume => {
      const wished = resume.expect.map(wish => wish.expect_cate_name)
      const texts = [ownerOf(resume).realname, resume.cate_name, ...resume.hot_skill, ...wished]
      return (!Number(data.is_recommend) || resume.is_recommend)
        && (!position || resume.expect.some(wish => Number(wish.expect_cate_id) === position))
        && texts.some(text => String(text).toLowerCase().includes(words))
    })
    return pageOf(found.map(resumeEntry), data)
  },
  'resume/detail'(call) {
    memberOf(call)
    const resume = resumeById(call.data.id) ?? refuse('简历不存在')
    // The phone number and email come in the forms the owner's record calls security; for samples
    // these are already masked.
    const { gender_text, mobile_security, email_security } = ownerOf(resume)
    return [{
      ...recordOf(resume),
      ...ownerFields(resume),
      gender_text,
      mobile_security,
      email_security,
      user_id: resume.user_id,
      edu_name: degreeOf(resume),
    }]
  },
}
