import type { Samples } from '../samples'

export const sources = [
  'src/pages/AIvideo',
  'src/api/aivideo',
  'src/features/compute-points',
  'sandbox/services/aivideo',
  'sandbox/pictures/areas/aivideo',
]

const task = { vvid: 'sample' }
const clone = { voice_id: 11, original_audio: '/services/sounds/sample.mp3', clone_audio: '/services/sounds/clone.mp3' }

export default {
  'pages/AIvideo/AItrain': { stored: task },
  'pages/AIvideo/cropping': { stored: task },
  'pages/AIvideo/trialtranscribe': { stored: task },
  'pages/AIvideo/extract_trialtranscribe': { stored: task },
  'pages/AIvideo/clonesound': { stored: { clonevideojson: clone } },
  'pages/AIvideo/extract_clonesound': { stored: { extract_clonevideojson: clone } },
} satisfies Samples
