import type { WorkPlace } from '@/api/legacy/videos'
import { askToSignIn, type Id } from '@/api/service'
import { wantsToSignIn } from '@/composables/questions'
import { videoPicture } from '@/features/short-video/pictures'
import { switchToFeed } from '@/links/menu'
import { openScreen } from '@/platform/screens'

export const centrePicture = (name: string) => videoPicture(`centre/${name}.png`)

export const avatarOf = (picture?: string) => picture || videoPicture('profile_male.png')

export const openMemberDetail = (uid: Id) => openScreen(`/pages/KRvideo/my/detailedInformation?uid=${uid}`)

/** Offers a guest the sign-in, which leads back to where she is. */
export async function offerSignIn(route: string) {
  if (await wantsToSignIn()) await askToSignIn('video', route)
}

export const openInFeed = ({ uid, tid, classid }: WorkPlace) => switchToFeed({ uid, tid, cutTagsId: classid, index: 1 })
