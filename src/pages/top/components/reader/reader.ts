import { computed, reactive, ref } from 'vue'
import type { Flag, Id } from '@/api/service'
import { articleDetail, articleFavor, articleLike, articlemydetail } from '@/api/top'
import { oneAtATime } from '@/composables/one-at-a-time'
import { type Loading, useLoading } from '@/composables/record'
import { Failure } from '@/platform/failures'
import { toast, whileLoading } from '@/platform/feedback'
import { useScreen } from '@/platform/screens'
import { counted } from '@/utils/counts'
import { uniShare } from '../../links'
import { is_login } from '../sign-in-check'

/** The way the finger went. */
export type Way = 'up' | 'down'
export type Reader = ReturnType<typeof useReader>

export const isSet = (flag?: Flag) => Number(flag) === 1

/** The article of the screen's query and its neighbours, one at a time. Whatever is done is done to the one shown. */
export function useReader() {
  const { query } = useScreen()
  const isOwn = isSet(query.is_user)
  let id: Id = query.id ?? ''
  const operate = ref<Way>('up')

  async function getArticleDetail(id: Id) {
    const { data } = await (isOwn ? articlemydetail : articleDetail)({ id })
    if (!data?.data?.id) throw new Failure('加载失败')
    return data
  }

  const detail: Loading<Awaited<ReturnType<typeof getArticleDetail>>> = useLoading(async () => {
    const asked = id
    const data = await getArticleDetail(asked)
    return asked === id ? data : detail.data! // she has turned the page meanwhile
  })
  const info = computed(() => detail.data?.data)

  /** The article in sight stays until the other has come, and for good if it doesn't. */
  const turn = oneAtATime(async (way: Way) => {
    if (!detail.data) return
    const neighbour = detail.data.last_next?.[way === 'down' ? 'next' : 'last']?.id
    if (!neighbour) return toast('没有更多了')
    const data = await whileLoading(getArticleDetail(neighbour), '加载中', false)
    id = neighbour
    operate.value = way
    Object.assign(detail, { data, failure: '' })
  }, { reloads: false })

  const toggle = (call: typeof articleLike, flag: 'user_like' | 'user_favor', count: 'like_count' | 'favor_count') =>
    oneAtATime(async () => {
      const article = info.value
      if (!article || !is_login()) return
      await call({ id: article.id })
      article[flag] = isSet(article[flag]) ? 0 : 1
      article[count] = counted(article[count], article[flag] ? 1 : -1)
    })

  return reactive({
    isOwn,
    detail,
    info,
    operate,
    turn,
    articleLikeEvent: toggle(articleLike, 'user_like', 'like_count'),
    articleFavorEvent: toggle(articleFavor, 'user_favor', 'favor_count'),
    uniShare: () => uniShare(detail.data?.share),
  })
}
