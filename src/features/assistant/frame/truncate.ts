/**
 * Dots come on top of `length`; null gives an empty text.
 */
export const truncateName = (text: string | null | undefined, length: number) =>
  text && text.length > length ? `${text.slice(0, length)}...` : text ?? ''
