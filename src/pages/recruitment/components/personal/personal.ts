import { useRecord } from '@/composables/record'
import { isSignedIn as hasToken } from '@/store/member'
import { type Recommend, useRecommended } from '../browse/recommended'
import { ownUser } from '../own-user'

/** What a role's personal page asks for each time it is shown to a member. */
export function usePersonal<Row>(recommend: Recommend<Row>) {
  const isSignedIn = hasToken()
  const starts = isSignedIn ? 'onShow' : 'later'
  const user = useRecord(ownUser, { starts })
  return { isSignedIn, starts, user, recommended: useRecommended(recommend, starts) } as const
}

export type Personal<Row> = ReturnType<typeof usePersonal<Row>>
