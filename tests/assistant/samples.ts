import type { Samples } from '../samples'

export const sources = [
  'src/pages/brain',
  'src/pages/AIbrain',
  'src/features/assistant',
  'src/api/seek',
  'sandbox/services/seek',
  'sandbox/pictures/areas/seek',
]

export default {
  'pages/brain/HotTopic/ini': 'id=1',
  'pages/AIbrain/hotspotdetails': 'id=1',
  'pages/brain/HotTopic/caogao': { onlyBars: true },
} satisfies Samples
