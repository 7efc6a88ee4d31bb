/** Reading the calls of the short videos. */
import { memberOf, visitorOf } from '../../data/members'
import { welcomed } from '../../data/video/people'
import { type Call, handlersFor } from '../../service'

export const signedIn = (call: Call) => welcomed(memberOf(call))
export const forSignedIn = handlersFor(signedIn)
export const viewerOf = (call: Call) => visitorOf(call) && signedIn(call)

/** A time without its seconds. */
export const shown = (time: string) => time.slice(0, 16)
