/*
 * Drives the media field as a form would, with uploads that stay open until the test answers or
 * fails them, so each order of replies, deletions and saves can be played through. `openForm` ties
 * the field to a value and to a save on the same screen; the save has to wait for the field's
 * uploads. The last test does the same for a single avatar without the field.
 */
import { expect, test, vi } from 'vitest'
import { type Component, h, ref } from 'vue'
import type { Uploader } from '@/api/upload'
import { useSubmit } from '@/composables/submit'
import { heldCalls, onScreen, settle } from '../../../tests/on-screen'
import { useSingleUpload } from '@/composables/uploads'
import { notice } from '@/platform/feedback'
import { chooseFiles } from '@/platform/media'
import MediaField from './MediaField.vue'

vi.mock('@/platform/media')

const heldUploads = () => heldCalls<Awaited<ReturnType<Uploader>>, Parameters<Uploader>>()

/**
 * `start` decides the shape of the value: a list for several pictures, one text for a single
 * video.
 */
function openForm(start: string | string[], props: object = { max: 4 }) {
  const value = ref(start)
  // Turning this off removes the field while its screen and the save stay, unlike `close`, which
  // ends the screen.
  const isShown = ref(true)
  const saved: unknown[] = []
  const { call: upload, calls } = heldUploads()
  const { made: save, place, close } = onScreen(
    () => useSubmit(async () => saved.push(value.value)),
    () => isShown.value
      ? h(MediaField as unknown as Component, {
          upload,
          ...props,
          'modelValue': value.value,
          'onUpdate:modelValue': (next: string) => value.value = next,
        })
      : null,
  )
  async function tap(selector: string) {
    place.querySelector<HTMLElement>(selector)!.click()
    await settle()
  }
  function pick(...files: string[]) {
    // The chosen files hold for one call only, so each tap on the add button needs its own `pick`.
    vi.mocked(chooseFiles).mockResolvedValueOnce(files)
    return tap('.add')
  }
  const sent = () => calls.map(({ args }) => args[0].fileUrl)
  return { value, isShown, saved, calls, save, place, close, tap, pick, sent }
}

test('uploads one after another, tells how far, and says when more are picked than fit', async () => {
  const { value, calls, pick, sent, place } = openForm(['old'])
  await pick('blob:a', 'blob:b')
  expect(notice.value).toBeUndefined()
  // One stored and two picked leave room for one of these two: "blob:c" is taken and "blob:d" is
  // dropped.
  await pick('blob:c', 'blob:d')
  expect(notice.value?.text).toBe('最多只能上传4张图片')
  // The second argument of an upload is its progress callback; the two files that wait stay at 0.
  calls[0]!.args[1]!(40)
  await settle()
  expect([...place.querySelectorAll('[role=progressbar]')].map(bar => bar.getAttribute('aria-valuenow'))).toEqual(['40', '0', '0'])
  expect([sent(), value.value, place.querySelector('.add')]).toEqual([['blob:a'], ['old'], null])
  // The next call exists only once the one before is answered, so the replies have to be given in
  // this order.
  for (const [at, url] of ['A', 'B', 'C'].entries()) await calls[at]!.answer(url)
  expect([sent(), value.value]).toEqual([['blob:a', 'blob:b', 'blob:c'], ['old', 'A', 'B', 'C']])
})

test.each([
  ['a stored one', 1, ['A', 'B']],
  ['the one that is uploading', 2, ['old', 'B']],
  ['a waiting one', 3, ['old', 'A']],
])('each reply goes to its own tile when %s is deleted', async (_, place, left) => {
  const { value, calls, pick, tap } = openForm(['old'])
  await pick('blob:a', 'blob:b')
  // The labels count from 1 and include stored pictures: 1 is "old", 2 is "blob:a" and 3 is
  // "blob:b".
  await tap(`[aria-label=删除图片${place}]`)
  await calls[0]!.answer('A')
  // With the waiting file deleted there is no second upload, hence the optional call. When the
  // uploading one is deleted, its reply "A" still arrives and must not land in another tile.
  await calls[1]?.answer('B')
  expect(value.value).toEqual(left)
})

test('a failure in the middle stops the save but not the others, and its second try keeps its place', async () => {
  const { calls, pick, tap, save, saved, sent } = openForm([])
  await pick('blob:a', 'blob:b', 'blob:c')
  // Not awaited, since the save can't end before the uploads that are answered below.
  void save()
  await calls[0]!.answer('A')
  await calls[1]!.fail()
  await calls[2]!.answer('C')
  // "blob:c" was still sent after the failure, yet nothing is saved and the save is free to be
  // tried again.
  expect([saved, save.busy, notice.value?.text]).toEqual([[], false, '有文件上传失败，请重试或删除'])

  await tap('button.dim')
  void save()
  // The second call meets a save that is still waiting: it only brings the notice, and the list is
  // saved once.
  void save()
  await settle()
  expect([sent().at(-1), notice.value?.text]).toEqual(['blob:b', '上传中'])
  // Calls 0 to 2 were the first tries, so 3 is the repeated "blob:b". Its reply goes between "A"
  // and "C", not to the end.
  await calls[3]!.answer('B')
  expect([saved, notice.value]).toEqual([[['A', 'B', 'C']], undefined])
})

test('a record that comes late stands before what is uploading, and an emptied form has no tiles', async () => {
  const { value, calls, pick, place } = openForm([])
  await pick('blob:a')
  // The form's value is replaced from outside while "blob:a" is still on its way, as when a record
  // loads late.
  value.value = ['old']
  await settle()
  await calls[0]!.answer('A')
  expect(value.value).toEqual(['old', 'A'])
  value.value = []
  await settle()
  expect(place.querySelector('img')).toBeNull()
})

test('a single video is one text, and its cover is handed on', async () => {
  const onStored = vi.fn()
  const { value, calls, pick, tap } = openForm('', { kind: 'video', onStored })
  await pick('blob:film')
  await calls[0]!.answer({ url: 'F', fpic: 'cover' })
  expect([calls[0]!.args[0].accept, value.value]).toEqual(['uploadvideo', 'F'])
  // The value keeps the address alone, so the cover reaches the form only through this callback,
  // which gets the whole reply.
  expect(onStored).toHaveBeenCalledExactlyOnceWith({ url: 'F', fpic: 'cover' })
  await tap('[aria-label=删除视频]')
  expect(value.value).toBe('')
})

// The number is both the count of saves expected and the choice of what goes away: 0 closes the
// screen, 1 removes the field only.
test.each([
  ['the screen is left', 0, '文件未传完，没有提交'],
  ['the field is taken away', 1, undefined],
])('a waiting save when %s: %i sent', async (_, count, text) => {
  const { calls, pick, save, saved, close, isShown } = openForm([])
  await pick('blob:a', 'blob:b')
  void save()
  if (count) isShown.value = false
  else close()
  await settle()
  await calls[0]!.answer('A')
  // In both cases "blob:b" is never sent. Leaving the screen drops the save with a notice; without
  // the field the save goes through.
  expect([saved.length, calls.length, save.busy, notice.value?.text]).toEqual([count, 1, false, text])
})

test('an avatar that fails leaves the old one, and the form can be saved', async () => {
  const { call, calls } = heldUploads()
  let url = 'old'
  const saved: string[] = []
  const { made: { avatar, save } } = onScreen(() => ({
    avatar: useSingleUpload(call, file => url = file.url),
    save: useSubmit(async () => saved.push(url)),
  }))
  vi.mocked(chooseFiles).mockResolvedValue(['blob:a'])
  // `choose` resolves while the upload is still held, so the save on the next line starts with it
  // under way.
  await avatar.choose()
  void save()
  await calls[0]!.fail()
  expect([saved, save.busy, notice.value?.text]).toEqual([[], false, '请求失败'])
  // The failed upload no longer holds the save back, and the old address is what it stores.
  await save()
  await avatar.choose()
  void save()
  await calls[1]!.answer('A')
  expect(saved).toEqual(['old', 'A'])
})
