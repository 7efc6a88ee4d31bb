import { ref } from 'vue'
import { bizgroupmyhomeinfo, type ChatCard } from '@/api/bizgroup'
import { ServiceFailure } from '@/api/service'
import { onShow } from '@/platform/screens'
import { stored } from '@/platform/storage'

/** The member's card in the business chat, asked anew when the screen returns after a sign-in or sign-out. */
export function useChatCard() {
  /** Nothing until it is known; a guest's is known to be empty. */
  const userinfo = ref<Partial<ChatCard>>()
  /** No reply came, which doesn't make the member a guest. */
  const isUnanswered = ref(false)
  let owner: string | null | undefined
  let wasAsked = false

  async function loadCard() {
    const token = stored('token')
    if (!token) userinfo.value = {}
    else if (token !== owner) userinfo.value = undefined
    owner = token
    wasAsked = true
    isUnanswered.value = false
    const card = await bizgroupmyhomeinfo().then(
      ({ data }) => data || {},
      (failure: unknown) => userinfo.value ?? (failure instanceof ServiceFailure ? {} : undefined),
    )
    if (token !== owner) return
    userinfo.value = card
    isUnanswered.value = !card
  }

  onShow(() => wasAsked && stored('token') !== owner && loadCard())
  return { userinfo, isUnanswered, loadCard }
}
