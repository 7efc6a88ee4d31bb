import { screens } from '@/platform/screens'

export default screens('pages/home', {
  index: { title: 'Veldra', ownBar: true, barColour: '#fff', quitOnBack: true },
  backupindex: { title: 'Veldra', ownBar: true, barColour: '#fff' },
  appDownload: { title: '', ownBar: true },
  settle: { title: '商户入驻' },
})
