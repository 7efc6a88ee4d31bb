/** What the forms of merchants and of their employees share: their record, their options, and their rows. */
import { markRaw } from 'vue'
import { type MerchantRecord, seekregion, shopcategory, uploadLogo, uploadPaper } from '@/api/seek'
import type { Id } from '@/api/service'
import TextAreaRow from '@/components/forms/TextAreaRow.vue'
import { useEditedRecord } from '@/composables/edited-record'
import { useLoading, useRecord } from '@/composables/record'
import type { Finish } from '@/composables/submit'
import { cardSides, type PictureSection, type Row, textRow } from '@/features/application-form/table'
import CategoryIdsRow from './rows/CategoryIdsRow.vue'
import IdentityRow from './rows/IdentityRow.vue'
import OptionRow from './rows/OptionRow.vue'
import RegionCodesRow from './rows/RegionCodesRow.vue'

/**
 * Offered until the service's names arrive, and where it sends none for the field. An empty list
 * from the service stays empty.
 */
const usualDepartments = ['开发部', '技术部', '市场部', '设计部', '人力资源部']
const usualDuties = ['总监', '经理', '主管', '组长']

/** The named fields, all empty. */
export const blanks = (...fields: string[]): MerchantRecord => Object.fromEntries(fields.map(field => [field, '']))

/**
 * Comes first in the blank record, so a form's own `blank` wins over it.
 */
const everyForm = blanks('idcard_number', 'address', 'describe', 'seek_type', 'idcard_front', 'idcard_back')

/** What a record tells. Its empty values leave the form's own, but for `auth_type`, whose 0 is a person. */
function known({ province = '', city = '', county = '', ...record }: MerchantRecord): MerchantRecord {
  // For example, { auth_type: 0, mobile: '', address: 'x' } keeps `auth_type` and `address`. The
  // three parts of the region are already taken out, and come back below as one `region` if there
  // is a county.
  const fields = Object.entries(record).filter(([field, value]) => value || (field === 'auth_type' && value === 0))
  return {
    ...Object.fromEntries(fields),
    ...record.seek_type ? { seek_type: Number(record.seek_type) } : undefined,
    ...county ? { region: [province, city, county] } : undefined,
  }
}

interface Opening {
  blank: MerchantRecord
  /** Asks for what is stored, where something is. */
  load?: () => Promise<MerchantRecord | null | undefined>
  /** Gets the form as the service takes it. */
  save: (record: MerchantRecord, finish: Finish) => Promise<unknown>
  /** The screen that lists what was sent. */
  records?: string
}

/**
 * Loading turns a stored record into form fields, with the region as one array. Saving goes the
 * other way: it lays the form over what was stored, splits the region again, and hands the result
 * to the caller's `save`, which checks and sends it.
 */
export function useMerchantForm({ blank, load, save, records }: Opening) {
  const options = useRecord(shopcategory)
  // Nobody changes one of its thousands of regions.
  const regions = useLoading(async () => markRaw((await seekregion()).data?.regions?.data ?? []))

  // Set by `load` and read by `save`, so that stored fields which the form doesn't carry are sent
  // along. It stays empty for a new record.
  let stored: MerchantRecord = {}
  const editing = useEditedRecord<MerchantRecord>({
    blank: { ...everyForm, ...blank, region: ['', '', ''] },
    load: load && (async () => stored = known(await load() ?? {})),
    save(form, finish) {
      // The form comes last: a field that the member has emptied is sent empty, not as it was
      // stored.
      const { region, ...fields } = { ...stored, ...form }
      // The order must match the array that `known` builds. An untouched region gives three empty
      // strings.
      const [province, city, county] = region as Id[]
      return save({ ...fields, province, city, county }, finish)
    },
    records,
  })

  // The service gets the name itself, as each option's `id` is its name.
  const namesRow = (field: 'department' | 'duty', label: string, usual: string[]): Row => ({
    field,
    label,
    missing: `请选择${label}`,
    required: false,
    control: OptionRow,
    props: {
      placeholder: `请选择${label}`,
      options: (options.data?.[field]?.map(({ name }) => name) ?? usual).map(name => ({ id: name, name })),
    },
  })

  // Functions, not finished rows: each call reads the options anew, so a table computed from them
  // changes when the options arrive.
  const rows = {
    address: (): Row[] => [
      { field: 'region', label: '所在地区', control: RegionCodesRow, props: { regions } },
      textRow('address', '详细地址', { missing: '' }),
    ],
    // This row gets the whole loading object, while the one below gets a plain list that is empty
    // until the options are there.
    categories: (): Row =>
      ({ field: 'category_id', label: '入驻项目', control: CategoryIdsRow, props: { options } }),
    mode: (): Row =>
      ({ field: 'seek_type', label: '咨询模式', control: OptionRow, props: { options: options.data?.seek_type ?? [] } }),
    position: () => [namesRow('department', '部门', usualDepartments), namesRow('duty', '职位', usualDuties)],
  }

  return { ...editing, options, rows }
}

export type MerchantForm = ReturnType<typeof useMerchantForm>

export const identityRow = (label: string): Row =>
  ({ field: 'idcard_number', label, missing: '请输入身份证号', control: IdentityRow })

/**
 * Leaves `required` open; the employee's form adds `required: false` to it.
 */
export const describeRow = (label: string): Row =>
  ({ field: 'describe', label, control: TextAreaRow, props: { placeholder: `请输入${label}` } })

/**
 * Both sides are fields that `everyForm` starts empty. The title is left to the caller.
 */
export const cardPictures = (title: string): PictureSection =>
  ({ title, upload: uploadPaper, boxes: cardSides('idcard_front', 'idcard_back') })

export const licencePicture: PictureSection =
  { title: '上传营业执照', upload: uploadPaper, boxes: [{ field: 'company_license', caption: '点击上传营业执照' }] }

export const logoPicture: PictureSection =
  { title: '上传公司LOGO', upload: uploadLogo, boxes: [{ field: 'logo', caption: '点击上传上传公司LOGO' }] }
