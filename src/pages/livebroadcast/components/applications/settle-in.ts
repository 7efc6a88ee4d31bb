/** The three kinds of settling in: what each asks for, and what it sends. One form serves them all. */
import { type LiveCategory, livelivecategory } from '@/api/live'
import { uploadApplicationFile as upload } from '@/api/live/file'
import { useRows } from '@/composables/record'
import { cardSides, categoryRow, fixedRow, introductionRow, type Table, textRow } from '@/features/application-form/table'
import {
  blankPerson,
  identityRow,
  nameRow,
  personOf,
  personPictures,
  portraitSection,
  profileRow,
  useAddressRows,
} from './applicant'

export type Kind = 'company' | 'person' | 'team'

export const blankApplication = () => ({
  ...blankPerson(),
  phonenum: '',
  teamname: '',
  confirmselected: [] as LiveCategory[],
  companyname: '',
  societycreditcode: '',
  legalpersonname: '',
  enterprisebrief: '',
  businessimgurl: '',
  legalpersonimgurl_front: '',
  legalpersonimgurl_back: '',
  handledbyimgurl_front: '',
  handledbyimgurl_back: '',
  enterpriselogoimgurl: '',
})
type Form = ReturnType<typeof blankApplication>

const companyPictures: Table<keyof Form>['pictures'] = [
  { title: '上传营业执照照片', upload, boxes: [{ field: 'businessimgurl', caption: '点击上传营业执照', missing: '营业执照不能为空' }] },
  { title: '上传法人身份证照片', upload, boxes: cardSides('legalpersonimgurl_front', 'legalpersonimgurl_back', '法人身份证') },
  { title: '上传经办人身份证照片', upload, optional: true, boxes: cardSides('handledbyimgurl_front', 'handledbyimgurl_back') },
  { title: '上传企业logo', upload, boxes: [{ field: 'enterpriselogoimgurl', caption: '点击上传企业logo', missing: '企业logo图不能为空' }] },
  portraitSection,
]

export function useTables(): Record<Kind, Table<keyof Form>> {
  const address = useAddressRows()
  const categories = useRows(livelivecategory)

  const phone = fixedRow('phonenum', '手机号码')
  const projects = categoryRow('confirmselected', categories)
  const person = [nameRow, phone, identityRow('身份证号', '法人身份证号不能为空'), ...address]
  return {
    company: {
      rows: [
        textRow('companyname', '公司名称'),
        textRow('societycreditcode', '统一社会信用代码'),
        textRow('legalpersonname', '法人姓名'),
        phone,
        identityRow('法人身份证号'),
        ...address,
        projects,
        introductionRow('enterprisebrief', '企业简介'),
        profileRow,
      ],
      pictures: companyPictures,
    },
    person: { rows: [...person, projects, profileRow], pictures: personPictures },
    team: { rows: [...person, fixedRow('teamname', '入驻团队'), profileRow], pictures: personPictures },
  }
}

/** All that is sent but the identity number. */
export function recordOf(kind: Kind, form: Form, teamId: string | number) {
  if (kind === 'team') return { pid: teamId, ...personOf(form) }
  const category = JSON.stringify(form.confirmselected)
  if (kind === 'person') return { auth_type: 0 as const, ...personOf(form), category }
  return {
    auth_type: 1 as const,
    ...personOf(form),
    category,
    company_name: form.companyname,
    company_number: form.societycreditcode,
    real_name: form.legalpersonname,
    describe: form.enterprisebrief,
    company_license: form.businessimgurl,
    idcard_front: form.legalpersonimgurl_front,
    idcard_back: form.legalpersonimgurl_back,
    handler_idcard_front: form.handledbyimgurl_front,
    handler_idcard_back: form.handledbyimgurl_back,
    logo_long: form.enterpriselogoimgurl,
  }
}
