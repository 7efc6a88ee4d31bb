/** What a company and what a person is asked to settle in. One form serves both. */
import { regionindex, uploadPicture } from '@/api/engineering'
import { useRows } from '@/composables/record'
import { cardSides, regionRow, type Table, textRow } from '@/features/application-form/table'
import DateRow from './DateRow.vue'

/**
 * `useTables` returns a record keyed by this type, so a further kind does not compile until it has
 * a table there.
 */
export type Kind = 'company' | 'person'

/**
 * Both tabs are built from the same region, contact and upload objects, so a change to one of
 * these shows in both. Where a tab needs a row to differ it spreads a copy, as the person's
 * optional address does, and the company's row stays as it was.
 */
export function useTables(): Record<Kind, Table> {
  // One row fills two fields, province and city. It is made once, so both tabs share a single
  // `useRows` of the regions.
  const region = regionRow(useRows(regionindex), ['province', 'city'])
  const address = textRow('address', '详细地址', { missing: '' })
  const contacts = [
    textRow('notice_email', '邮箱', { placeholder: '请输入电子邮箱', missing: '电子邮箱不能为空' }),
    textRow('contacts_tel', '联系电话'),
  ]
  // Shared by the cards of the legal person, the operator and the person. The business licence has
  // an upload of its own kind.
  const upload = uploadPicture('idcard')

  // The person's card goes under `own.idcard_front` and the legal person's under `idcard_front`,
  // so the two tabs do not name the same picture field.
  return {
    company: {
      rows: [
        textRow('company_name', '公司名称'),
        textRow('company_number', '统一社会信用代码'),
        textRow('legal_person', '法定代表人', { placeholder: '请输入法定代表人名称', missing: '法人姓名不能为空' }),
        // The service has no field for the capital. It wants a number here that only the person's tab asks for.
        { ...textRow('capital', '注册资本'), sent: (_, { idcard_number }) => ({ idcard_number }) },
        { field: 'create_time', label: '成立日期', control: DateRow, missing: '成立日期不能为空' },
        region,
        address,
        { ...textRow('domain', '官网', { placeholder: '请输入官网地址', missing: '' }), required: false },
        ...contacts,
      ],
      pictures: [
        {
          title: '上传营业执照照片',
          upload: uploadPicture('business'),
          boxes: [{ field: 'company_license', caption: '点击上传营业执照', missing: '营业执照不能为空' }],
        },
        { title: '上传法人身份证照片', upload, boxes: cardSides('idcard_front', 'idcard_back', '法人身份证') },
        {
          title: '上传经办人身份证照片',
          required: false,
          upload,
          boxes: cardSides('operator_idcard_front', 'operator_idcard_back'),
        },
      ],
    },
    person: {
      rows: [
        textRow('idcard_name', '真实姓名'),
        textRow('idcard_number', '身份证号', { placeholder: '请输入法人身份证号', maxlength: 18 }),
        region,
        { ...address, required: false },
        ...contacts,
      ],
      pictures: [{ title: '上传身份证照片', upload, boxes: cardSides('own.idcard_front', 'own.idcard_back', '身份证') }],
    },
  }
}
