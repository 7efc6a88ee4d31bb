/** What posting a job and changing one have in common. */
import type { JobTerms, SavedJob } from '@/api/boss'
import type { Fault } from '@/composables/form'
import { commit, state } from '@/store'
import type { PickedAddress } from './work-address'

export const jobScreens = '/pages/recruitment/recruit/user/jobs'
export const postingStages = ['填写基本信息', '选择职位要求']

export const jobTypes: [type: number, name: string][] = [[1, '社招全职'], [2, '应届校园招聘'], [3, '实习生招聘'], [4, '国际劳务']]
export const jobTypeName = (type: unknown) => jobTypes.find(([known]) => known === Number(type))?.[1]

export const blankTerms = (): JobTerms => ({ job: '', edu: '', salary: '', salary_other: '12薪' })

export const termFaults = (terms: JobTerms, address?: PickedAddress): Fault[] => [
  [!terms.job, '请选择经验要求'],
  [!terms.edu, '请选择最低学历'],
  [!terms.salary, '请选择薪资范围'],
  [!terms.salary_other, '请选择一年几薪'],
  [!Number(address?.id), '请填写工作地址'],
]

/** What has been filled in of a job. The store keeps it over a restart, until it is posted. */
export const posting = (): Partial<SavedJob> => state.boss.companyUserResume ?? {}

export const addToPosting = (answers: Partial<SavedJob>) =>
  commit('UPDATE_CONPANY_USERRESUME', { ...posting(), ...answers })
