/** Jobs: what job seekers find, and what an employer posts and shelves. */
import { positionById } from '../../data/boss/categories'
import { companyOf, isOpen, jobById, nextId, openJobs, recruitment, shownJob } from '../../data/boss/records'
import { forVisitor, visitorOf } from '../../data/members'
import { type Call, need, pageOf, refuse, Reply, type Service } from '../../service'
import { ownAddress } from './addresses'
import { ownCompany } from './company'

/**
 * An unknown job and one of another company get the same refusal, so the answer does not tell them
 * apart.
 */
function ownJob(call: Call) {
  const { id } = ownCompany(call)
  const job = jobById(call.data.id)
  return job?.company === id ? job : refuse('职位不存在')
}

/**
 * Reads and checks the whole form before shop/goods/save writes anything, so a refused edit leaves
 * the job untouched.
 */
function readJob(call: Call) {
  const { title, content_web, job, edu, salary, salary_other } = need(call.data, {
    title: '请选择职位',
    content_web: '请填写职位描述',
    job: '请选择经验要求',
    edu: '请选择最低学历',
    salary: '请选择薪资范围',
    salary_other: '请选择一年几薪',
  })
  const shop_category_id = positionById(call.data.shop_category_id)?.id ?? refuse('职位分类不存在')
  const job_type = /^[1-4]$/.test(call.data.job_type ?? '') ? Number(call.data.job_type) : refuse('请选择招聘类型')
  // The address id is passed on its own because call.data.id is the job's here. Only an address of
  // the caller is accepted.
  const address = ownAddress(call, call.data.address).id
  return { title, content_web, job, edu, salary, salary_other, shop_category_id, job_type, address }
}

export const jobs: Service['paths'] = {
  'shop/goods/list'({ data }) {
    const words = (data.keyword ?? '').trim().toLowerCase()
    // category_id may list several ids, and a job in any of them fits. A list that is absent or
    // begins with 0 does not filter. The words are compared after shownJob, whose result carries
    // the company's names; an empty keyword matches everything.
    const found = openJobs()
      .filter(job => !Number(data.is_recommend) || job.is_recommend)
      .filter(job => !Number(data.category_id?.split(',')[0]) || data.category_id!.split(',').includes(String(job.shop_category_id)))
      .map(shownJob)
      .filter(job => `${job.title} ${job.shop_name} ${job.shop_short_name}`.toLowerCase().includes(words))
    return pageOf(found, data)
  },
  'shop/goods/detail'(call) {
    const job = jobById(call.data.id) ?? refuse('职位不存在')
    const visitor = visitorOf(call)
    // An employer can still open a job of their own that is closed to others.
    const isOwn = visitor && companyOf(visitor)?.id === job.company
    return isOpen(job) || isOwn ? shownJob(job) : refuse('该职位已停止招聘')
  },
  'shop/goods/goodlist': forVisitor((member, { data }) => {
    const company = member && companyOf(member)
    // An absent or empty field does not filter, but '0' does, being a non-empty string: is_shelves
    // '0' lists the jobs taken off the shelf.
    const filters = (['is_shelves', 'audit_status'] as const).filter(name => data[name])
    // A guest, or a member without a company, compares against undefined and gets an empty list.
    const own = recruitment().jobs
      .filter(job => job.company === company?.id && filters.every(name => job[name] === Number(data[name])))
    return pageOf(own.map(shownJob), data, 1000)
  }),
  /** The review passes a job at once, also one that had failed it before it was changed. */
  'shop/goods/save'(call) {
    const company = ownCompany(call).id
    const job = { ...readJob(call), audit_status: 1 }
    // An edit keeps id, company, is_shelves and is_recommend, so changing a shelved job does not
    // reopen it. A new job is open at once and comes first.
    if (call.data.id) Object.assign(ownJob(call), job)
    else recruitment().jobs.unshift({ ...job, id: nextId(), company, is_shelves: 1, is_recommend: false })
    return new Reply('保存成功')
  },
  'shop/goods/shelves'(call) {
    const job = ownJob(call)
    if (job.audit_status !== 1) refuse('职位尚未通过审核')
    // Only '1' puts the job up; any other state takes it down.
    job.is_shelves = call.data.state === '1' ? 1 : 0
    return new Reply(job.is_shelves ? '上架成功' : '下架成功')
  },
}
