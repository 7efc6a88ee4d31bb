/** The jobs and the resumes that a member keeps. One call keeps or drops. */
import { profileOf } from '../../data/boss/people'
import { jobById, openJobs, shownJob } from '../../data/boss/records'
import { memberOf, visitorOf } from '../../data/members'
import { toggle } from '../../data/rows'
import { type Call, pageOf, refuse, Reply, type Service } from '../../service'
import { resumeById, resumeEntry } from './resumes'
import { partnersOf } from './site'

type Kept = 'keptJobs' | 'keptResumes'

const keptBy = (call: Call, kept: Kept) => profileOf(memberOf(call))[kept]

/** A guest keeps nothing, and may still look. */
const isKept = (kept: Kept) => (call: Call) =>
  Number(!!visitorOf(call) && keptBy(call, kept).includes(Number(call.data.id)))

const keepOrDrop = (kept: Kept, canKeep: (id: number) => unknown, refusal: string) => (call: Call) => {
  const ids = keptBy(call, kept)
  const id = Number(call.data.id)
  if (!ids.includes(id) && !canKeep(id)) refuse(refusal)
  return new Reply(toggle(ids, id) ? '收藏成功' : '取消成功')
}

/** A favourite has an id of its own, which opens neither job nor resume. */
const favouriteId = (id: number) => 700_000 + id

export const favourites: Service['paths'] = {
  'usergoodsfavor/isFavor': isKept('keptJobs'),
  'usergoodsfavor/cancel': keepOrDrop('keptJobs', id => openJobs().some(job => job.id === id), '职位不存在或已下架'),
  'usergoodsfavor/index': call => pageOf(keptBy(call, 'keptJobs').flatMap(id => jobById(id) ?? [])
    .map(job => ({ ...shownJob(job), id: favouriteId(job.id), goods_id: job.id })), call.data),

  'shop/resumefavor/isFavor': isKept('keptResumes'),
  'shop/resumefavor/favor': keepOrDrop('keptResumes', resumeById, '简历不存在'),
  'shop/resumefavor/index': call => pageOf(keptBy(call, 'keptResumes').flatMap(id => resumeById(id) ?? [])
    .map(resume => ({ ...resumeEntry(resume), id: favouriteId(resume.id), resume_id: resume.id })), call.data),

  // The app has no way to apply or to arrange an interview, so those counters are left out.
  'user/center': call => ({ is_contact: partnersOf(memberOf(call)).length, favor: keptBy(call, 'keptJobs').length }),
}
