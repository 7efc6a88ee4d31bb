/** One value of a section. All are texts: pictures as their address, a list of them as JSON, formatted text as HTML. */
export interface EditedField {
  /** The value's key in the record. */
  field: string
  type: 'text' | 'image' | 'imageAll' | 'editor'
  label?: string
  placeholder?: string
  /** Marks the label with a star. */
  required?: boolean
  /** What the member reads when it is left empty. Without it the field may be empty. */
  whenEmpty?: string
  /** How many pictures an "imageAll" takes. */
  max?: number
  /** An "image" gives up its picture as soon as another is picked, not once that has arrived. */
  dropsOld?: boolean
}

export type SectionValues = Record<string, string>
