/** A post while it is being composed, and what the service is sent of it. */
import { computed } from 'vue'
import type { Id } from '@/api/service'
import { videoIssue, type VideoIssueRecord, type Visibility } from '@/api/video'
import { useEditedRecord } from '@/composables/edited-record'
import { isComplete } from '@/composables/form'
import { toast } from '@/platform/feedback'
import { decode, useScreen } from '@/platform/screens'

export interface Media {
  video: string
  /** The picture that came with the video. */
  coverimg: string
  fileimgList: string[]
}

export interface Category {
  classid: Id
  classid_sub: Id
}

export interface Audience {
  permission_indextype: Visibility
  /** One list for both visibilities that name friends; it is kept, unsent, under the others. */
  friendconfirmselectarr: Id[]
}

export type GoodsLink = Pick<VideoIssueRecord, 'goods_id' | 'goods_name' | 'goods_url'>

const blank = () => ({
  media: { video: '', coverimg: '', fileimgList: [] } as Media,
  /** Title and description. */
  inputtext: '',
  textareatext: '',
  videoclassid: undefined as Category | undefined,
  /** The collection. */
  finalsetofcheckid: '' as Id,
})

const mediaFields = ({ video, coverimg, fileimgList }: Media) => video
  ? { dsp_type: '0', video, image: coverimg } as const
  : { dsp_type: '1', image: fileimgList.map(address => `${address},`).join('') } as const

export function usePost(goodsLink: () => GoodsLink | undefined) {
  const { form: post, save: submitrelease } = useEditedRecord({
    blank: { ...blank(), audience: { permission_indextype: 0, friendconfirmselectarr: [] } as Audience },
    async save(post) {
      const { media, inputtext, textareatext, videoclassid, finalsetofcheckid, audience } = post
      if (!isComplete([
        [!inputtext, '请填写标题！'],
        [!media.video && !media.fileimgList.length, '还未上传视频类型！'],
        [!videoclassid, '请选择视频分类！'],
      ], 1500)) return
      await videoIssue({
        ...mediaFields(media),
        ...videoclassid!,
        title: inputtext,
        content: textareatext,
        collection_id: finalsetofcheckid,
        browse_type: audience.permission_indextype,
        ...goodsLink(),
        ...audience.permission_indextype === 1 && { no_browse: audience.friendconfirmselectarr },
        ...audience.permission_indextype === 3 && { browse: audience.friendconfirmselectarr },
      })
      Object.assign(post, blank())
      toast('发布成功')
    },
  })
  const cover = computed(() => post.media.fileimgList[0] ?? post.media.coverimg)

  // The screen that leads here may have uploaded a video already; its cover is empty where the service gave none.
  const { url = '', fpicurl } = useScreen().query
  if (fpicurl !== undefined) post.media = { video: decode(url), coverimg: decode(fpicurl), fileimgList: [] }

  return { post, cover, submitrelease }
}
