/*
 * Loads the member's first resume, hands the editor its part, and remembers the resume's id for
 * later changes. `load` therefore has to finish before `change`, which otherwise sends the member
 * off to create a resume.
 */
import { type ResumeRecord, userResumeInfo } from '@/api/boss/resume'
import type { Id } from '@/api/service'
import type { Finish } from '@/composables/submit'
import { openScreen } from '@/platform/screens'
import { isSignedIn } from '@/store/member'
import { firstResumeRoute } from '../switch-role'

/** Loads what an editor shows of the member's own resume, and changes it there. */
export function useOwnResume<Part extends object>(partOf: (resume: ResumeRecord) => Part | undefined) {
  let resumeId: Id | undefined

  async function load() {
    // A guest causes no request and ends up like a member without a resume.
    const resume = isSignedIn() ? (await userResumeInfo()).data?.[0] : undefined
    resumeId = resume?.id
    return resume ? partOf(resume) : {}
  }

  async function change(send: (resumeId: Id) => Promise<{ msg: string }>, finish: Finish) {
    if (resumeId) finish((await send(resumeId)).msg)
    else finish('请先创建在线简历', 1500, { step: () => openScreen(firstResumeRoute()) })
  }

  return { load, change }
}
