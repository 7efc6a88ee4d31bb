import type { Samples } from '../samples'

export const sources = ['src/components/', 'src/composables/', 'src/pages/gallery/']

export default {} satisfies Samples
