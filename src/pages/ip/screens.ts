/*
 * Declares the screens below pages/ip; `ipShow` and `ipTSubPage` are given an empty title here.
 */
import { screens } from '@/platform/screens'

export default screens('pages/ip', {
  ipHome: { title: 'IP制作' },
  ipMake: { title: 'IP制作' },
  ipAdmin: { title: 'IP模板管理', pullDown: true },
  ipShow: { title: '' },
  ipTemplateData: { title: '填写模板资料' },
  ipTSubPage: { title: '' },
  ipValue: { title: 'IP价值' },
})
