/** Paths and options that several services share. */

/** The path of an action of the service's shop plug-in. */
export const plugin = (control: string, action: string) =>
  `plugins/index&pluginsname=shop&pluginscontrol=${control}&pluginsaction=${action}`

/** For calls that anyone may make, and that tell nothing of the member. */
export const tokenless = { noAuth: true, noToken: false }

/** For calls that anyone may make, and that carry the token where there is one. */
export const tokenOptional = { noAuth: true }

export const editorPath = (folder: string, action: string) => `ueditor/index/path_type/${folder}&action=${action}&encode=utf-8`

/** Where the plug-in's files go. A video, by either of its two words, takes the video action whatever `url` says. */
export const shopUpload = (accept: string, url = editorPath('plugins_shop', 'uploadimage')) =>
  ({ path: ['video', 'uploadvideo'].includes(accept) ? editorPath('plugins_shop', 'uploadvideo') : url })

const shopFolder = 'ueditor/index/path_type/plugins_shop&encode=utf-8'

/** The same folder, for the services that take the action as a field. A video goes there whatever `url` says. */
export const shopUploadByField = (accept: string, url = shopFolder) =>
  ({ path: accept === 'uploadvideo' ? shopFolder : url, fields: { action: accept } })
