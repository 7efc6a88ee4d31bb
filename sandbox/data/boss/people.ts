/** What the recruitment knows of a member beyond the shared record. */
import dayjs from 'dayjs'
import { state } from '../../state'
import type { Member } from '../members'
import { masked } from '../record'
import { companyOf } from './records'

const sample = {
  birthday: '1993-06',
  work_time: '2015-07',
  weixin: 'jingyi_tea',
  email: 'jingyi@example.com',
  address: '广州市天河区',
  job_status: 3,
  qualification: '本科',
  hasResume: true,
}

const newProfile = ({ id, avatar, nickname, gender }: Member) => ({
  avatar,
  realname: nickname,
  gender,
  /** Months, as 1995-06. */
  birthday: '',
  work_time: '',
  weixin: '',
  email: '',
  address: '',
  job_status: 1,
  /** The highest degree of the resume. */
  qualification: '',
  hasResume: false,
  /** Ids of the jobs and the resumes that the member keeps, newest first. */
  keptJobs: id === 10001 ? [8, 23, 26] : [],
  keptResumes: id === 10001 ? [2, 3] : [],
  ...id === 10001 && sample,
})

/** Change it in place. */
export const profileOf = (member: Member) =>
  state<Record<number, ReturnType<typeof newProfile>>>('boss-people', () => ({}))[member.id] ??= newProfile(member)

/** Whole years since a month; none where it isn't told. */
const yearsSince = (month: string) => Math.max(dayjs().diff(month, 'year') || 0, 0)

export function userRecord(member: Member) {
  const { avatar, realname, gender, birthday, work_time, weixin, email, address } = profileOf(member)
  const { job_status, qualification, hasResume, keptResumes } = profileOf(member)
  const company = companyOf(member)
  return {
    ...{ avatar, realname, gender, birthday, work_time, weixin, email, address, job_status, qualification },
    id: member.id,
    nickname: member.nickname,
    identity: member.identity,
    is_complete: Number(member.identity === 2 ? Boolean(company) : hasResume),
    gender_text: ['保密', '女', '男'][gender],
    age: birthday && `${yearsSince(birthday)}岁`,
    work: yearsSince(work_time) ? `${yearsSince(work_time)}年经验` : '应届生',
    mobile_security: masked(member.phone),
    email_security: email.replace(/(?<=^.{2}).*(?=@)/, '***'),
    post: company?.contacts_job ?? '',
    favor_count: keptResumes.length,
  }
}
