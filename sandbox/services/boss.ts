/**
 * The recruitment service.
 *
 * 13800138000 is both: a job seeker with a resume, and an employer with a job in each state. 13800138001 is an employer
 * alone. A newcomer is neither yet. A posted job passes its review at once.
 */
import { service } from '../service'
import { account } from './boss/account'
import { addresses } from './boss/addresses'
import { categories } from './boss/categories'
import { company } from './boss/company'
import { favourites } from './boss/favourites'
import { home } from './boss/home'
import { jobs } from './boss/jobs'
import { resumePaths } from './boss/resumes'
import { site } from './boss/site'

export default [
  service('shared/boss/api.php', {
    ...account,
    ...addresses,
    ...categories,
    ...company,
    ...favourites,
    ...home,
    ...jobs,
    ...resumePaths,
  }),
  site,
]
