import { ref } from 'vue'
import { asServiceReply } from '@/api/legacy'
import { asDiyForm } from '@/api/legacy/forms'
import { type MerchantApplication, merchRegister, merchRegisterForm, standing } from '@/api/legacy/merchants'
import { useLoading } from '@/composables/record'
import { useSubmit } from '@/composables/submit'
import { locateAddress } from '@/features/legacy-form/address'
import { showModal } from '@/platform/feedback'
import { onLoad, openScreen, switchTab } from '@/platform/screens'
import { isComplete } from '@/utils/form'
import { tellRefusal } from './messages'

async function askToBindPhone(text = '') {
  if (await showModal({ title: '提示', text })) await openScreen('/pages/memberCenter/bindPhone')
  else await switchTab('/pages/home/index')
}

export function useRegistration() {
  // Nothing on the form sets the two texts about the company, and the backend gets them as they are.
  const info = ref<MerchantApplication>({
    area: '',
    province: '',
    city: '',
    companyindustry: '请输入公司性质',
    companyscale: '请选择公司规模',
    categoryIndex: [],
    street: '',
  })
  const diyform = ref(asDiyForm())
  /** The `error` of the latest reply. */
  const state = ref(0)

  async function locate() {
    info.value.street = await locateAddress() || info.value.street
  }

  const categories = useLoading(async () => {
    const reply = await merchRegisterForm()
    const error = Number(reply?.error)
    if (error === standing.mustBindPhone || error === standing.isMerchant) {
      state.value = error
      if (error === standing.mustBindPhone) void askToBindPhone(reply?.message)
      return []
    }
    const { data } = asServiceReply(reply)
    diyform.value = asDiyForm(data.diyform)
    if (data.info) info.value = { ...data.info }
    void locate()
    return data.categoryTree ?? []
  })
  onLoad(categories.load)

  const submit = useSubmit(async finish => {
    const { categoryIndex, companyindustry, province, city, area, street } = info.value
    if (!isComplete([
      [!categoryIndex?.length, '请选择项目分类!'],
      [!companyindustry, '请选择公司行业!'],
      [!province || !city || !area, '请选择公司城市，省市区!'],
      [!street, '请选择办公地址'],
    ], 1000, 'error')) return
    const [first = 0, second = 0] = categoryIndex!
    const category = categories.data?.[first]?.child?.[second]?.id ?? ''
    const reply = await merchRegister({ info: info.value, diyform: diyform.value, category })
    if (!reply) return
    state.value = Number(reply.error)
    if (state.value === 0) finish('提交成功', 0, { duration: 1000 })
    else if (state.value !== standing.isMerchant) tellRefusal(reply)
  })

  return { info, diyform, state, categories, locate, submit }
}
