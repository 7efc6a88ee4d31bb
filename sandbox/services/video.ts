/**
 * The short-video service, with the legacy backend's routes and the web pages that belong to it.
 *
 * 13800138000 has works in every state, collections, fans and friends. A newcomer starts with four friends. A post is
 * published at once, and is seen only by those whom its visibility lets in.
 */
import { editorUpload } from '../data/uploads'
import { service } from '../service'
import { legacyService } from './legacy'
import { comments } from './video/comments'
import { feed } from './video/feed'
import { legacyRoutes } from './video/legacy'
import { profiles } from './video/profile'
import { publishing } from './video/publishing'
import { webPages } from './video/web-pages'
import { works } from './video/works'

export default [
  service('video/api.php', { ...feed, ...comments, ...works, ...publishing, ...profiles, 'ueditor/index': editorUpload }),
  legacyService(legacyRoutes),
  ...webPages,
]
