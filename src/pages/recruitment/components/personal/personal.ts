/*
 * Gathers a personal page's user record and recommendations; both start at once for a member and
 * are left for later for a guest, as decided once at set-up.
 */
import { useRecord } from '@/composables/record'
import { isSignedIn as hasToken } from '@/store/member'
import { type Recommend, useRecommended } from '../browse/recommended'
import { ownUser } from '../own-user'

/** What a role's personal page shows a member. */
export function usePersonal<Row>(recommend: Recommend<Row>) {
  const isSignedIn = hasToken()
  const starts = isSignedIn ? 'now' : 'later'
  return { isSignedIn, user: useRecord(ownUser, { starts }), recommended: useRecommended(recommend, starts) }
}

export type Personal<Row> = ReturnType<typeof usePersonal<Row>>
