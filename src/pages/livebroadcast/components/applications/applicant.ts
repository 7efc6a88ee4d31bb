/** What the live service asks of every person: of one who settles in, and of one who is added to a team. */
import type { City } from '@/api/boss/regions'
import { liveEncrypt, regionindex } from '@/api/live'
import { uploadApplicationFile as upload } from '@/api/live/file'
import { sealer } from '@/components/AESdecrypt/sealer'
import { useRegionTree } from '@/composables/region-tree'
import { cardSides, introductionRow, regionRow, textRow } from '@/features/application-form/table'
import { told } from '@/platform/failures'

export const blankPerson = () => ({
  realname: '',
  identity: '',
  citytext: [] as City[],
  indetailaddress: '',
  PersonalProfile: '',
  identitynameimgurl_front: '',
  identitynameimgurl_back: '',
  personimage: '',
})

export const nameRow = textRow('realname', '真实姓名')
export const profileRow = introductionRow('PersonalProfile', '个人简介')
export const identityRow = (label: string, missing?: string) =>
  textRow('identity', label, { placeholder: '请输入法人身份证号', maxlength: 18, missing })

export function useAddressRows() {
  const regions = useRegionTree(async () => (await regionindex()).data?.data ?? [])
  return [regionRow('citytext', regions), textRow('indetailaddress', '详细地址')]
}

export const portraitSection = {
  title: '上传个人形象照',
  note: '(用于列表中展示)',
  upload,
  boxes: [{ field: 'personimage' as const, caption: '点击上传个人形象照', missing: '个人形象不能为空' }],
}

export const personPictures = [
  { title: '上传身份证照片', upload, boxes: cardSides('identitynameimgurl_front', 'identitynameimgurl_back', '身份证') },
  portraitSection,
]

/** The person as the service takes them, but for the numbers, which must be sealed. */
export function personOf(form: ReturnType<typeof blankPerson>) {
  // Some cities have no districts.
  const [province = '', city = '', county = ''] = form.citytext.map(({ id }) => id)
  return {
    real_name: form.realname,
    province,
    city,
    county,
    address: form.indetailaddress,
    intro: form.PersonalProfile,
    idcard_front: form.identitynameimgurl_front,
    idcard_back: form.identitynameimgurl_back,
    avatar: form.personimage,
  }
}

/** Seals a number. Without the key the application stays unsent, and the member is told. */
export function useSeal() {
  const seal = sealer(liveEncrypt)
  return (number: string) => told(seal(number), '提交失败，请重试')
}
