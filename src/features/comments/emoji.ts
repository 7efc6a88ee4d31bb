import { picture } from '@/config'

/** Where a platform keeps its emoji. */
export interface EmojiSet {
  /** The picture of the button that opens them. */
  button: string
  picture: (emoji: number | string) => string
}

export const emojiCount = 75

export const videoEmoji: EmojiSet = {
  button: picture('video/expressionicon.png'),
  picture: emoji => picture(`video/arclist/${emoji}.gif`),
}
