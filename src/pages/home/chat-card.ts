import { bizgroupmyhomeinfo, type ChatCard } from '@/api/bizgroup'
import { type Loading, useLoading } from '@/composables/record'
import { onShow } from '@/platform/screens'
import { stored } from '@/platform/storage'

/**
 * The member's card in the business chat. Once loaded, it is asked for anew when the screen returns after a sign-in or
 * sign-out.
 */
export function useChatCard() {
  let owner: string | null | undefined

  const card: Loading<Partial<ChatCard>> = useLoading(async () => {
    owner = stored('token')
    // A guest's is known to be empty.
    if (!owner) card.data = {}
    return (await bizgroupmyhomeinfo()).data || {}
  }, { starts: 'later' })

  onShow(() => owner !== undefined && stored('token') !== owner && card.restart())
  return card
}
