import { bizgroupmyhomeinfo, type ChatCard } from '@/api/bizgroup'
import { useLoading } from '@/composables/record'
import { onShow } from '@/platform/screens'
import { stored } from '@/platform/storage'

/**
 * The member's card in the business chat, empty for a guest. Once loaded, it is asked for anew when the screen returns
 * after a sign-in or sign-out.
 */
export function useChatCard() {
  let owner: string | null | undefined

  const card = useLoading(async (): Promise<Partial<ChatCard>> => {
    owner = stored('token')
    return owner ? (await bizgroupmyhomeinfo()).data || {} : {}
  }, { starts: 'later' })

  onShow(() => owner !== undefined && stored('token') !== owner && card.restart())
  return card
}
