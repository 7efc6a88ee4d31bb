/*
 * Declares the video section's screens with their titles and bar options. The keys are paths below
 * `pages/KRvideo`, and other code opens them as full routes, such as
 * `/pages/KRvideo/my/myCollection`, so a renamed key needs its callers changed too.
 */
import { screens } from '@/platform/screens'

export default screens('pages/KRvideo', {
  'my/my': { title: '我的', ownBar: true },
  'videoHome/videoHome': { title: '视频', ownBar: true },
  'videoHome/settleguide': { title: '入驻指南', ownBar: true },
  'videoHome/videosearch': { title: '', ownBar: true },
  'components_android/myvideo': { title: '查看视频', ownBar: true },
  'my/frienddetails': { title: '', ownBar: true },
  'videoHome/newYearVideoTemplate': { title: '拜年视频模板', pullDown: true },
  'my/customerService': { title: '' },
  'my/myCollection': { title: '我的合集' },
  'my/collectionDetail': { title: '合集详情' },
  'my/createCollection': { title: '创建合集' },
  'my/createCo': { title: '创建集合' },
  'my/statisticalData': { title: '数据统计', pullDown: true },
  'my/detailedInformation': { title: '' },
  'my/supply': { title: '商城' },
  'my/detail': { title: '店铺详情' },
  'my/setup': { title: '个人信息' },
  'postVideos': { title: '发布视频' },
  'components_android/uploadfile': { title: '发布视频' },
  'components_android/new_uploadfile': {
    title: '发布视频',
    // This route takes its component from another folder than its key suggests. The import runs
    // only when the function is called.
    component: () => import('./components/publishing/PublishForm.vue'),
  },
  'my/reportPage': { title: '举报' },
})
