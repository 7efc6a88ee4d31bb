/** What the live service asks of every person: of one who settles in, and of one who is added to a team. */
import { liveEncrypt, regionindex } from '@/api/live'
import { uploadApplicationFile as upload } from '@/api/live/file'
import { sealer } from '@/components/AESdecrypt/sealer'
import { useLoading } from '@/composables/record'
import { cardSides, introductionRow, regionRow, textRow } from '@/features/application-form/table'
import { told } from '@/platform/failures'

export const nameRow = textRow('own.real_name', '真实姓名')
export const profileRow = introductionRow('intro', '个人简介')
export const identityRow = (label: string, missing?: string) =>
  textRow('idcard_number', label, { placeholder: '请输入法人身份证号', maxlength: 18, missing })

export function useAddressRows() {
  const regions = useLoading(async () => (await regionindex()).data?.data ?? [])
  return [regionRow(regions), textRow('address', '详细地址')]
}

export const portraitSection = {
  title: '上传个人形象照',
  note: '(用于列表中展示)',
  upload,
  boxes: [{ field: 'avatar', caption: '点击上传个人形象照', missing: '个人形象不能为空' }],
}

export const personPictures = [
  { title: '上传身份证照片', upload, boxes: cardSides('own.idcard_front', 'own.idcard_back', '身份证') },
  portraitSection,
]

/** Seals a number. Without the key the application stays unsent, and the member is told. */
export function useSeal() {
  const seal = sealer(liveEncrypt)
  return (number: string) => told(seal(number), '提交失败，请重试')
}
