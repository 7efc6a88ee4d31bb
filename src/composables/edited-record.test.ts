/*
 * Runs `useEditedRecord` on a test screen and compares the form with what reaches `save`. Loads go
 * through `heldCalls`, so each test decides when a load is answered or fails, and can type or save
 * in between. `calls[0]` is the load that starts with the screen; `calls[1]` is a later one, asked
 * for by the test or following a save without a reply.
 */
import { expect, test } from 'vitest'
import { NoReply } from '@/platform/request'
import { useEditedRecord } from './edited-record'
import { heldCalls, onScreen, settle } from '../../tests/on-screen'

const blank = { id: 0, name: '', tags: [] as string[] }

/**
 * `saved` takes a copy of the form at each save, as the form itself is reactive and goes on
 * changing. With `isNew` there is no `load`, so `calls` stays empty.
 */
function openForm(isNew = false) {
  const { call, calls } = heldCalls<object | null>()
  const saved: object[] = []
  const { made } = onScreen(() =>
    useEditedRecord({ blank, load: isNew ? undefined : call, save: async form => saved.push({ ...form }) }))
  return { ...made, calls, saved }
}

test.each(['fails', 'finds nothing'])('saves nothing while the load is on its way or %s', async outcome => {
  const { record, save, calls, saved } = openForm()
  await save()
  await (outcome === 'fails' ? calls[0]!.fail() : calls[0]!.answer(null))
  await save()
  expect([saved, record.hasFailed]).toEqual([[], true])

  // Not awaited, since it can't end before `calls[1]` is answered below.
  void record.load()
  // `tags: null` falls back to the blank list, and `owner` is dropped because `fill` goes by the
  // fields of `blank`.
  await calls[1]!.answer({ id: 7, name: '茶', tags: null, owner: 3 })
  await save()
  expect(saved).toEqual([{ id: 7, name: '茶', tags: [] }])
})

test('neither a late load nor a second one overwrites what was typed or erased', async () => {
  const { form, record, calls } = openForm()
  form.tags.push('新')
  await calls[0]!.answer({ id: 7, name: '茶', tags: ['旧'] })
  expect(form).toEqual({ id: 7, name: '茶', tags: ['新'] })
  // An empty name equals the one in `blank`, but `fill` compares with `untouched`, which has been
  // '茶' since the first load. So '' counts as entered and stays.
  form.name = ''
  void record.load()
  await calls[1]!.answer({ id: 7, name: '茶' })
  expect(form.name).toBe('')
})

test('a new record can be saved at once', async () => {
  const { form, save, saved } = openForm(true)
  form.name = '茶'
  await save()
  expect(saved).toEqual([{ id: 0, name: '茶', tags: [] }])
})

test('after a save without a reply, the record shows what became of it before the next tap', async () => {
  const { call, calls } = heldCalls<object | null>()
  const sent: string[] = []
  const { made: { form, save } } = onScreen(() => useEditedRecord({
    blank: { name: '', status: '' },
    load: call,
    async save({ name }) {
      sent.push(name)
      throw new NoReply('请求失败')
    },
  }))
  await calls[0]!.answer({})
  form.name = '茶'
  // Caught at once, so that the rejection is handled while the test goes on, and the failure can
  // be looked at later.
  const first = save().catch((failure: unknown) => failure)
  await settle()
  // The first save is still waiting for the reload in `calls[1]`, so this tap sends nothing.
  await save()
  expect(sent).toEqual(['茶'])
  await calls[1]!.answer({ name: '茶', status: '审核中' })
  expect(await first).toBeInstanceOf(NoReply)
  expect(form).toEqual({ name: '茶', status: '审核中' })
})

test('a save without a reply takes nothing out of the form, and what was written since is kept', async () => {
  const { call, calls } = heldCalls<object | null>()
  const { made: { form, save }, screen, close } = onScreen(() => useEditedRecord({
    blank: { title: '旧名', works: ['采青'] },
    load: call,
    save: () => Promise.reject(new NoReply('请求失败')),
  }))
  await calls[0]!.answer({ works: ['采青'] })
  form.title = '新名'
  form.works.push('炭焙')
  const saved = save().catch((failure: unknown) => failure)
  await settle()
  form.title = '更新的名'
  // Both fields differ from what the first load left in `untouched`, so neither the title nor the
  // list is overwritten.
  await calls[1]!.answer({ title: '新名', works: ['采青，有人赞过'] })
  await saved
  expect(form).toEqual({ title: '更新的名', works: ['采青', '炭焙'] })
  // Without input `keep` would return before writing anything down.
  screen.hasInput = true
  close()
  expect(JSON.stringify(localStorage)).toContain('更新的名')
})
