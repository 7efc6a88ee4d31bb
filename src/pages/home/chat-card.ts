import { ref } from 'vue'
import { bizgroupmyhomeinfo, type ChatCard } from '@/api/bizgroup'
import { onShow } from '@/platform/screens'
import { stored } from '@/platform/storage'

/** The member's card in the business chat, asked anew when the screen returns after a sign-in or sign-out. */
export function useChatCard() {
  /** Nothing until it is known; a guest's is known to be empty. */
  const userinfo = ref<Partial<ChatCard>>()
  let owner: string | null | undefined
  let wasAsked = false

  async function loadCard() {
    const token = stored('token')
    if (!token) userinfo.value = {}
    else if (token !== owner) userinfo.value = undefined
    owner = token
    wasAsked = true
    const card = await bizgroupmyhomeinfo().then(({ data }) => data || {}, () => userinfo.value ?? {})
    if (token === owner) userinfo.value = card
  }

  onShow(() => wasAsked && stored('token') !== owner && loadCard())
  return { userinfo, loadCard }
}
