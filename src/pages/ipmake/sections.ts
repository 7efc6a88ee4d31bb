/** The sections of an IP page: how the hub lists and checks them, and how each is edited. */
import type { IpPage } from '@/api/ipmake'
import type { EditedField } from '@/features/sections/fields'
import type { Permission } from '@/platform/permissions'
import { picturesIn } from '@/utils/lists'

type Input = Omit<EditedField, 'field'>

interface IpSection {
  title: string
  /** Its screen, below /pages/ipmake. */
  route: string
  field: keyof IpPage
  /** What stops the order while it is empty. Without it the section may stay so. */
  whenUnfilled?: string
  /** For the screens that edit just this one field. */
  input?: Input
  permissions?: Partial<Record<Permission, string>>
}

/** What the phone's permissions are needed for, to put pictures into a section. */
export const permissionsFor = (section: string, pictures = '照片') => ({
  camera: `用于拍摄照片上传至${section}`,
  storage: `用于选择和上传${pictures}等场景中读取和写入相册和文件内容`,
})

const line = (title: string, name = title) => ({
  title,
  input: { type: 'text', label: title, placeholder: `请输入${title}`, missing: `${name}不能为空` } as const,
})
const pictures = (title: string, input: Input) => ({ title, input, permissions: permissionsFor(title) })
const article = (title: string, missing?: string) =>
  ({ title, input: { type: 'editor', missing } as const, permissions: permissionsFor(title) })

export const sections: IpSection[] = [
  { route: 'headinput', field: 'name', whenUnfilled: '页面头部名称未填', ...line('页面头部名称', '头部名称') },
  { route: 'contactinput', field: 'contacts_tel', whenUnfilled: '联系电话未填', ...line('联系电话') },
  { route: 'companyinput', field: 'company_name', whenUnfilled: '公司名未填', ...line('公司名') },
  { route: 'emailinput', field: 'contacts_mail', ...line('邮箱') },
  { route: 'addressinput', field: 'address', ...line('地址') },
  {
    route: 'swiperuploadinput',
    field: 'banner',
    whenUnfilled: '顶部轮播未上传',
    ...pictures('顶部轮播图', { type: 'imageAll', label: '轮播图上传', max: 9, missing: '轮播图不能为空' }),
  },
  {
    route: 'thumbnailloadinput',
    field: 'logo',
    whenUnfilled: '缩略图标未上传',
    ...pictures('缩略图标', { type: 'image', label: '缩略图片上传', dropsOld: true, missing: '缩略图不能为空' }),
  },
  { route: 'personeditor', field: 'info', whenUnfilled: '个人简介未设置', ...article('个人简介', '个人简介不能为空') },
  { route: 'companyeditor', field: 'introduction', ...article('公司介绍') },
  { route: 'qualificationseditor', field: 'qualifications', ...article('资质与荣誉') },
  { route: 'Projecteditor', field: 'project_case', ...article('项目案例') },
  { route: 'liveeditor', field: 'operate', ...article('直播'), permissions: permissionsFor('直播', '图片') },
  { route: 'codeloadinput', field: 'service_weixin_qrcode', whenUnfilled: '二维码未设置', title: '二维码' },
  { route: 'brandpublicizelist', field: 'slider', whenUnfilled: '品牌宣传未设置', title: '品牌宣传' },
  { route: 'setshoplist', field: 'goods', title: '商城' },
  { route: 'setliveeditor', field: 'other', ...article('视频') },
]

/** These templates make a page of a person, who need not have a company. */
const personalTemplates = ['default', 'template1']

/** The sections as they stand on a member's page. */
export const sectionsOf = (page: Partial<IpPage>, template: string) => sections.map(section => {
  const { title, route, field, whenUnfilled } = section
  const value = field === 'banner' || field === 'service_weixin_qrcode' ? picturesIn(page[field]) : page[field]
  return {
    title,
    url: `/pages/ipmake/${route}${field === 'goods' ? '' : `?templatetype=${template}`}`,
    isFilled: Array.isArray(value) ? value.length > 0 : !!value,
    whenUnfilled: field === 'company_name' && personalTemplates.includes(template) ? undefined : whenUnfilled,
  }
})
