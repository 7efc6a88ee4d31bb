/** A paragraph that starts with "<" is HTML already. */
export type Writing = [category: number, title: string, ...paragraphs: string[]]
