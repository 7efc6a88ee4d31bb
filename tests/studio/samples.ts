/*
 * Pairs each listed screen's path with the state it needs to open filled: either a query string,
 * or an object under `stored` for screens that read storage. `satisfies` checks every entry
 * against Samples and still keeps the literal keys.
 */
import type { Samples } from '../samples'

const task = { tab_vvid: 'sample' }
/**
 * Shared by the two clonesound screens under different storage keys, so a change here reaches
 * both.
 */
const clone = { voice_id: 11, original_audio: '/services/sounds/sample.mp3', clone_audio: '/services/sounds/clone.mp3' }

export default {
  'pages/AIvideo/AItrain': { stored: task },
  'pages/AIvideo/cropping': { stored: task },
  'pages/AIvideo/trialtranscribe': { stored: task },
  'pages/AIvideo/extract_trialtranscribe': { stored: task },
  'pages/AIvideo/clonesound': { stored: { clonevideojson: clone } },
  'pages/AIvideo/extract_clonesound': { stored: { extract_clonevideojson: clone } },
  'pages/AIvideo/mydigitpeople': 'type=1',
  'pages/AIvideo/recyclebin': 'recycletype=1',
  'pages/AIvideo/shop_digital_person': 'mobile=13800138000',
  'pages/AIvideo/makevideoplay': 'id=21',
  'pages/AIvideo/editgenerateimage': 'listid=31&imgid=1',
  'pages/AIvideo/editgeneratevideo': 'listid=34',
  'pages/AIvideo/inputcopywriting': { stored: { copywritingtext: '今天丨中停顿(0.3s)丨开始' } },
  'pages/AIvideo/submitsuccessPage': 'digit_video_id=21',
  'pages/AIvideo/customizedvideo': 'tab=1',
  'pages/AIvideo/imagegenerate': 'type=intelligentedit&listid=31&imgid=2',
} satisfies Samples
