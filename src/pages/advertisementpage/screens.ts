import { screens } from '@/platform/screens'

export default screens('components', {
  advertisementpage: { title: '', ownBar: true, native: true, barColour: '#ffffff', component: () => import('./index.vue') },
})
