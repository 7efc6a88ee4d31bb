import { documents } from './documents'
import { info } from './info'
import { interviews } from './interviews'
import { journal } from './journal'
import { news } from './news'

export type { Writing } from './writing'

/** The sample articles of each channel, newest first. */
export const writings = [info, news, interviews, journal, documents]
