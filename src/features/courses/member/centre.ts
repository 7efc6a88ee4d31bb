import type { MemberMenu } from '@/api/courses'
import { useRecord } from '@/composables/record'
import { isSignedIn } from '@/store/member'
import { useBannerLists } from '../loading'
import { usePlatform } from '../platforms'

/** What a platform's member centre shows. Whether somebody is signed in is settled as it opens. */
export function useCentre() {
  const member = isSignedIn() ? useRecord(usePlatform().member, { starts: 'onShow' }) : undefined
  const { lists: [menu], foot } = useBannerLists<[MemberMenu]>(['member'], { starts: 'onShow' })
  return { member, menu, foot }
}
