/** An employee's form: a new one, the one that the query's `id` names, or one's own on the invitation `pid`. */
import { computed } from 'vue'
import { companyadd, type MerchantRecord, shopbind, shopcheck, shopinfo } from '@/api/seek'
import { useSubmit } from '@/composables/submit'
import { isFilledIn, type Row, textRow } from '@/features/application-form/table'
import { showModal } from '@/platform/feedback'
import { encode, openScreen, useScreen } from '@/platform/screens'
import { blanks, cardPictures, describeRow, identityRow, type MerchantForm, useMerchantForm } from './form'

export interface Twin {
  joinTitle: string
  /** What the arrow opens in place of a step back. */
  linkUrl?: string
  nameLabel: string
  /** The row under the address, and the fields that only this form has. */
  ownRow: keyof Pick<MerchantForm['rows'], 'categories' | 'mode'>
  /**
   * Laid over the form's own empty fields, so it can preset one of them or add another.
   */
  blank?: MerchantRecord
  signInWord: string
}

const list = '/pages/brain/Merchant/EmployeeManagement'

export function useEmployee({ nameLabel, ownRow, blank, signInWord }: Twin) {
  const screen = useScreen()
  const { route, query: { id, pid = '' } } = screen

  // Acts on what the check of an invitation says: 1 leads to the sign-in, whose `tourl` brings the
  // invitation along, 3 asks whether to join, 4 just tells, and other numbers do nothing.
  const answer = useSubmit(async (finish, status: number, text: string) => {
    const signIn = `/pages/loginAndRegister/login?pagename=${signInWord}&tourl=${encode(`/${route}?pid=${pid}`)}`
    if (status === 1) return finish({ step: () => openScreen(signIn) })
    if (status !== 3 && status !== 4) return
    // Spreading `false` adds nothing, so the cancel text is emptied for status 4 alone.
    const agrees = await showModal({ title: '提示', text, ...status === 4 && { cancelText: '' } }, screen)
    // `undefined` is neither a yes nor a no: it ends here and stays on the screen, while a refusal
    // goes on to the index.
    if (agrees === undefined) return
    const joins = status === 3 && agrees
    if (joins) await shopbind(pid)
    finish({ next: joins ? '/pages/brain/my' : '/pages/brain/index' })
  }, { isRepeatable: true })

  async function load() {
    const [record, check] = await Promise.all([id ? shopinfo({ id }) : undefined, pid ? shopcheck(pid) : undefined])
    // Not awaited, so the form fills without waiting for the member to answer the question.
    if (check) void answer(Number(check.data?.status), check.msg)
    return record?.data
  }

  const employee = useMerchantForm({
    blank: { ...blanks('idcard_name', 'mobile', 'department', 'duty'), ...blank },
    load: id || pid ? load : undefined,
    async save(record, finish) {
      if (!isFilledIn(table.value, record)) return
      await companyadd({ ...record, pid })
      finish('保存成功', 1500, { icon: 'success', next: list })
    },
    records: id || pid ? undefined : list,
  })

  // Someone invited gets no row for the mobile number, the department or the duty. An empty array
  // spreads to nothing in the table.
  const unlessInvited = (...rows: Row[]) => pid ? [] : rows
  // Computed, because the rows read options that arrive later. `save` above reads it too, but not
  // before it is called.
  const table = computed(() => ({
    rows: [
      textRow('idcard_name', nameLabel, { maxlength: 15, missing: '请输入姓名' }),
      ...unlessInvited(textRow('mobile', '手机号', { digits: true, maxlength: 11, missing: '请输入手机号' })),
      identityRow('身份证号'),
      ...employee.rows.address(),
      employee.rows[ownRow](),
      ...unlessInvited(...employee.rows.position()),
      { ...describeRow('简介'), required: false },
    ],
    pictures: [cardPictures('上传身份证照片')],
  }))

  return { ...employee, table }
}
