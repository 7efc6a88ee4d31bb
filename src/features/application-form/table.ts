/** What an application asks for: its rows, its pictures, and what it says when one of them is missing. */
import type { Component } from 'vue'
import type { Uploader } from '@/api/upload'
import TextAreaRow from '@/components/forms/TextAreaRow.vue'
import type { TreeCategory } from '@/components/pickers/Settledprojectclass.vue'
import type { Loading } from '@/composables/record'
import { isComplete } from '@/utils/form'
import CategoryRow from './CategoryRow.vue'
import RegionRow, { type Regions } from './RegionRow.vue'
import TextRow from './TextRow.vue'

interface Entry<Field> {
  field: Field
  /** Said when the field is empty on sending. Without it the field may stay so. */
  missing?: string
}

export interface Row<Field> extends Entry<Field> {
  label: string
  /** Without the required mark. */
  optional?: boolean
  /** Takes the field as its model, `label`, `required` and the `props`. */
  control: Component
  props?: object
}

export interface PictureSection<Field> {
  title: string
  note?: string
  /** Without the required mark. */
  optional?: boolean
  upload: Uploader
  boxes: (Entry<Field> & { caption: string })[]
}

export interface Table<Field> {
  rows: Row<Field>[]
  pictures: PictureSection<Field>[]
}

interface TextOptions {
  placeholder?: string
  maxlength?: number
  digits?: boolean
  missing?: string
}

const row = <Field>(field: Field, label: string, control: Component, props: object, missing = `${label}不能为空`) =>
  ({ field, label, control, props, missing }) satisfies Row<Field>

export const textRow = <Field extends string>(field: Field, label: string, { missing, ...props }: TextOptions = {}) =>
  row(field, label, TextRow, { placeholder: `请输入${label}`, ...props }, missing)

export const introductionRow = <Field extends string>(field: Field, label: string) =>
  row(field, label, TextAreaRow, { placeholder: '请输入简介(200字以内)', maxlength: 200 })

/** Shows what the member can't change. */
export const fixedRow = <Field extends string>(field: Field, label: string): Row<Field> =>
  ({ field, label, control: TextRow, props: { fixed: true } })

/** Its field holds the chosen regions, from the province down: three, unless `column` tells. */
export const regionRow = <Field extends string>(field: Field, regions: Regions, column?: number) =>
  row(field, '所在地区', RegionRow, { regions, column })

/** Its field holds the chosen categories, in the order of their marking. */
export const categoryRow = <Field extends string>(field: Field, categories: Loading<TreeCategory[]>) =>
  row(field, '入驻项目', CategoryRow, { categories })

/** The two sides of an identity card. `card` is what the rules call it; without that they may stay empty. */
export const cardSides = <Field extends string>(front: Field, back: Field, card?: string) => [
  { field: front, caption: '点击上传身份证人像面', missing: card && `${card}人像面不能为空` },
  { field: back, caption: '点击上传身份证国徽面', missing: card && `${card}国徽面不能为空` },
]

/** Tells the first thing that is missing, from the top down; true when nothing is. Blanks count as a value. */
export function isFilledIn<Field extends string>(table: Table<Field>, form: Record<Field, ArrayLike<unknown>>) {
  const entries: Entry<Field>[] = [...table.rows, ...table.pictures.flatMap(({ boxes }) => boxes)]
  return isComplete(entries.flatMap(({ field, missing }) => missing ? [[!form[field].length, missing]] : []), 1500)
}
