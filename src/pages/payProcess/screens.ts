/*
 * Declares three payment screens, each with nothing but a title.
 */
import { screens } from '@/platform/screens'

export default screens('pages/payProcess', {
  transferAccounts: { title: '线下转账' },
  payPage: { title: '收银台' },
  uploadVoucher: { title: '上传凭证' },
})
