/*
 * Declares the screens under pages/AIvideo by the last part of their route, each with a title.
 * Several entries share a component and set it apart by props, which is how the two voice roads
 * and the lists of generated works are served.
 */
import { screens } from '@/platform/screens'

/**
 * Used by trialtranscribe and extract_trialtranscribe. The `road` they pass is a key of `roads` in
 * the voice folder.
 */
const VoiceTrial = () => import('./components/voice/VoiceTrial.vue')
/**
 * Its two routes, clonesound and extract_clonesound, also stand in `roads` as `resultRoute`, so
 * they have to be renamed in both places.
 */
const VoiceResult = () => import('./components/voice/VoiceResult.vue')
/**
 * Serves three lists: `only` is 'img' in one and 'video' in another, while imagevideoalllist
 * passes no props.
 */
const GeneratedWorks = () => import('./components/works/GeneratedWorks.vue')

/**
 * Other modules open these screens by their full path, such as '/pages/AIvideo/inputcopywriting'
 * in `useScript` and '/pages/AIvideo/recharge_detailspage' in `pointRecords`. A key can't be
 * renamed here alone.
 */
export default screens('pages/AIvideo', {
  index: { title: 'AI数字人', ownBar: true },
  AItrain: { title: 'AI训练', ownBar: true },
  toolkit: { title: '工具包', ownBar: true },
  synthesisdigitvideo: { title: '合成数字人视频', ownBar: true },
  inputcopywriting: { title: '输入文案', ownBar: true },
  generateTemplate: { title: '生成视频模板', ownBar: true },
  trialtranscribe: { title: '提交声音', ownBar: true, component: VoiceTrial, props: { road: 'recording' } },
  clonesound: { title: '提交声音', ownBar: true, component: VoiceResult, props: { road: 'recording' } },
  aivideomy: { title: '我的', ownBar: true },
  uploadauthorize: { title: '提交审核', ownBar: true },
  submitsuccessPage: { title: '提交审核', ownBar: true },
  capture_guide: { title: '拍摄指南', ownBar: true },
  extract_trialtranscribe: { title: '提取声音提交声音', ownBar: true, component: VoiceTrial, props: { road: 'extraction' } },
  extract_clonesound: { title: '提取声音提交声音', ownBar: true, component: VoiceResult, props: { road: 'extraction' } },
  dynamics: { title: '动态', ownBar: true },
  rechargepage: { title: '充值', ownBar: true },
  makevideoplay: { title: '视频', ownBar: true },
  editinfo: { title: '编辑', ownBar: true },
  editgenerateimage: { title: '图像生成', ownBar: true },
  transcribeaudio: { title: '录制声音' },
  mysound: { title: '我的声音', pullDown: true },
  mydigitpeople: { title: '我的数字人', pullDown: true },
  recyclebin: { title: '回收站', pullDown: true },
  digitauthorize: { title: '数字人授权' },
  AIvideo: { title: 'AI数字人' },
  customizedvideo: { title: '定制视频' },
  cropping: { title: '裁剪' },
  recharge_detailspage: { title: '算力明细' },
  shop_digital_person: { title: '店铺数字人' },
  imagegenerate: { title: '图像生成' },
  imagegenerationlist: {
    title: '图像生成列表',
    component: GeneratedWorks,
    props: { only: 'img', closingPicture: 'imagegenerationimg.png' },
  },
  reportimage: { title: '举报' },
  videogenerationlist: {
    title: '视频生成列表',
    component: GeneratedWorks,
    props: { only: 'video', closingPicture: 'videogegenerationimg.png' },
  },
  editgeneratevideo: { title: '视频生成', ownBar: true },
  imagevideoalllist: { title: '虚拟数字人', component: GeneratedWorks },
})
