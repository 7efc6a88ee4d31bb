/** A chat's messages: its history page by page, one request at a time, and what comes live. */
import { computed, nextTick, ref, shallowReactive } from 'vue'
import type { Flag, Id } from '@/api/service'
import { reasonOf } from '@/composables/record'
import type { KeptPlace } from '@/platform/kept-place'
import { onReload, onShow, topScreen, useScreen } from '@/platform/screens'
import type { Outbox } from './outbox'
import { type Message, useTranscript } from './transcript'

export interface HistoryPage {
  /** Where the page ends; "max" where nothing older, or newer, remains. */
  start_id?: Id
  end_id?: Id
  is_show_nickname?: Flag | boolean
  /** Oldest first. */
  data_list?: Message[] | null
}

export type Side = 'older' | 'newer'
/** The first page of each visit may lie anywhere, the latest is the end. */
export type Wanted = 'first' | 'latest' | Side

interface Service {
  place: KeptPlace
  sent: Outbox
  ask: (wanted: Wanted, cursors: Pick<HistoryPage, 'start_id' | 'end_id'>) => Promise<HistoryPage>
  /** The message that the first page is asked for. */
  msg_id?: string
}

export function useHistory({ place, sent, ask, msg_id }: Service) {
  const screen = useScreen()
  const transcript = useTranscript(sent)
  const cursors = shallowReactive<Pick<HistoryPage, 'start_id' | 'end_id'>>({})
  const showsNames = ref(false)
  const isLoaded = ref(false)
  /** What is under way. */
  const asked = ref<Wanted>()
  const failures = shallowReactive({ latest: '', older: '', newer: '' })
  let requests = 0
  let underWay: Promise<void> | undefined
  let refreshing: Promise<void> | undefined
  let due: 'first' | 'latest' = 'first'

  const goesOn = (cursor: unknown) => cursor !== undefined && cursor !== 'max' && transcript.pages.value.length > 0
  const hasNewer = () => goesOn(cursors.end_id)
  /** What comes live has its place only after all that lies between. */
  const blocks = computed(() => [...transcript.pages.value, ...hasNewer() ? [] : transcript.live.value])

  /** Takes the place of whatever is under way. */
  const load = (wanted: Wanted) => underWay = request(wanted)

  async function request(wanted: Wanted) {
    const number = ++requests
    const side = wanted === 'first' ? 'latest' : wanted
    asked.value = wanted
    // What comes live from now on may be newer than the page.
    const covered = transcript.liveIds()
    let failure = ''
    const page = await ask(wanted, cursors).catch((reason: unknown) => void (failure = reasonOf(reason)))
    if (number !== requests) return
    failures[side] = failure
    if (page) {
      showsNames.value = Boolean(Number(page.is_show_nickname))
      if (side === 'latest') await takeLatest(wanted === 'first', page, covered)
      else takeMore(side, page)
    }
    if (number === requests) asked.value = undefined
  }

  async function takeLatest(isFirst: boolean, { data_list, start_id, end_id }: HistoryPage, covered: string[]) {
    due = 'latest'
    isLoaded.value = true
    if (isFirst) transcript.dropPages()
    if (transcript.addLatest(data_list ?? [], covered)) return
    Object.assign(cursors, { start_id, end_id })
    await nextTick()
    if (!(isFirst && msg_id && place.show(`item${msg_id}`))) place.follow()
  }

  function takeMore(side: Side, { data_list, start_id, end_id }: HistoryPage) {
    if (side === 'newer') place.hold()
    const isNew = transcript.addPage(data_list ?? [], side === 'older' ? 'above' : 'below')
    if (isNew) Object.assign(cursors, { start_id, end_id })
    // Its end of the list would stay in sight, and ask without end.
    else cursors[side === 'older' ? 'start_id' : 'end_id'] = 'max'
  }

  /**
   * Brings what has been said since, once nothing else is under way; who asks meanwhile shares the answer. Where newer
   * pages remain they will bring it, unless the member `leaves` the old ones for the end. False where it has failed.
   */
  async function refresh(leaves = false) {
    // Covered, perhaps by the sign-in, a chat waits for her return, which brings it anew.
    if (topScreen.value !== screen) return false
    if (leaves && hasNewer()) await load('latest')
    else await (refreshing ??= catchUp())
    return !failures.latest
  }

  async function catchUp() {
    do await underWay
    while (asked.value)
    refreshing = undefined
    if (due === 'first' || !hasNewer()) await load(due)
  }

  onShow(() => {
    due = 'first'
    return load('first')
  })
  onReload({
    load: () => refresh(),
    comesOnShow: true,
    async retry() {
      // The edges ask by themselves.
      failures.older = failures.newer = ''
      if (failures.latest) await refresh()
    },
    get hasFailed() { return Object.values(failures).some(Boolean) },
  })

  return {
    pages: transcript.pages,
    blocks,
    sent,
    showsNames,
    isLoaded,
    asked,
    failures,
    hasOlder: () => goesOn(cursors.start_id),
    hasNewer,
    load,
    refresh,
    /** What the member has just said stands at the end. */
    follow() {
      place.follow()
      return refresh(true)
    },
    /** Who reads further up keeps her place. */
    add: transcript.addLive,
  }
}

export type History = ReturnType<typeof useHistory>
