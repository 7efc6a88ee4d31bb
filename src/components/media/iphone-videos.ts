/** What a `<video>` needs on an iPhone. */
import type { VNode } from 'vue'

/** For `@vue:mounted` of a video that a tap opens: only in that tap's own turn may it start with sound. */
export const playAtOnce = ({ el }: VNode) => void (el as HTMLVideoElement).play().catch(() => undefined)

/** Before it is played, a video shows its first picture only where the address names a moment. */
export const withFirstPicture = (address: string) => `${address}#t=0.001`
