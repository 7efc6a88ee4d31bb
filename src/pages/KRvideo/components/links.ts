import type { WorkPlace } from '@/api/legacy/videos'
import { askToSignIn } from '@/api/service'
import { wantsToSignIn } from '@/composables/questions'
import { videoPicture } from '@/features/short-video/pictures'
import { switchToFeed } from '@/links/menu'

export const avatarOf = (picture?: string) => picture || videoPicture('profile_male.png')

/** Offers a guest the sign-in, which leads back to where she is. */
export async function offerSignIn(route: string) {
  if (await wantsToSignIn()) await askToSignIn('video', route)
}

export const openInFeed = ({ uid, tid, classid }: WorkPlace) => switchToFeed({ uid, tid, cutTagsId: classid, index: 1 })
