/*
 * Declares the knowledge base screens, all with pull-down; `detailPage` has an empty title here.
 */
import { screens } from '@/platform/screens'

export default screens('pages/knowledgeBase', {
  postFile: { title: '上传', pullDown: true },
  my: { title: '我的知识库', pullDown: true },
  detailPage: { title: '', pullDown: true },
})
