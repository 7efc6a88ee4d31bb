/** What a company and what a person is asked to settle in, and what of it is sent. */
import type { City, CityTree } from '@/api/boss/regions'
import { regionindex, type SettleInRecord, uploadPicture } from '@/api/engineering'
import { useRegionTree } from '@/composables/region-tree'
import { cardSides, regionRow, type Table, textRow } from '@/features/application-form/table'
import DateRow from './DateRow.vue'

export type Kind = 'company' | 'person'

/** One form for both kinds. */
export const blankApplication = () => ({
  company: '',
  companyNumber: '',
  legalPerson: '',
  capital: '',
  founded: '',
  domain: '',
  name: '',
  identity: '',
  region: [] as City[],
  address: '',
  email: '',
  phone: '',
  licence: '',
  legalFront: '',
  legalBack: '',
  operatorFront: '',
  operatorBack: '',
  front: '',
  back: '',
})
type Application = ReturnType<typeof blankApplication>

export function useTables(): Record<Kind, Table<keyof Application>> {
  const region = regionRow('region', useRegionTree(async () => (await regionindex()).data?.data as CityTree[]), 2)
  const address = { ...textRow('address', '详细地址'), missing: undefined }
  const contacts = [
    textRow('email', '邮箱', { placeholder: '请输入电子邮箱', missing: '电子邮箱不能为空' }),
    textRow('phone', '联系电话'),
  ]
  const upload = uploadPicture('idcard')

  return {
    company: {
      rows: [
        textRow('company', '公司名称'),
        textRow('companyNumber', '统一社会信用代码'),
        textRow('legalPerson', '法定代表人', { placeholder: '请输入法定代表人名称', missing: '法人姓名不能为空' }),
        textRow('capital', '注册资本'),
        { field: 'founded', label: '成立日期', control: DateRow, missing: '成立日期不能为空' },
        region,
        address,
        { ...textRow('domain', '官网', { placeholder: '请输入官网地址' }), optional: true, missing: undefined },
        ...contacts,
      ],
      pictures: [
        {
          title: '上传营业执照照片',
          upload: uploadPicture('business'),
          boxes: [{ field: 'licence', caption: '点击上传营业执照', missing: '营业执照不能为空' }],
        },
        { title: '上传法人身份证照片', upload, boxes: cardSides('legalFront', 'legalBack', '法人身份证') },
        { title: '上传经办人身份证照片', optional: true, upload, boxes: cardSides('operatorFront', 'operatorBack') },
      ],
    },
    person: {
      rows: [
        textRow('name', '真实姓名'),
        textRow('identity', '身份证号', { placeholder: '请输入法人身份证号', maxlength: 18 }),
        region,
        { ...address, optional: true },
        ...contacts,
      ],
      pictures: [{ title: '上传身份证照片', upload, boxes: cardSides('front', 'back', '身份证') }],
    },
  }
}

/** The service has no field for a company's capital. */
export function recordOf(kind: Kind, form: Application): SettleInRecord {
  const place = { province: form.region[0]?.id, city: form.region[1]?.id, address: form.address }
  const contacts = { notice_email: form.email, contacts_tel: form.phone }
  return kind === 'person'
    ? {
        auth_type: 0,
        idcard_name: form.name,
        idcard_number: form.identity,
        ...place,
        ...contacts,
        idcard_front: form.front,
        idcard_back: form.back,
      }
    : {
        auth_type: 1,
        company_name: form.company,
        company_number: form.companyNumber,
        legal_person: form.legalPerson,
        idcard_number: form.identity,
        create_time: form.founded,
        ...place,
        domain: form.domain,
        ...contacts,
        company_license: form.licence,
        idcard_front: form.legalFront,
        idcard_back: form.legalBack,
        operator_idcard_front: form.operatorFront,
        operator_idcard_back: form.operatorBack,
      }
}
