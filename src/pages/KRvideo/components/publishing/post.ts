/** A post while it is being composed, and what the service is sent of it. */
import { computed, reactive } from 'vue'
import { type Id, videoIssue, type VideoIssueRecord, type Visibility } from '@/api/video'
import { useSubmit } from '@/composables/submit'
import { toast } from '@/platform/feedback'
import { decode, useScreen } from '@/platform/screens'
import { isComplete } from '@/utils/form'

export interface Media {
  video: string
  /** Outlasts its video: the next one is published with it. */
  videoCover: string
  pictures: string[]
}

export interface Category {
  classid: Id
  classid_sub: Id
}

export interface Audience {
  visibility: Visibility
  /** One list for both visibilities that name friends; it is kept, unsent, under the others. */
  friends: Id[]
}

export type GoodsLink = Pick<VideoIssueRecord, 'goods_id' | 'goods_name' | 'goods_url'>

const blank = () => ({
  media: { video: '', videoCover: '', pictures: [] } as Media,
  title: '',
  content: '',
  category: undefined as Category | undefined,
  collection: '' as Id,
})

const mediaFields = ({ video, videoCover, pictures }: Media) => video
  ? { dsp_type: '0', video, image: videoCover } as const
  : { dsp_type: '1', image: pictures.map(address => `${address},`).join('') } as const

export function usePost(goodsLink: () => GoodsLink | undefined) {
  const post = reactive({ ...blank(), audience: { visibility: 0, friends: [] } as Audience })
  const cover = computed(() => post.media.pictures[0] ?? post.media.videoCover)

  // The screen that leads here may have uploaded a video already.
  const { url = '', fpicurl } = useScreen().query
  if (fpicurl) post.media = { video: decode(url), videoCover: decode(fpicurl), pictures: [] }

  const publish = useSubmit(async () => {
    const { media, title, content, category, collection, audience: { visibility, friends } } = post
    if (!isComplete([
      [!title, '请填写标题！'],
      [!media.video && !media.pictures.length, '还未上传视频类型！'],
      [!category, '请选择视频分类！'],
    ], 1500)) return
    await videoIssue({
      ...mediaFields(media),
      ...category!,
      title,
      content,
      collection_id: collection,
      browse_type: visibility,
      ...goodsLink(),
      ...visibility === 1 && { no_browse: friends },
      ...visibility === 3 && { browse: friends },
    })
    Object.assign(post, blank())
    toast('发布成功')
  })

  return { post, cover, publish }
}
