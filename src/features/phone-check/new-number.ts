import { usermobileinfo } from '@/api/group'
import { makeSure } from '@/composables/outcome'
import { noteNewNumber } from '@/features/sign-in/handover'
import { stored } from '@/platform/storage'

/**
 * Waits until the member's number has changed, and gives the service's words; none where she thought better of it. Once
 * a service has taken the new number, it turns down every other try.
 */
export async function untilChanged(change: Promise<{ msg: string }>, phone: string) {
  const isNew = phone !== stored('holder')
  const { msg } = await makeSure(change, async () => isNew && (await usermobileinfo()).data?.sjh === phone)
  if (msg) noteNewNumber(phone)
  return msg
}
