import type { Id } from '@/api/service'
import { type Modal, showModal } from '@/platform/feedback'
import { NoReply } from '@/platform/request'

/** What tells a row from the others of its list, by the names that services have for it. */
export type Listed = Partial<Record<'id' | 'tid', Id> & Record<'title' | 'name' | 'content', string>>

/** Which row a question is about: once one is gone, the next stands in its place, and the same would be asked. */
export function about({ name, title = name, content = '' }: Listed, question: string) {
  const named = title || content
  return named ? `“${named.replace(/^(.{30}).+/su, '$1…')}”\n${question}` : question
}

/** Asks the member before something of hers is gone for good. */
export const wantsToDelete = (row: Listed = {}, question: Modal = { title: '提示', text: '确定要删除吗?' }) =>
  showModal({ ...question, text: about(row, question.text) })

/** Tells a guest that something is for members; true if she wants to go to the sign-in. */
export const wantsToSignIn = () =>
  showModal({ title: '提示', text: '该功能需要登录才可使用', confirmText: '去登录', cancelText: '暂不登录' })

/** After a refusal a question stays; else `end` takes it away, also where no reply tells whether it was done. */
export async function unlessRefused<T>(deed: Promise<T>, end: () => unknown) {
  const reply = await deed.catch((failure: unknown) => {
    if (failure instanceof NoReply) end()
    throw failure
  })
  end()
  return reply
}
