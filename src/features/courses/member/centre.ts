import type { MemberMenu } from '@/api/courses'
import { useRecord } from '@/composables/record'
import { decode, useScreen } from '@/platform/screens'
import { isSignedIn } from '../guests'
import { useBannerLists } from '../loading'
import { usePlatform } from '../platforms'

/** What a platform's member centre shows. Whether somebody is signed in is settled as it opens. */
export function useCentre() {
  const screen = useScreen()
  if (screen.query.pagetitle) screen.title = decode(screen.query.pagetitle)

  const member = isSignedIn() ? useRecord(usePlatform().member) : undefined
  const { lists: [menu], foot, load } = useBannerLists<[MemberMenu]>('member')
  return {
    member,
    menu,
    foot,
    load() {
      load()
      void member?.load()
    },
  }
}
