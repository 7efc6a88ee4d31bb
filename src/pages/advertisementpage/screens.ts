/*
 * Declares the advert viewer, whose component is imported on demand.
 */
import { screens } from '@/platform/screens'

export default screens('components', {
  advertisementpage: { title: '', ownBar: true, barColour: '#ffffff', component: () => import('./index.vue') },
})
