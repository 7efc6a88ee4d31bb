import { hosts } from '@/config'

/** Where a platform keeps its emoji. */
export interface EmojiSet {
  /** The picture of the button that opens them. */
  button: string
  picture: (emoji: number | string) => string
}

export const emojiCount = 75

export const videoEmoji: EmojiSet = {
  button: `${hosts.images}/static/image/video/expressionicon.png`,
  picture: emoji => `${hosts.images}/static/image/video/arclist/${emoji}.gif`,
}
