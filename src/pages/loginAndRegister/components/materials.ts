/** What the two enterprise forms ask for. They are checked and sent in the order in which they stand. */
import type { Material, Materials } from '@/api/group/enterprise'
import type { Fault } from '@/composables/form'

interface Line {
  field: Material
  label: string
  maxlength?: number
}

/** A number that is checked by a code. */
export interface Mobile extends Line {
  smsType: 'ope_mobile' | 'legal_mobile'
  /** Told where the check is required and has not passed. */
  unchecked: string
}

export interface Photos {
  label: string
  remark?: string
  /** A photo's `label` names it when it is missing. */
  photos: (Line & { caption: string })[]
}

/**
 * The kinds are told apart by a key of their own: `photos` marks pictures, `smsType` a number to
 * be checked. `required` belongs to the whole row, so it holds for both sides of an identity card.
 */
export type Row = (Line | Mobile | Photos) & { required?: boolean }

export interface MaterialsForm {
  accountType: 1 | 2
  cards: Row[][]
  agreement: string
}

const idCard = (whose: string, front: Material, back: Material): Photos => ({
  label: `上传${whose}身份证照片`,
  photos: [
    { field: front, label: `${whose}身份证人像面`, caption: '点击上传身份证人像面' },
    { field: back, label: `${whose}身份证国徽面`, caption: '点击上传身份证国徽面' },
  ],
})

const operator: Row[] = [
  { field: 'operator_name', label: '经办人姓名' },
  { field: 'operator_idcard_number', label: '经办人身份证号' },
  idCard('经办人', 'operator_idcard_front', 'operator_idcard_back'),
  { field: 'operator_mobile', label: '经办人手机号', smsType: 'ope_mobile', unchecked: '经办人手机号未通过验证！' },
]

/**
 * Under `as const` the field names stay literal types. Both entries spell out `maxlength`, so that
 * it can be read from either.
 */
export const companyLines = [
  { field: 'company_name', label: '公司名称', maxlength: undefined },
  { field: 'company_number', label: '统一社会信用代码', maxlength: 20 },
] as const
const licence: Row = { label: '上传营业执照照片', photos: [{ field: 'company_license', label: '营业执照', caption: '点击上传营业执照' }] }
const logo: Row = {
  label: '上传企业logo',
  remark: '(如没有，可不上传图片将使用头像图片)',
  photos: [{ field: 'logo', label: '企业logo', caption: '点击上传企业logo' }],
}

const legalName: Row = { field: 'idcard_name', label: '法人姓名' }
const legalCard: Row[] = [{ field: 'idcard_number', label: '法人身份证号' }, idCard('法人', 'idcard_front', 'idcard_back')]
const legalMobile: Row = { field: 'idcard_mobile', label: '法人手机号', smsType: 'legal_mobile', unchecked: '法人验证码未通过！' }

/**
 * Marks copies. The shared rows must stay as they are, since the operator's are required for
 * joining but optional for founding, and the legal person's name the other way round.
 */
const required = (...rows: Row[]) => rows.map(row => ({ ...row, required: true }))

export const founding: MaterialsForm = {
  accountType: 1,
  cards: [operator, [...required(...companyLines, licence), logo], required(legalName, ...legalCard, legalMobile)],
  agreement: '《企业协议》',
}

export const joining: MaterialsForm = {
  accountType: 2,
  cards: [required(...operator), [legalName, legalMobile, logo]],
  agreement: '《经办人协议》',
}

/**
 * A row of photos gives one line for each photo; any other row is its own single line.
 */
const linesOf = (row: Row): Line[] => 'photos' in row ? row.photos : [row]

/** The form's own fields and no others, each as a text. */
export const materialsOf = ({ cards }: MaterialsForm, values: Materials = {}): Materials =>
  Object.fromEntries(cards.flat().flatMap(linesOf).map(({ field }) => [field, String(values[field] ?? '')]))

/**
 * Each pair is true where the fault exists, in the order of the cards. A required number gives
 * two: empty, then unchecked. The operator's card in `joining` thus gives six: name, identity
 * number, two photos and two for the mobile. Optional rows are skipped whole, so a number filled
 * in there needs no passed check here.
 */
export const faultsOf = ({ cards }: MaterialsForm, values: Materials, hasPassed: (mobile: Mobile) => boolean) =>
  cards.flat().filter(row => row.required).flatMap((row): Fault[] => [
    ...linesOf(row).map(({ field, label }): Fault => [!values[field], `${label}不能为空！`]),
    ...'smsType' in row ? [[!hasPassed(row), row.unchecked] satisfies Fault] : [],
  ])
