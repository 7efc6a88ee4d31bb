import { upload } from '@/api/boss/file'
import { oneAtATime } from '@/composables/one-at-a-time'

/** Lets the member pick a photo; `take` gets its address once it is stored. */
export const useAvatarUpload = (take: (url: string) => void) => oneAtATime(async () => take((await upload()).data))
