/** Companies' applications to the legacy backend. */
import { forLegacyMember } from '../data/legacy-accounts'
import { need, refuse } from '../service'
import { state } from '../state'
import { legacyService } from './legacy'

/**
 * Takes a company's application and keeps it under the member's id, so a member has one at most.
 */
const applications = () => state<Record<number, object>>('legacy-companies', () => ({}))

export default legacyService({
  'employ.company.main': forLegacyMember(({ id }, { data }) => {
    const { info = {}, diyform } = data as { info?: Record<string, string>, diyform?: object }
    // Asked before the fields are checked: whoever has applied gets code 102, even with an empty
    // form.
    if (applications()[id]) refuse('您的认证正在审核中', 102)
    need(info, { companyname: '请填写公司名称', street: '请填写办公地址' })
    applications()[id] = { info, diyform }
    return {}
  }),
})
