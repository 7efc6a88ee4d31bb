import { computed, reactive, ref, shallowRef, watch, watchEffect } from 'vue'
import type { Id } from '@/api/service'
import { type FeedVideo, videoList, videoMain, videoReadlog } from '@/api/video'
import { usePagedList } from '@/composables/paged-list'
import { useRecord } from '@/composables/record'
import { decode, onShow, useScreen } from '@/platform/screens'
import { forget, stored } from '@/platform/storage'

/** The screen's query, or what was handed over in its place. `tid` names the video to start with. */
type Options = Partial<Record<'cutTagsId' | 'classid' | 'is_year' | 'tid', Id>>

export type Feed = ReturnType<typeof useFeed>

/** Which videos the feed holds, and which of them is in sight. */
export function useFeed() {
  const screen = useScreen()
  const search = decode(screen.query.search ?? '')
  const op = shallowRef<Options>(screen.query)
  const cutTagsId = ref<Id>('1')
  const position = ref(0)
  /** No video is shown before it is known which one comes first. */
  const isStarting = ref(true)

  /** Whether the feed waits for its settings to start anew. */
  let isDue = false
  const main = useRecord(async () => {
    const reply = await videoMain()
    if (isDue) void start(reply.data?.category_module?.[0]?.id)
    return reply
  }, { starts: 'later' })
  const list = usePagedList(page => videoList({ category: cutTagsId.value, page, pagenum: 10, search }), {
    rows: data => data.video_list?.datas,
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

  /** Starts anew: at the video that the options name, where the first page holds it or a page held it so far. */
  async function getVideoList() {
    const asked = op.value
    const place = () => list.rows.findIndex(video => asked.tid && String(video.cover_id) === String(asked.tid))
    const pages = place() < 0 ? 1 : list.page
    isStarting.value = true
    await list.restart()
    while (asked === op.value && place() < 0 && list.page < pages && list.state === 'waiting') await list.next()
    if (asked !== op.value) return
    position.value = Math.max(0, place())
    isStarting.value = false
  }

  function startAt(tid: Id) {
    op.value = { tid }
    return getVideoList()
  }

  function retry() {
    if (main.hasFailed) return main.load()
    return list.rows.length ? list.next() : getVideoList()
  }

  let isFirstShow = true
  onShow(() => {
    const options = stored('dsp_show') ?? stored('tabberData') ?? (isFirstShow ? screen.query : undefined)
    isFirstShow = false
    forget('dsp_show')
    return options && getSelsectData(options)
  })

  watch([position, videos], ([at, { length }]) => {
    if (length && at >= length - 2) void list.next()
  })
  logReading(() => videos.value[position.value])

  const { title } = screen
  watchEffect(() => screen.title = isGreeting.value ? '拜年视频' : title)

  return reactive({
    config: computed(() => main.data ?? {}),
    failure: computed(() => main.failure || (list.state === 'failed' ? list.failure : '')),
    cutTagsId,
    videos,
    position,
    isStarting,
    isGreeting,
    startAt,
    retry,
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
