import type { ConsultationMessage } from '@/api/seek'

export interface ChatViewMessage extends Pick<ConsultationMessage, 'id' | 'content' | 'is_like' | 'tips'> {
  /** The member's question, the partner's greeting, or an answer, which is HTML and has tools. */
  kind: 'question' | 'greeting' | 'answer'
  /** In ms since 1970. */
  time?: number
  /** Why a question found no answer; an empty text while it is asked again. */
  failure?: string
}

let written = 0

/** What the member has just written. Its id is none that the service gives. */
export const localMessage = (content: string): ChatViewMessage =>
  ({ id: `local${++written}`, kind: 'question', content, time: Date.now() })
