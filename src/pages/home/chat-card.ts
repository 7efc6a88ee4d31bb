import { bizgroupmyhomeinfo, type ChatCard } from '@/api/bizgroup'
import { type Loading, useLoading } from '@/composables/record'
import { onShow } from '@/platform/screens'
import { stored } from '@/platform/storage'

/**
 * The member's card in the business chat. Once loaded, it is asked for anew when the screen returns after a sign-in or
 * sign-out.
 */
export function useChatCard() {
  /** Whose it is, by the token: empty for a guest, nothing before it is asked for. */
  let owner: string | undefined
  const visitor = () => stored('token') ?? ''

  const card: Loading<Partial<ChatCard>> = useLoading(async () => {
    owner = visitor()
    // A guest's is known to be empty.
    if (!owner) card.data = {}
    return (await bizgroupmyhomeinfo()).data || {}
  }, { starts: 'later' })

  onShow(() => owner !== undefined && visitor() !== owner && card.restart())
  return card
}
