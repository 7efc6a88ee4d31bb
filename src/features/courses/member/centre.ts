import type { MemberMenu } from '@/api/courses'
import { useRecord } from '@/composables/record'
import { isSignedIn } from '@/store/member'
import { useBannerLists } from '../loading'
import { usePlatform } from '../platforms'

/** What a platform's member centre shows. Whether somebody is signed in is settled as it opens. */
export function useCentre() {
  const member = isSignedIn() ? useRecord(usePlatform().member) : undefined
  const { lists: [menu], foot } = useBannerLists<[MemberMenu]>(['member'])
  return { member, menu, foot }
}
