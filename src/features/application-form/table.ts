/**
 * What an application asks for: its rows and its pictures. A field has the name under which it is sent. Where one form
 * asks two people for the same, the second's has `own.` before it.
 */
import { type Component, h } from 'vue'
import type { City, CityTree } from '@/api/boss/regions'
import type { Uploader } from '@/api/upload'
import FieldRow from '@/components/forms/FieldRow.vue'
import TextAreaRow from '@/components/forms/TextAreaRow.vue'
import TextRow from '@/components/forms/TextRow.vue'
import type { TreeCategory } from '@/components/pickers/Settledprojectclass.vue'
import { emptyFields, type Entry, isComplete } from '@/composables/form'
import type { Loading } from '@/composables/record'
import CategoryRow from './CategoryRow.vue'
import RegionRow from './RegionRow.vue'

interface ApplicationEntry extends Entry {
  /** What an empty form holds, in place of an empty text. */
  blank?: []
  /** What is sent for it, in place of the field itself. */
  sent?(value: unknown, form: Record<string, unknown>): object
}

/** Like a section of pictures, it has a star unless `required` is false. */
export interface Row extends ApplicationEntry {
  label: string
  /** Takes the field as its model, `label`, `required` and the `props`. */
  control: Component
  props?: object
}

export interface PictureSection {
  title: string
  note?: string
  required?: boolean
  upload: Uploader
  boxes: (ApplicationEntry & { caption: string })[]
}

export interface Table {
  rows: Row[]
  pictures: PictureSection[]
}

interface TextOptions {
  placeholder?: string
  maxlength?: number
  digits?: boolean
  missing?: string
}

const row = (field: string, label: string, control: Component, props: object, missing = `${label}不能为空`): Row =>
  ({ field, label, control, props, missing })

export const textRow = (field: string, label: string, { missing, ...props }: TextOptions = {}) =>
  row(field, label, TextRow, { placeholder: `请输入${label}`, ...props }, missing)

export const introductionRow = (field: string, label: string) =>
  row(field, label, TextAreaRow, { placeholder: '请输入简介(200字以内)', maxlength: 200 })

const FixedText = ({ label, required, modelValue }: { label: string, required: boolean, modelValue: string }) =>
  h(FieldRow, { label, required }, () => h('span', { class: 'fixed' }, modelValue))

/** Shows what the member can't change. */
export const fixedRow = (field: string, label: string): Row => ({ field, label, control: FixedText, sent: () => ({}) })

/** Holds the chosen regions, from the province down. Some cities have no districts. */
export const regionRow = (regions: Loading<CityTree[]>, levels = ['province', 'city', 'county']): Row => ({
  ...row('region', '所在地区', RegionRow, { regions, column: levels.length }),
  blank: [],
  sent: (path: City[]) => Object.fromEntries(levels.map((level, at) => [level, path[at]?.id ?? ''])),
})

/** Holds the chosen categories, in the order of their marking. */
export const categoryRow = (categories: Loading<TreeCategory[]>): Row => ({
  ...row('category', '入驻项目', CategoryRow, { categories }),
  blank: [],
  sent: chosen => ({ category: JSON.stringify(chosen) }),
})

/** The two sides of an identity card. `card` is what the rules call it; without that they may stay empty. */
export const cardSides = (front: string, back: string, card?: string) => [
  { field: front, caption: '点击上传身份证人像面', missing: card && `${card}人像面不能为空` },
  { field: back, caption: '点击上传身份证国徽面', missing: card && `${card}国徽面不能为空` },
]

const entriesOf = ({ rows, pictures }: Table): ApplicationEntry[] =>
  [...rows, ...pictures.flatMap(({ boxes }) => boxes)]

/** An empty form, which serves all of the tables. */
export const blankFor = (...tables: Table[]): Record<string, unknown> =>
  Object.fromEntries(tables.flatMap(entriesOf).map(({ field, blank = '' }) => [field, blank]))

/** Tells the first thing that is missing, from the top down; true when nothing is. */
export const isFilledIn = (table: Table, form: object) => isComplete(emptyFields(entriesOf(table), form), 1500)

/** What the service gets of the form. */
export const recordOf = (table: Table, form: Record<string, unknown>): object =>
  Object.assign({}, ...entriesOf(table).map(({ field, sent }) =>
    sent ? sent(form[field], form) : { [field.replace('own.', '')]: form[field] }))
