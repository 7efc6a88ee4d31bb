/** A conversation's messages: its history page by page, one request at a time, and what comes live. */
import { nextTick, ref, shallowReactive } from 'vue'
import { bizgroupchatlist, type ChatHistoryPage, type ChatMessage, peerOf } from '@/api/bizgroup'
import { reasonOf } from '@/composables/record'
import type { KeptPlace } from '@/platform/kept-place'
import { onReload, onShow, type Query } from '@/platform/screens'
import { useTranscript } from './transcript'

/** "missed" is the latest page, for what was said while the socket was down. */
type Wanted = 'first' | 'older' | 'newer' | 'missed'

export function useHistory(query: Query, place: KeptPlace) {
  const transcript = useTranscript()
  const cursors = shallowReactive<Partial<Pick<ChatHistoryPage, 'start_id' | 'end_id'>>>({})
  const showsNames = ref(false)
  /** The request that is under way, or has failed. */
  const asked = ref<{ wanted: Wanted, failure: string }>()
  const pagesTaken = ref(0)
  let underWay: Promise<void> | undefined

  const goesOn = (cursor: unknown) => cursor !== undefined && cursor !== 'max' && transcript.blocks.value.length > 0

  function fieldsOf(wanted: Wanted) {
    if (wanted === 'first') return { msg_id: query.msg_id }
    if (wanted === 'missed') return {}
    return { start_id: cursors.start_id, end_id: cursors.end_id, page_type: wanted === 'older' ? 2 as const : 1 as const }
  }

  async function ask(wanted: Wanted) {
    asked.value = { wanted, failure: '' }
    const request = asked.value
    // What comes live from now on may be newer than the page.
    const covered = transcript.liveIds()
    const reply = await bizgroupchatlist({ ...peerOf(query), ...fieldsOf(wanted) })
      .catch((failure: unknown) => void (request.failure = reasonOf(failure)))
    if (!reply || asked.value !== request) return
    asked.value = undefined
    await take(wanted, reply.data ?? {}, covered)
    pagesTaken.value++
  }

  async function take(wanted: Wanted, page: Partial<ChatHistoryPage>, covered: Set<string>) {
    const messages = page.data_list ?? []
    const joinsOn = wanted === 'missed' && transcript.meets(messages)
    const replaces = wanted === 'first' || wanted === 'missed' && !joinsOn
    if (replaces) transcript.dropPages()
    if (replaces || joinsOn) transcript.dropLive(covered)
    if (wanted === 'newer' && !transcript.liveIds().size) place.hold()
    const isNew = transcript.addPage(messages, wanted === 'older' ? 'above' : 'below')
    // Its end of the list would stay in sight, and ask without end.
    if (!isNew && wanted === 'older') cursors.start_id = 'max'
    else if (!isNew && wanted === 'newer') cursors.end_id = 'max'
    else if (!joinsOn) Object.assign(cursors, { start_id: page.start_id, end_id: page.end_id })
    showsNames.value = Boolean(Number(page.is_show_nickname))
    if (!replaces) return
    await nextTick()
    if (!(wanted === 'first' && query.msg_id && place.show(`item${query.msg_id}`))) place.follow()
  }

  /** The first page takes the place of whatever is under way; every other waits for its turn to come again. */
  function load(wanted: Wanted) {
    if (wanted === 'first' || !asked.value || asked.value.failure) underWay = ask(wanted)
  }

  async function catchUp() {
    await underWay
    if (!goesOn(cursors.end_id)) load('missed')
  }

  onShow(() => load('first'))
  onReload({
    load: catchUp,
    comesOnShow: true,
    retry: async () => load(asked.value!.wanted),
    get hasFailed() { return !!asked.value?.failure },
  })

  return {
    blocks: transcript.blocks,
    showsNames,
    asked,
    pagesTaken,
    hasOlder: () => goesOn(cursors.start_id),
    hasNewer: () => goesOn(cursors.end_id),
    load,
    catchUp,
    async add(message: ChatMessage) {
      if (!transcript.addLive(message)) return
      await nextTick()
      place.follow()
    },
  }
}

export type History = ReturnType<typeof useHistory>
