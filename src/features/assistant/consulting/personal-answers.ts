import { computed, reactive, ref, watch } from 'vue'
import { type PersonalityEntry, seekpersonalityadd, seekpersonalitydel, seekpersonalityList } from '@/api/seek'
import { askToSignIn } from '@/api/service'
import { useKeptWriting } from '@/composables/kept-writing'
import { oneForEach } from '@/composables/one-at-a-time'
import { untilGone } from '@/composables/outcome'
import { type PagedList, usePagedList } from '@/composables/paged-list'
import { wantsToDelete } from '@/composables/questions'
import { useSubmit } from '@/composables/submit'
import { toast } from '@/platform/feedback'
import { onLoad, reloadScreens, scrollToTop, useScreen } from '@/platform/screens'
import { isSignedIn } from '@/store/member'

type Pair = PersonalityEntry & { isModified: boolean }

const blank = (): Pair => ({ id: '', question: '', answer: '', title: '', isModified: false })

export function usePersonalAnswers() {
  const screen = useScreen()
  const changedPair = (id: PersonalityEntry['id']) => list.rows.find(pair => pair.isModified && pair.id === id)
  const list: PagedList<Pair> = usePagedList(page => seekpersonalityList({ page, page_size: 10 }), {
    rows: data => data.data_list?.map((entry): Pair => changedPair(entry.id) ?? { ...entry, isModified: false }),
    ends: 'empty',
    starts: isSignedIn() ? 'now' : 'later',
  })
  onLoad(() => isSignedIn() || askToSignIn('video', '/pages/brain/my'))

  // One blank card waits for a member who has no pairs.
  const unsaved = ref([blank()])
  watch(() => list.rows.length, () => unsaved.value = unsaved.value.filter(pair => pair.isModified), { once: true })
  // What has been saved comes back with the list, also after a save without a reply.
  const isStored = ({ question, answer }: Pair) =>
    list.rows.some(row => row.question === question && row.answer === answer)
  watch(() => list.rows, () => unsaved.value = unsaved.value.filter(pair =>
    pair.isModified ? !isStored(pair) : !pair.question))
  const isUnsaved = (row: Pair) => unsaved.value.some(pair => pair.id === row.id)
  const consultationList = computed(() => [...unsaved.value, ...list.rows.filter(row => !isUnsaved(row))])

  /** What she left without saving comes back on top, changes of stored pairs too. */
  const changes = computed({
    get: () => consultationList.value.filter(pair => pair.isModified),
    set: pairs => unsaved.value = pairs.filter(pair => !isStored(pair)),
  })
  const kept = useKeptWriting({
    form: reactive({ changes }),
    untouched: () => ({ changes: [] }),
    isReady: () => list.page > 0,
  })

  function handleAdd() {
    unsaved.value.unshift(blank())
    scrollToTop(screen)
  }

  const handleDelete = oneForEach(async (pair: Pair) => {
    if (pair.id) {
      const question = { title: '确认删除', text: '确定要删除该条目吗？' }
      if (!await wantsToDelete({ name: pair.question }, question)) return
      await untilGone(seekpersonalitydel({ id: pair.id }), () => list.rows.some(({ id }) => id === pair.id))
    }
    unsaved.value = unsaved.value.filter(other => other !== pair)
    for (const row of list.rows.filter(({ id }) => id === pair.id)) list.remove(row)
  })

  const handleSave = useSubmit(async () => {
    // An earlier save may have arrived without a reply: only the list tells.
    if (list.state === 'failed') await list.next()
    if (list.state === 'failed') return toast(list.failure)
    const changed = changes.value
    if (!changed.length) return toast('没有需要保存的修改')
    if (changed.some(({ question, answer }) => !question?.trim() || !answer?.trim())) return toast('请完整填写问题和答案')
    await seekpersonalityadd(changed)
    kept.forget()
    toast('保存成功', { icon: 'success' })
    for (const pair of changed) pair.isModified = false
    // New pairs get their ids only with the list. It comes as far as it is open, so the member keeps her place.
    await reloadScreens()
  }, { isRepeatable: true })

  return { list, consultationList, handleAdd, handleDelete, handleSave }
}
