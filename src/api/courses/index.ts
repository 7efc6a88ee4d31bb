/** The design that the college, legal-affairs and finance services share. */
import { uploader } from '@/api/upload'

export * from './calls'
export * from './portal'
export type * from './types'

const usualAction = 'ueditor/index/path_type/plugins_shop&encode=utf-8'

export const uploadsTo = (root: string) => uploader({
  address: `${root}/api.php?s=`,
  action: (accept, url = usualAction) =>
    ({ path: accept === 'uploadvideo' ? usualAction : url, fields: { action: accept } }),
  blankToken: true,
})
