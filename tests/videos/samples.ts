import type { Samples } from '../samples'

/** The legacy backend's GETs name the member by this stored key, which only its own sign-in leaves. */
const legacyMember = { openid: 'o-13800138000' }

export default {
  'pages/KRvideo/components_android/myvideo': { stored: { seemyvideo: { cover_id: 102, cover_url: '', is_top: 1 } } },
  'pages/KRvideo/my/frienddetails': 'uid=10002',
  'pages/KRvideo/my/detailedInformation': 'uid=10001',
  'pages/KRvideo/my/statisticalData': { query: 'uid=10001', stored: legacyMember },
  'pages/KRvideo/my/collectionDetail': 'id=1&title=一片叶子的旅程',
  'pages/KRvideo/my/createCo': { query: 'id=1', stored: legacyMember },
  'pages/KRvideo/my/reportPage': 'video_id=101&touser_id=10002',
  'pages/KRvideo/my/detail': 'id=101',
  'pages/KRvideo/my/supply': 'id=10001',
} satisfies Samples
