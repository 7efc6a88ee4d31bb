import { userinfo } from '@/api/boss'
import { useRecord } from '@/composables/record'
import { onShow } from '@/platform/screens'
import { stored } from '@/platform/storage'
import { commit } from '@/store'
import { type Recommend, useRecommended } from '../browse/recommended'

/** What a role's personal page asks each time it is shown: the member, and after that what is recommended. */
export function usePersonal<Row>(recommend: Recommend<Row>) {
  const isSignedIn = !!stored('token')
  const recommended = useRecommended(recommend)
  const user = useRecord(async () => {
    const reply = await userinfo()
    if (reply.data) commit('UPDATE_USERINFO', reply.data)
    return reply
  })

  async function load() {
    if (!isSignedIn) return
    await user.load()
    await recommended.load()
  }
  onShow(load)

  return { isSignedIn, user, recommended, load }
}

export type Personal<Row> = ReturnType<typeof usePersonal<Row>>
