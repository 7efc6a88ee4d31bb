/** What binding a number and changing it have in common. */
import { isMobile } from '@/features/legacy-account/rules'
import { goBack, redirectTo, stack } from '@/platform/screens'
import type { Fault } from '@/utils/form'

export const mobileFault = (mobile: string): Fault => [!isMobile(mobile), '请稍输入正确的手机号']

const centre = 'pages/memberCenter/memberCenter'

/** Back to the member centre where it lies beneath; else it takes the form's place. */
export function toMemberCentre() {
  const at = stack.map(({ route }) => route).lastIndexOf(centre)
  return at < 0 ? redirectTo(`/${centre}`) : goBack(stack.length - 1 - at)
}
