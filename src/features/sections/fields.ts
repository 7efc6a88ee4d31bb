import type { Entry } from '@/composables/form'

/** An edited value of a record. All are texts: a picture its address, a list of them JSON, formatted text HTML. */
export interface EditedField<Field extends string = string> extends Entry<Field> {
  type: 'text' | 'image' | 'imageAll' | 'editor'
  label?: string
  placeholder?: string
  /** Marks the label with a star. */
  required?: boolean
  /** How many pictures an "imageAll" takes. */
  max?: number
  /** An "image" gives up its picture as soon as another is picked, not once that has arrived. */
  dropsOld?: boolean
  /** The field of the loaded record whose picture is shown until the member removes it. */
  preview?: Field
}

export type SectionValues = Record<string, string>
