export interface Feedback {
  content: string
  /** Three places; an empty one holds the empty text. */
  pictures: string[]
}

export const blankFeedback: Feedback = { content: '', pictures: ['', '', ''] }

/** As the services take it: each picture keeps its place between the commas, and without any there is no `img`. */
export const feedbackFields = ({ content, pictures }: Feedback) =>
  ({ content, img: pictures.some(Boolean) ? pictures.join(',') : undefined })
