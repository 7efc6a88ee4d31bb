import type { Entry } from '@/composables/form'

/** An edited value of a record. All are texts: a picture its address, a list of them JSON, formatted text HTML. */
export interface EditedField<Field extends string = string> extends Entry<Field> {
  /** A tap on an "image" replaces it; a "tile" is taken out before there can be another. */
  type: 'text' | 'image' | 'tile' | 'imageAll' | 'editor'
  readonly?: boolean
  /** How many pictures an "imageAll" takes. */
  max?: number
  /** An "image" gives up its picture as soon as another is picked, not once that has arrived. */
  dropsOld?: boolean
  /** The field of the loaded record whose picture is shown until the member removes it. */
  preview?: Field
}

export type SectionValues = Record<string, string>
