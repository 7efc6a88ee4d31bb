import { screens } from '@/platform/screens'
import Portal from './index.vue'

export default screens('pages/home', {
  // The entry screen comes with the app's own code, not after it.
  index: { title: 'Veldra', ownBar: true, barColour: '#fff', quitOnBack: true, component: async () => ({ default: Portal }) },
  backupindex: { title: 'Veldra', ownBar: true, barColour: '#fff' },
  appDownload: { title: '', ownBar: true },
  settle: { title: '商户入驻' },
})
