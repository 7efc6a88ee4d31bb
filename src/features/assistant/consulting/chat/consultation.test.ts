/*
 * Asks a question while the first load is held back for 2000 ms, and lets an uncertain clearing
 * come in between. The load noted its doubt before the clearing, so it must leave the live
 * messages alone although it ends without rows.
 */
import { expect, test, vi } from 'vitest'
import { emit } from '@/platform/events'
import { onScreen, replyOf, settle } from '../../../../../tests/on-screen'
import { useConsultation } from './consultation'

/**
 * Looked for in the chat at the end.
 */
const answer = { id: 7, content: '六到八周' }
vi.mock('@/api/seek', () => ({
  seekquestionmain: async () => replyOf({ to_user_info: { user_id: 10002 } }),
  seekquestion: async () => replyOf(answer),
  seekquestionlist: async () => replyOf({ data_list: [{ case_id: 3, touser_id: 10002 }] }),
  seekquestiondetail: async () => replyOf({ data_list: [] }),
}))

test('a clearing without a reply empties no chat whose first load is still under way', async () => {
  vi.useFakeTimers()
  const partner = { touser_id: '10002', scene: '1' }
  const opening = { partner, delay: 2000 } as Parameters<typeof useConsultation>[0]
  const { made: chat } = onScreen(() => useConsultation(opening))
  await settle()
  await chat.ask('产线改造要多久？')
  emit('consultationCleared', partner)
  await vi.advanceTimersByTimeAsync(2000)
  expect(JSON.stringify(chat)).toContain(answer.content)
})
