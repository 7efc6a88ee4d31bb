/** A page keeps each of its four QR codes as the JSON of a list with one entry or none. */
import type { IpCodeEntry, IpCodeField, IpSections } from '@/api/ipmake'
import { picturesIn } from '@/utils/lists'

const defaultTitles: Record<IpCodeField, string> = {
  service_weixin_qrcode: '微信二维码',
  service_line_qrcode: '企业二维码',
  service_wx_qrcode: '企业二维码2',
  service_share_qrcode: '企业二维码3',
}
const fields = Object.keys(defaultTitles) as IpCodeField[]

export interface Code extends IpCodeEntry {
  field: IpCodeField
  /** Such a code also keeps its title. */
  required: boolean
}

export const codesOf = (page: IpSections, template: string) => fields.map((field): Code => {
  const [entry] = picturesIn<IpCodeEntry>(page[field])
  const isWeChat = field === 'service_weixin_qrcode'
  return {
    field,
    url: entry?.url ?? '',
    codename: !isWeChat && entry?.codename || defaultTitles[field],
    required: isWeChat || field === 'service_line_qrcode' && template !== 'default',
  }
})

export const fieldsOf = (codes: Code[]) =>
  Object.fromEntries(codes.map(({ field, url, codename }) => [field, JSON.stringify(url ? [{ url, codename }] : [])]))
