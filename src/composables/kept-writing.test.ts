/*
 * Follows what is typed in a form through closing, reopening and reloading its screen, by way of
 * `useEditedRecord`, which passes its form to `useKeptWriting`. `write` leaves something unsent in
 * storage, `open` then shows the form again, and `question` gives the modal that offers the
 * writing, if there is one. `service` stands for the other side: what it has stored and whether a
 * save gets a reply. Timers are fake, so the 300 ms before a change is written down pass only when
 * a test advances them.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { emit } from '@/platform/events'
import { questions } from '@/platform/feedback'
import { NoReply } from '@/platform/request'
import { store, storedKeys } from '@/platform/storage'
import { useEditedRecord } from './edited-record'
import { heldCalls, onScreen, settle } from '../../tests/on-screen'

/**
 * `idcard_number` matches `secrets` at both levels. `picture` doesn't, and is emptied only when
 * its value begins with `blob:`.
 */
const blank = { title: '', text: '', idcard_number: '', own: { name: '', idcard_number: '' }, picture: '' }
/**
 * 120 signs, well over the 20 from which even a single field is asked about.
 */
const long = '茶'.repeat(120)

beforeEach(() => {
  vi.useFakeTimers()
  localStorage.clear()
  store('token', 'hers')
})

type Form = typeof blank
/**
 * Shared by all tests and read by `open`: without `stored` the form is that of a new record and
 * has no `load`.
 */
const service = { stored: undefined as Partial<Form> | undefined, fails: false }
beforeEach(() => Object.assign(service, { stored: undefined, fails: false }))

async function open({ isRestored = false } = {}) {
  const { made, screen, close } = onScreen(() => useEditedRecord<Form>({
    blank,
    load: service.stored && (async () => service.stored),
    // `finish` is what reaches `forget` in `useKeptWriting`. A save without a reply throws before
    // it, so the writing stays.
    async save(_, finish) {
      if (service.fails) throw new NoReply('请求失败')
      finish({ step: () => undefined })
    },
  }), undefined, { isRestored })
  await settle()
  return { ...made, screen, close }
}
const question = () => questions.modals[0]

/**
 * The order matters: `settle` lets the watcher start its timer, and `close` then writes at once
 * what the timer still holds back. Without a pending timer closing writes nothing.
 */
async function write(writing: Partial<Form>) {
  const { form, screen, close } = await open()
  Object.assign(form, writing)
  screen.hasInput = true
  await settle()
  close()
}

test('what was entered and not saved is offered once, and comes back without its secrets', async () => {
  await write({ text: long, idcard_number: '110', own: { name: '林', idcard_number: '110' }, picture: 'blob:a' })
  expect(JSON.stringify(localStorage)).not.toContain('110')
  const { form } = await open()
  expect(question()?.text).toBe('上次填写的内容还没有提交')
  question()!.answer(true)
  await settle()
  expect(form).toEqual({ ...blank, text: long, own: { name: '林', idcard_number: '' } })
})

test('who begins anew is asked no more', async () => {
  await write({ text: long })
  const { form, close } = await open()
  question()!.answer(false)
  await settle()
  expect(form).toEqual(blank)
  close()
  await open()
  expect(question()).toBeUndefined()
})

test('what she chose comes back, though the screen has suggested something else behind the question', async () => {
  await write({ title: '茶', text: long })
  const { form } = await open()
  // The kept `was` is compared with `untouched`, not with the form, so this suggestion doesn't
  // make the writing outdated. Without a reload the kept value then replaces whatever the form
  // holds.
  form.title = '咖啡'
  question()!.answer(true)
  await settle()
  expect(form.title).toBe('茶')
})

test('after a reload it is simply there, however little', async () => {
  await write({ title: '茶' })
  const { form, close } = await open()
  // One sign in one field is too little to ask about, and is forgotten right here. That is why the
  // reload below finds nothing.
  expect([question(), form.title]).toEqual([undefined, ''])
  close()
  expect((await open({ isRestored: true })).form.title).toBe('')
  await write({ title: '茶' })
  // A restored screen takes the writing back before its length is looked at.
  expect((await open({ isRestored: true })).form.title).toBe('茶')
})

test('what was taken out of a record stays out', async () => {
  service.stored = { own: { name: '林', idcard_number: '110' } }
  await write({ text: long, own: { idcard_number: '110' } as Form['own'] })
  const { form } = await open()
  question()!.answer(true)
  await settle()
  // The missing name was kept as a change from '林' to undefined, and `toEqual` passes over
  // undefined fields. The number was the same before and after, so it isn't among the changes and
  // stays as loaded.
  expect(form.own).toEqual({ idcard_number: '110' })
})

test('a corrected secret comes up empty, not as the stored one, and its picture with it', async () => {
  service.stored = { idcard_number: '110', own: { name: '林', idcard_number: '110', idcard_front: 'old.png' } as Form['own'] }
  const own = { name: '林', idcard_number: '220', idcard_front: 'new.png' }
  await write({ text: long, idcard_number: '220', own })
  expect(JSON.stringify(localStorage)).not.toMatch(/220|new.png/)
  const { form } = await open()
  question()!.answer(true)
  await settle()
  // `changesOf` compares the real values, 110 and 220, before `writable` empties both. The change
  // is thus kept as '' to '', and putting it back clears the number that was loaded.
  expect(form).toEqual({ ...blank, text: long, own: { name: '林', idcard_number: '', idcard_front: '' } })
})

// The first text has 17 signs, marks included, and the second 22; fewer than 20 in at most two
// fields are dropped without a question.
test.each([
  ['明前采的春茶，只在早晨开门的时候卖', false],
  ['明前采的春茶，只在早晨开门的时候卖，先到先得', true],
])('"%s" is asked about: %s', async (text, isAsked) => {
  await write({ text })
  await open()
  expect(!!question()).toBe(isAsked)
})

test('a form that lay beneath while another record was sent from there leaves nothing as it closes', async () => {
  service.fails = true
  const first = await open()
  first.form.text = long
  first.screen.hasInput = true
  // The timer runs out here and the text is written down, so the first form has nothing pending
  // when it closes at the end. Otherwise it would put its text back after the second was sent.
  await vi.advanceTimersByTimeAsync(300)
  await first.save().catch(() => undefined)
  service.fails = false

  const second = await open()
  question()!.answer(false)
  await settle()
  second.form.title = '乙'
  await second.save()
  second.close()
  first.close()
  expect(storedKeys('written_')).toEqual([])
})

test('a refusal that comes while the form is open again reads as one', async () => {
  const { call, calls } = heldCalls<void>()
  const openHeld = async () => {
    const opened = onScreen(() => useEditedRecord({ blank, save: call }))
    await settle()
    return opened
  }
  const { made: { form, save }, screen, close } = await openHeld()
  form.text = long
  screen.hasInput = true
  await vi.advanceTimersByTimeAsync(300)
  const saved = save().catch(() => undefined)
  await settle()
  close()
  await openHeld()
  // `offer` is still waiting for `mayHaveArrived`, as the save of the closed form has no outcome
  // yet.
  expect(question()).toBeUndefined()
  await calls[0]!.fail()
  await saved
  expect(question()?.text).toBe('上次填写的内容还没有提交')
})

test('what a member wrote is not offered to a guest, whose own takes nothing of it', async () => {
  await write({ text: long })
  store('token', null)
  // These 40 signs go under `begun_`, so the member's text under `written_` isn't replaced.
  await write({ text: '客人写的'.repeat(10) })
  expect(question()).toBeUndefined()
  store('token', 'hers')
  const { form } = await open()
  question()!.answer(true)
  await settle()
  expect(form.text).toBe(long)
})

test('nothing is kept of a form that was saved, and nothing offered over a record that has changed', async () => {
  const { form, screen, save, close } = await open()
  form.text = long
  screen.hasInput = true
  // A new record keeps its `untouched` after a save, so the form still differs from it. Nothing is
  // written on closing only because `forgetSent` has cleared the timer.
  await save()
  close()
  expect(storedKeys('written_')).toEqual([])

  service.stored = { text: 'before' }
  await write({ text: long })
  // The change was kept with 'before' as its `was`. The record now loaded holds something else, so
  // the writing is forgotten rather than offered.
  service.stored = { text: 'changed elsewhere' }
  expect([(await open()).form.text, question(), storedKeys('written_')]).toEqual(['changed elsewhere', undefined, []])
})

test('who left before it was clear that a save has no reply is offered even a word', async () => {
  service.fails = true
  const { form, screen, save, close } = await open()
  form.title = '茶'
  screen.hasInput = true
  await settle()
  const saved = save().catch(() => undefined)
  await settle()
  close()
  await saved
  await open()
  // '茶' alone would be too little to ask about, but a save that may have arrived is asked about at
  // any length.
  expect(question()?.text).toBe('上次提交的内容可能已经成功')
})

test('where the screen asks a question of its own, only a reload or a lost reply brings the writing back', async () => {
  const openDraft = async (isRestored = false) => {
    const useForm = () => useEditedRecord({ blank, endsWithScreen: true, save: () => Promise.reject(new NoReply('请求失败')) })
    const opened = onScreen(useForm, undefined, { isRestored })
    await settle()
    return opened
  }
  const { made, screen, close } = await openDraft()
  made.form.text = long
  screen.hasInput = true
  await vi.advanceTimersByTimeAsync(300)
  // Closing this screen forgets its writing, while a reload never closes it. The copy is put back
  // afterwards to stand for a reload.
  const kept = { ...localStorage }
  close()
  expect(storedKeys('written_')).toEqual([])
  Object.assign(localStorage, kept)
  const reloaded = await openDraft(true)
  expect(reloaded.made.form.text).toBe(long)
  // A lost reply leaves the screen in doubt, so `isOver` is false and closing no longer forgets
  // the writing.
  await reloaded.made.save().catch(() => undefined)
  reloaded.close()
  await openDraft()
  expect(question()?.text).toBe('上次提交的内容可能已经成功')
})

test('a word typed just before another tab signs the member out is not kept for the next one', async () => {
  const { form, screen } = await open()
  form.text = long
  screen.hasInput = true
  await settle()
  // Stops the timer. `place` is worked out only when `keep` runs, so a late one would write under
  // whoever is signed in by then.
  emit('memberLeft')
  await vi.advanceTimersByTimeAsync(300)
  expect(storedKeys('written_')).toEqual([])
})

test.each([
  ['goes on with it', true, '上一次可能已经成功，仍要再次提交吗？'],
  ['begins another', false, undefined],
])('who opens the form of a new record that had no reply and %s reads %s', async (_, goesOn, text) => {
  service.fails = true
  const first = await open()
  first.form.title = '甲'
  first.screen.hasInput = true
  await first.save().catch(() => undefined)
  first.close()
  // The doubt about the first save has to outlast a reload too, not just a step back.
  const reloaded = await open({ isRestored: true })
  reloaded.close()

  const { form, save } = await open()
  expect(question()?.text).toBe('上次提交的内容可能已经成功')
  question()!.answer(goesOn)
  await settle()
  // The doubt holds for the changed text as well: who goes on is asked again before sending, while
  // beginning anew has ended it.
  form.title += '乙'
  void save().catch(() => undefined)
  await settle()
  expect(question()?.text).toBe(text)
})
