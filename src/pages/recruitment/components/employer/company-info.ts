import type { MediaKind } from '@/composables/uploads'

/** A kind of entry of the company's page, with the words of its form. */
interface CompanyInfoType {
  type: number
  name: string
  title: string
  media: MediaKind
  content: string
  contentHint: string
}

const described = { title: '标题', media: 'image', content: '简介', contentHint: '请填写' } as const
const captioned = { ...described, content: '描述', contentHint: '请填写描述' }

/** In the order of the menu. */
export const infoTypes: CompanyInfoType[] = [
  { type: 1, name: '主营业务', ...described },
  { type: 5, name: '福利待遇', ...described },
  { type: 3, name: '公司相册', ...captioned },
  { type: 4, name: '公司视频', ...captioned, media: 'video' },
  { type: 2, name: '企业高管', title: '姓名', media: 'image', content: '职位', contentHint: '请填写职位' },
]

export const infoTypeOf = (type: string) => infoTypes.find(known => known.type === Number(type)) ?? { name: '', ...described }

export const companyScreens = '/pages/recruitment/recruit/user/company'
