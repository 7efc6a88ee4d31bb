/** The role lives on the service; the store keeps a copy of the member's record. */
import { userIdentitysave } from '@/api/boss'
import { useSubmit } from '@/composables/submit'
import { openScreen } from '@/platform/screens'
import { commit } from '@/store'
import { isSignedIn } from '@/store/member'

export const recruitmentSignIn = '/pages/loginAndRegister/login?pagename=boss&tourl=/pages/recruitment/index'

export const homes = { jobSeeker: '/pages/recruitment/jobhunt/index', employer: '/pages/recruitment/recruit/index' }
export const setUps = {
  jobSeeker: '/pages/recruitment/jobhunt/user/resume/createvita',
  employer: '/pages/recruitment/recruit/user/company/createCard',
}

/** Where somebody without a resume begins: nothing can be added to one before. */
export const firstResumeRoute = () => isSignedIn() ? setUps.jobSeeker : recruitmentSignIn

/** The screen that switches to the role which the member doesn't have now. */
export const otherRoleRoute = (current: unknown) => `/pages/recruitment/user/tabidentity?identity=${Number(current) === 2 ? 1 : 2}`

/** Saves the role, and gives where it begins: its home, or its set-up while that is still to do. */
export async function takeRole(identity: number | string) {
  const { data: member } = await userIdentitysave({ identity })
  if (member) commit('UPDATE_USERINFO', member)
  if (Number(member?.is_complete) === 1) return Number(identity) === 1 ? homes.jobSeeker : homes.employer
  return { 1: setUps.jobSeeker, 2: setUps.employer }[Number(identity)] ?? homes.jobSeeker
}

export const useRoleSwitch = () => useSubmit(async (finish, identity: number | string) => {
  const route = await takeRole(identity)
  finish({ step: () => openScreen(route) })
})
