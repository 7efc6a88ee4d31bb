import { computed, reactive, ref, shallowRef, watch, watchEffect } from 'vue'
import type { Id } from '@/api/service'
import { type FeedVideo, videoList, videoMain, videoReadlog } from '@/api/video'
import { usePagedList } from '@/composables/paged-list'
import { useRecord } from '@/composables/record'
import { latestDeletion } from '@/features/short-video/own-video'
import { toast } from '@/platform/feedback'
import { decode, onShow, useScreen } from '@/platform/screens'
import { forget, stored } from '@/platform/storage'
import { latestFollow } from '../../components/follow'

/** The screen's query, or what was handed over in its place. `tid` names the video to start with. */
type Options = Partial<Record<'cutTagsId' | 'classid' | 'is_year' | 'tid', Id>> & {
  /** The video was in sight already: nothing is said where the feed has it no more. */
  isKnown?: boolean
}

/** How far the feed looks for the video that it shall start with. */
const pagesSearched = 10

/** Which videos the feed holds, and which of them is in sight. */
export function useFeed() {
  const screen = useScreen()
  const search = ref(decode(screen.query.search))
  const op = shallowRef<Options>(screen.query)
  const cutTagsId = ref<Id>('1')
  const position = ref(0)
  /** No video is shown before it is known which one comes first. */
  const isStarting = ref(true)

  /** Whether the feed waits for its settings to start anew. */
  let isDue = false
  /** Whom the videos were loaded for: they tell what she follows and likes. */
  let viewer = ''
  const main = useRecord(async () => {
    const reply = await videoMain()
    if (isDue) void start(reply.data?.category_module?.[0]?.id)
    else if (viewer !== (stored('token') ?? '')) void keepPlace()
    return reply
  }, { starts: 'later' })
  const list = usePagedList(page => videoList({ category: cutTagsId.value, page, pagenum: 10, search: search.value }), {
    rows: data => data.video_list?.datas,
    id: video => video.cover_id,
    ends: (data, { page }) => !(Number(data.video_list?.pagenum) > page),
    starts: 'later',
    reloads: false,
  })
  const videos = computed(() => isStarting.value ? [] : list.rows)
  const isGreeting = computed(() => Number(op.value.is_year) === 1)

  function getSelsectData(options: Options) {
    op.value = { ...options }
    isDue = true
    return main.load()
  }

  function start(usualCategory = cutTagsId.value) {
    isDue = false
    cutTagsId.value = op.value.cutTagsId || op.value.classid || usualCategory
    return getVideoList()
  }

  function getVideoList() {
    isStarting.value = true
    viewer = stored('token') ?? ''
    return list.restart()
  }

  /** The feed pages on to the video that the options name. Where it doesn't come, the first one starts. */
  watch(() => list.rows, rows => {
    if (!isStarting.value || !list.page) return
    const { tid, isKnown } = op.value
    const place = rows.findIndex(({ cover_id }) => String(cover_id) === String(tid))
    if (tid && place < 0) {
      if (list.state === 'waiting' && list.page < pagesSearched) return void list.next()
      if (!isKnown && leaveForUsual()) return
      if (!isKnown) toast('没有找到该视频')
    }
    position.value = Math.max(0, place)
    isStarting.value = false
  })

  /** What a search or a category lacks may be in the usual feed. Tells whether that is another one. */
  function leaveForUsual() {
    const usual = main.data?.category_module?.[0]?.id ?? cutTagsId.value
    if (!search.value && String(usual) === String(cutTagsId.value)) return false
    search.value = ''
    cutTagsId.value = usual
    void getVideoList()
    return true
  }

  function startAt(tid: Id) {
    op.value = { tid }
    return getVideoList()
  }

  /** The same feed for another viewer, with the video that is in sight. */
  function keepPlace() {
    op.value = { ...op.value, tid: videos.value[position.value]?.cover_id ?? op.value.tid, isKnown: true }
    return getVideoList()
  }

  let isFirstShow = true
  onShow(() => {
    const options = stored('dsp_show') ?? (isFirstShow ? screen.query : undefined)
    isFirstShow = false
    forget('dsp_show')
    return options && getSelsectData(options)
  })

  watch(latestFollow, follow => {
    for (const video of list.rows) if (String(video.cover_userid) === follow?.member) video.isgz = follow.state
  })

  watch(latestDeletion, id => {
    const at = list.rows.findIndex(({ cover_id }) => String(cover_id) === String(id))
    if (at < 0) return
    list.remove(list.rows[at]!)
    // The one in sight stays there. In its own place comes the next, or else the one before.
    if (at < position.value || (at && position.value === list.rows.length)) position.value--
  })

  watch([position, videos, () => videos.value.length], ([at, , length]) => {
    if (length && at >= length - 2) void list.next()
  })
  logReading(() => videos.value[position.value])

  const { title } = screen
  watchEffect(() => screen.title = isGreeting.value ? '拜年视频' : title)

  return reactive({
    main,
    config: computed(() => main.data ?? {}),
    failure: computed(() => main.failure || (list.state === 'failed' ? list.failure : '')),
    cutTagsId,
    /** The category that the header marks: what was searched for belongs to none. */
    marked: computed(() => search.value ? '' : cutTagsId.value),
    videos,
    position,
    isStarting,
    isGreeting,
    startAt,
  })
}

/** A video counts as seen when the member has not swiped on for five seconds, also if she has closed the feed. */
function logReading(current: () => FeedVideo | undefined) {
  let countdown: ReturnType<typeof setTimeout> | undefined
  watch(current, video => {
    clearTimeout(countdown)
    if (video) countdown = setTimeout(() => videoReadlog({ vid: video.cover_id }).catch(() => undefined), 5000)
  })
}
