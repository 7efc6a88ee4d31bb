/** The live service. */
import { editorUpload } from '../data/uploads'
import { service } from '../service'

export default service('live/api.php', {
  'ueditor/index': editorUpload,
})
