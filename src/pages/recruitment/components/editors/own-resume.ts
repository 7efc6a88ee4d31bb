import { type ResumeRecord, userResumeInfo } from '@/api/boss/resume'
import type { Id, ServiceReply } from '@/api/service'
import { useLoading } from '@/composables/record'
import type { Finish } from '@/composables/submit'
import { hideLoading, showLoading, toast } from '@/platform/feedback'
import { onLoad } from '@/platform/screens'
import { stored } from '@/platform/storage'

/** Sends an editor's request behind the loading indicator, and leaves with the service's message. */
export async function sendAndLeave(send: () => Promise<ServiceReply>, finish: Finish) {
  showLoading()
  const { msg } = await send().finally(hideLoading)
  finish(msg)
}

/** The resume that an editor works on. `fill` gets it once it is there. */
export function useOwnResume(fill: (resume: ResumeRecord) => void) {
  const resume = useLoading(async (): Promise<Partial<ResumeRecord>> => {
    const found = stored('token') ? (await userResumeInfo()).data?.[0] : undefined
    if (found) fill(found)
    return found ?? {}
  })
  onLoad(resume.load)

  async function change(send: (resumeId: Id) => Promise<ServiceReply>, finish: Finish) {
    const id = resume.data?.id
    if (id) await sendAndLeave(() => send(id), finish)
    else toast(resume.data ? '请先创建在线简历' : '简历尚未加载', { duration: 3000 })
  }

  return { resume, change }
}
