/** The short-video service. */
import { editorUpload } from '../data/uploads'
import { service } from '../service'

export default service('video/api.php', {
  'ueditor/index': editorUpload,
})
