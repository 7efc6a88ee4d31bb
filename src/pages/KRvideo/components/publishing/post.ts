/** A post while it is being composed, and what the service is sent of it. */
import { computed } from 'vue'
import type { Id } from '@/api/service'
import { type VideoGoods, videoIssue, type Visibility } from '@/api/video'
import { useEditedRecord } from '@/composables/edited-record'
import { isComplete } from '@/composables/form'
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

const blank = () => ({
  media: { video: '', coverimg: '', fileimgList: [] } as Media,
  /** Title and description. */
  inputtext: '',
  textareatext: '',
  videoclassid: undefined as Category | undefined,
  /** The collection. */
  finalsetofcheckid: '' as Id,
})

const goodsFields = ({ id = '', title = '', goods_url = '' }: Partial<VideoGoods> = {}) =>
  ({ goods_id: id, goods_name: title, goods_url })

const mediaFields = ({ video, coverimg, fileimgList }: Media) => video
  ? { dsp_type: '0', video, image: coverimg } as const
  : { dsp_type: '1', image: fileimgList.map(address => `${address},`).join('') } as const

export function usePost(linksGoods: boolean) {
  // The screen that leads here may have uploaded a video already; its cover is empty where the service gave none.
  const { url = '', fpicurl } = useScreen().query
  const handed = fpicurl !== undefined && { media: { video: decode(url), coverimg: decode(fpicurl), fileimgList: [] } }

  const { form: post, save: submitrelease } = useEditedRecord({
    records: '/pages/KRvideo/my/my',
    blank: {
      ...blank(),
      ...handed,
      // These stay for the next post.
      audience: { permission_indextype: 0, friendconfirmselectarr: [] } as Audience,
      goods: undefined as VideoGoods | undefined,
    },
    async save({ media, inputtext, textareatext, videoclassid, finalsetofcheckid, audience, goods }, finish) {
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
        ...linksGoods && goodsFields(goods),
        ...audience.permission_indextype === 1 && { no_browse: audience.friendconfirmselectarr },
        ...audience.permission_indextype === 3 && { browse: audience.friendconfirmselectarr },
      })
      finish('发布成功', 0, { step: () => Object.assign(post, blank()) })
    },
  })
  const cover = computed(() => post.media.fileimgList[0] ?? post.media.coverimg)

  return { post, cover, submitrelease }
}
