/** Reading the calls of the short videos. */
import { memberOf, visitorOf } from '../../data/members'
import { welcomed } from '../../data/video/people'
import { type Call, pageOf } from '../../service'

export const signedIn = (call: Call) => welcomed(memberOf(call))
export const viewerOf = (call: Call) => visitorOf(call) && signedIn(call)

/** This service calls a page's size `pagenum`. */
export const paged = <T>(rows: T[], { page = '1', pagenum = '' }: Call['data']) => pageOf(rows, { page, page_size: pagenum })

/** A time without its seconds. */
export const shown = (time: string) => time.slice(0, 16)
