/*
 * Loads, checks and submits a merchant's application. Both replies carry a standing in `error`,
 * which is kept in `state` for the screen. Loading also fills `categories`, and submitting needs
 * them to turn the chosen positions into an id. If the form arrives without a street, the address
 * is looked up.
 */
import { ref, shallowRef, watch } from 'vue'
import { asServiceReply } from '@/api/legacy'
import { asDiyForm, type DiyFormRecord } from '@/api/legacy/forms'
import { type MerchantApplication, merchRegister, merchRegisterForm, standing, type TradeCategory } from '@/api/legacy/merchants'
import { useEditedRecord } from '@/composables/edited-record'
import { isComplete } from '@/composables/form'
import { locateAddress } from '@/features/legacy-form/address'
import { showModal } from '@/platform/feedback'
import { openScreen, switchTab, useScreen } from '@/platform/screens'

export function useRegistration() {
  const screen = useScreen()
  const categories = shallowRef<TradeCategory[]>([])
  /** What the latest reply says of the applicant, if anything; kept until the screen is closed. */
  const state = ref(0)

  async function askToBindPhone(text = '') {
    const binds = await showModal({ title: '提示', text }, screen)
    if (binds) await openScreen('/pages/memberCenter/bindPhone')
    // Compared with false itself, so that a dialog that ends without an answer, as undefined,
    // moves the member nowhere.
    if (binds === false) await switchTab('/pages/home/index')
  }

  const { form, record, save: submit } = useEditedRecord<{ info: MerchantApplication, diyform: DiyFormRecord }>({
    blank: {
      // Nothing on the form sets the two texts about the company, and the backend gets them as they are.
      info: {
        area: '',
        province: '',
        city: '',
        companyindustry: '请输入公司性质',
        companyscale: '请选择公司规模',
        categoryIndex: [],
        street: '',
      },
      diyform: asDiyForm(),
    },
    async load() {
      const reply = await merchRegisterForm()
      // A missing or zero `error` is falsy here, so the earlier standing stays.
      state.value = Number(reply.error) || state.value
      // Not awaited, so the form goes on loading while the dialog is open.
      if (state.value === standing.mustBindPhone) void askToBindPhone(reply.message)
      const { categoryTree = [], diyform, info } = asServiceReply(reply).data
      categories.value = categoryTree
      return { info, diyform: asDiyForm(diyform) }
    },
    async save({ info, diyform }, finish) {
      const { categoryIndex, companyindustry, province, city, area, street } = info
      if (!isComplete([
        [!categoryIndex?.length, '请选择项目分类!'],
        [!companyindustry, '请选择公司行业!'],
        [!province || !city || !area, '请选择公司城市，省市区!'],
        [!street, '请选择办公地址'],
      ], 1000, 'error')) return
      // These are positions, not ids: [1, 2] means the third child of the second group. Where
      // nothing stands there, `category` is sent as ''.
      const [first = 0, second = 0] = categoryIndex!
      const category = categories.value[first]?.child?.[second]?.id ?? ''
      const reply = await merchRegister({ info, diyform, category })
      state.value = Number(reply.error)
      // Checked before `asServiceReply`, so this standing ends the submission without the success
      // text.
      if (state.value === standing.isMerchant) return finish({ step: () => undefined })
      asServiceReply(reply)
      finish('提交成功', 0, { duration: 1000 })
    },
  })

  // Runs at the first change of the record only, and a street that is already filled in is left
  // alone.
  watch(() => record.data, () => form.info.street || void locateAddress(form.info), { once: true })

  return { form, record, categories, state, submit }
}
