/** Brand slides, which the alliance and the live service keep alike. */
import type { companyOf } from '../../data/alliance'
import { type Call, need, type Service } from '../../service'
import { deleteRows, rowIn, saveRow } from './records'

/**
 * `slidesOf` decides whose slides a call may touch, and must return the stored array itself:
 * `saveRow` and `deleteRows` change it in place, so changes to a copy would be lost.
 */
export const slidePaths = (slidesOf: (call: Call) => ReturnType<typeof companyOf>['slides']): Service['paths'] => ({
  'shopslider/sliderlist': slidesOf,
  'shopslider/sliderinfo': call => rowIn(slidesOf(call), call.data.id),
  'shopslider/saveslider'(call) {
    const slides = slidesOf(call)
    const isVideo = call.data.type === '2'
    const { name, images_url } =
      need(call.data, { type: '请选择分类', name: '请输入品牌宣传名称', images_url: isVideo ? '请上传视频' : '请上传图片' })
    // A picture stores an empty cover, so turning a video slide into a picture also clears its old
    // cover.
    const cover = isVideo ? need(call.data, { cover: '请上传视频封面' }).cover : ''
    return saveRow(slides, call, { name, images_url, cover, type: isVideo ? 2 : 1 })
  },
  'shopslider/sliderdelete': call => deleteRows(slidesOf(call), call),
})
