/** Unfinished articles, kept on the phone under their titles. */
import { onMemberLeft } from '@/features/sign-in/handover'
import { onHide, onUnload } from '@/platform/screens'
import { store, stored, storedKeys } from '@/platform/storage'

export interface TopicForm {
  title: string
  content: string
  imgs: string[]
}

export interface HotTopicDraft extends TopicForm {
  /** Of the last save, in milliseconds. */
  createTime: number
}

type DraftKey = `draft_${string}`

declare module '@/platform/storage' {
  interface StoredValues {
    [key: DraftKey]: Partial<HotTopicDraft>
  }
}

/** Nothing for a key that isn't a draft's: it may come from a link. */
export function loadDraft(key: string): HotTopicDraft | undefined {
  const draft = key.startsWith('draft_') && stored(key as DraftKey)
  if (!draft || typeof draft !== 'object') return
  const { title = '', content = '', imgs, createTime = 0 } = draft
  return { title, content, imgs: Array.isArray(imgs) ? imgs : [], createTime }
}

/** Newest first. */
export const loadDrafts = () => storedKeys('draft_')
  .flatMap(id => [loadDraft(id) ?? []].flat().map(draft => ({ id, ...draft })))
  .sort((one, other) => other.createTime - one.createTime)

/** Saves each minute until the screen is first covered, and whenever it is covered or closed. */
export function keepAsDraft(form: TopicForm) {
  let saved = ''
  let hasAuthorLeft = false
  onMemberLeft(() => hasAuthorLeft = true)

  function saveDraft() {
    const key: DraftKey = `draft_${form.title}`
    const written = JSON.stringify(form)
    // The draft may have been taken further on a screen above this one: an untouched form doesn't undo that.
    if (hasAuthorLeft || !form.title || (written === saved && stored(key))) return
    store(key, { ...form, createTime: Date.now() })
    saved = written
  }

  const saveTimer = setInterval(saveDraft, 60_000)
  function leave() {
    clearInterval(saveTimer)
    saveDraft()
  }
  onHide(leave)
  onUnload(leave)
}
