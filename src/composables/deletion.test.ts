/*
 * Deletes a row from a list that is read from `stored`, and checks the notice and the rows left.
 * `isDone` says whether the service really drops the row and `isSilent` whether its reply is lost,
 * so a deletion that worked unheard can be told from one that failed.
 */
import { expect, test } from 'vitest'
import { nextOf, notice, questions } from '@/platform/feedback'
import { NoReply } from '@/platform/request'
import { onScreen, replyOf, settle } from '../../tests/on-screen'
import { useDeletion } from './deletion'
import { about } from './questions'
import { useRows } from './record'

test.each([
  { title: 'done', isDone: true, tells: '删除成功', left: ['红茶'] },
  { title: 'done without a reply', isDone: true, isSilent: true, tells: '操作成功', left: ['红茶'] },
  { title: 'not done, without a reply', isSilent: true, tells: '请求失败', left: ['绿茶', '红茶'] },
])('a deletion that is $title', async ({ isDone, isSilent, tells, left }) => {
  let stored = [{ id: 1, name: '绿茶' }, { id: 2, name: '红茶' }]
  const { made } = onScreen(() => {
    const list = useRows(async () => replyOf(stored))
    const remove = useDeletion(() => list.data, async ({ id }) => {
      if (isDone) stored = stored.filter(row => row.id !== id)
      if (isSilent) throw new NoReply('请求失败')
    })
    return { list, remove }
  })
  await settle()
  // The promise waits for the answer given below, and its failure is caught because the notice and
  // the rows are what counts.
  const end = made.remove(made.list.data![0]!).catch(() => undefined)
  const question = nextOf(questions.modals)!
  expect(question.text).toBe('“绿茶”\n确定要删除吗?')
  question.answer(true)
  await end
  expect([notice.value?.text, made.list.data?.map(({ name }) => name)]).toEqual([tells, left])
})

test('a long name is cut between two signs, and a row without one is asked about as it is', () => {
  // The emoji takes two UTF-16 units, so a cut by string length would keep 15 of them instead of
  // 30.
  expect(about({ title: '🍵'.repeat(31) }, '确定？')).toBe(`“${'🍵'.repeat(30)}…”\n确定？`)
  expect(about({ title: '', name: '' }, '确定？')).toBe('确定？')
})
