/** What tells the editors of a resume's four lists apart. */
import * as boss from '@/api/boss/resume'
import type { Id, ServiceReply } from '@/api/service'
import type { Row } from './rows'

/**
 * Ties one section's form to the type of its entries. Since `rows` takes its field names from
 * `keyof Entry`, a row can name only a field that the entry has.
 */
export interface EntryForm<Entry> {
  /** What a new entry has besides, which no row shows. */
  unseen?: Partial<Entry>
  rows: Row<keyof Entry>[]
  /**
   * `resumeId` is the resume that the entry belongs to; the entry's own id, if it has one, travels
   * inside `entry`.
   */
  send(resumeId: Id, entry: Entry): Promise<ServiceReply>
  remove: (resumeId: Id, entryId: Id) => Promise<ServiceReply>
}

/**
 * Keyed by every `ResumeSection`, so a section added to the API type doesn't compile until it has
 * a form here, and each form is checked against its own entry type. The same field name can hold
 * different things: `memo` is the pay of a job, but the description of a project and the school
 * experience of an education entry.
 */
export const entryForms: { [Section in boss.ResumeSection]: EntryForm<boss.ResumeEntries[Section]> } = {
  expect: {
    unseen: { id: 0, resume_id: 0, expect_type: 0, expect_cate_id: 0, expect_city_id: null, expect_industry: null },
    rows: [
      { label: '期望职位:', field: 'expect_cate_name', kind: 'position', missing: '请选择期望职位' },
      { label: '薪资范围:', field: 'expect_salary', kind: 'pay', missing: '请选择薪资范围' },
      { label: '期望地点:', field: 'expect_city', kind: 'city', missing: '请选择期望地点' },
    ],
    // The service takes a list under the section's name, so the single entry is wrapped: for
    // resume 7 it gets `{ id: 7, expect: [entry] }`. The other three sections do the same under
    // their own names.
    send: (id, entry) => boss.userResumeExpectsave({ id, expect: [entry] }),
    // `id` is the resume and `expect_id` the entry. Both are of type `Id`, so the compiler doesn't
    // notice if they are swapped.
    remove: (id, expect_id) => boss.userResumeExpectdel({ id, expect_id }),
  },
  job: {
    unseen: { industry_id: 0, url: '' },
    rows: [
      { label: '公司名称:', field: 'company_name', kind: 'text', missing: '请填写公司名' },
      { label: '所属行业:', field: 'industry_name', kind: 'text' },
      { label: '入职时间:', field: 'start_time', kind: 'period', missing: '请选择入职时间' },
      { label: '离职时间:', field: 'end_time', kind: 'period', missing: '请选择离职时间' },
      { label: '薪资范围:', field: 'memo', kind: 'pay', missing: '请选择薪资范围' },
      { placeholder: '请输入工作内容', field: 'achievement', kind: 'area', missing: '请输入工作内容' },
    ],
    send: (id, entry) => boss.userJobsave({ id, job: [entry] }),
    remove: (id, job_id) => boss.userJobdel({ id, job_id }),
  },
  project: {
    rows: [
      { label: '项目名称:', field: 'project_name', kind: 'text', missing: '请填写项目' },
      { label: '所属角色:', field: 'project_role', kind: 'text', missing: '请填写所属角色' },
      { label: '项目地址:', field: 'url', kind: 'text' },
      { label: '开始时间:', field: 'start_time', kind: 'period', missing: '请选择开始时间' },
      { label: '结束时间:', field: 'end_time', kind: 'period', missing: '请选择结束时间' },
      { placeholder: '请输入项目描述', field: 'memo', kind: 'area', missing: '请填写项目描述' },
      { placeholder: '请输入项目业绩', field: 'project_achievement', kind: 'area' },
    ],
    send: (id, entry) => boss.userProjectsave({ id, project: [entry] }),
    remove: (id, project_id) => boss.userProjecdel({ id, project_id }),
  },
  edu: {
    rows: [
      { label: '学校:', field: 'edu_school', kind: 'text', missing: '请填写学校名称' },
      { label: '学历:', field: 'edu_degree', kind: 'degree', missing: '请选择学历' },
      { label: '专业:', field: 'edu_major', kind: 'text', missing: '请填写专业' },
      { label: '时间段:', field: 'edu_date', kind: 'years', missing: '请选择时间时间段' },
      { label: '论文标题:', field: 'edu_thesis_title', kind: 'text' },
      { placeholder: '请输入论文内容', field: 'edu_thesis_content', kind: 'area' },
      { placeholder: '请输入在校经历', field: 'memo', kind: 'area' },
    ],
    // An education entry keeps its time in the one field `edu_date`, where jobs and projects have
    // `start_time` and `end_time`.
    send: (id, entry) => boss.userEdusave({ id, edu: [entry] }),
    remove: (id, project_id) => boss.userEdudel({ id, project_id }),
  },
}
