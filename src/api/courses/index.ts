/** The design that the college, legal-affairs and finance services share. */
import { shopUploadByField } from '@/api/paths'
import { uploader } from '@/api/upload'

export * from './calls'
export * from './portal'
export type * from './types'

export const uploadsTo = (root: string) => uploader({
  address: `${root}/api.php?s=`,
  action: shopUploadByField,
  blankToken: true,
})
