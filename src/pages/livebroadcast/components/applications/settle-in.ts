/** What each kind of settling in asks for. One form serves them all. */
import { livelivecategory } from '@/api/live'
import { uploadApplicationFile as upload } from '@/api/live/file'
import { useRows } from '@/composables/record'
import { cardSides, categoryRow, fixedRow, introductionRow, type Table, textRow } from '@/features/application-form/table'
import { identityRow, nameRow, personPictures, portraitSection, profileRow, useAddressRows } from './applicant'

export type Kind = 'company' | 'person' | 'team'

/**
 * The two handler pictures are the one entry marked `required: false`, and their `cardSides` gets
 * no document name.
 */
const companyPictures = [
  { title: '上传营业执照照片', upload, boxes: [{ field: 'company_license', caption: '点击上传营业执照', missing: '营业执照不能为空' }] },
  { title: '上传法人身份证照片', upload, boxes: cardSides('idcard_front', 'idcard_back', '法人身份证') },
  { title: '上传经办人身份证照片', upload, required: false, boxes: cardSides('handler_idcard_front', 'handler_idcard_back') },
  { title: '上传企业logo', upload, boxes: [{ field: 'logo_long', caption: '点击上传企业logo', missing: '企业logo图不能为空' }] },
  portraitSection,
]

/**
 * Regions and categories are asked for once per call, and the resulting row objects stand in
 * several tables at once. A change made to one of them, such as `phone`, would therefore show in
 * each table that holds it.
 */
export function useTables(): Record<Kind, Table> {
  const address = useAddressRows()
  const phone = fixedRow('phonenum', '手机号码')
  const projects = categoryRow(useRows(livelivecategory))
  // The start that person and team share. The name goes to `own.real_name`, while a company's
  // legal person goes to `real_name`, but both kinds put the number in `idcard_number`. After it a
  // person chooses `projects`, where a team has the fixed `teamname`.
  const person = [nameRow, phone, identityRow('身份证号', '法人身份证号不能为空'), ...address]
  return {
    company: {
      rows: [
        textRow('company_name', '公司名称'),
        textRow('company_number', '统一社会信用代码'),
        textRow('real_name', '法人姓名'),
        phone,
        identityRow('法人身份证号'),
        ...address,
        projects,
        introductionRow('describe', '企业简介'),
        profileRow,
      ],
      pictures: companyPictures,
    },
    person: { rows: [...person, projects, profileRow], pictures: personPictures },
    team: { rows: [...person, fixedRow('teamname', '入驻团队'), profileRow], pictures: personPictures },
  }
}
