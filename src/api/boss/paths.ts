/** The recruitment service is a shop system: a company is a shop of its plug-in, and a job is one of its goods. */
import type { PageQuery } from '@/api/service'

/** For calls that anyone may make, and that tell nothing of the member or the app. */
export const anonymous = { noAuth: true, platform: false, noToken: false }

export interface FavouritesQuery extends PageQuery {
  type: false
}
