import type { WorkPlace } from '@/api/legacy/videos'
import type { Id } from '@/api/service'
import { videoPicture } from '@/features/short-video/pictures'
import { openScreen, redirectTo } from '@/platform/screens'
import { switchToFeed } from '@/utils/menu'
import { wantsToSignIn } from '@/utils/sign-in-question'

export const centrePicture = (name: string) => videoPicture(`centre/${name}.png`)

export const avatarOf = (picture?: string) => picture || videoPicture('profile_male.png')

export const openMemberDetail = (uid: Id) => openScreen(`/pages/KRvideo/my/detailedInformation?uid=${uid}`)

/** Offers a guest the sign-in in place of her screen, and `route` after it. */
export async function offerSignIn(route: string) {
  if (await wantsToSignIn()) await redirectTo(`/pages/loginAndRegister/login?pagename=video&tourl=${route}`)
}

export const openInFeed = ({ uid, tid, classid }: WorkPlace) => switchToFeed({ uid, tid, cutTagsId: classid, index: 1 })
