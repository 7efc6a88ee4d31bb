/** The legal-affairs service. */
import { pictureAdvert, videoAdvert } from '../data/adverts'
import { service } from '../service'

/**
 * Answers a single banner route with adverts picked by the request's func; an unknown or absent
 * func gets an empty list.
 */
const lists: Record<string, object[]> = {
  999: [
    pictureAdvert(1, { icon: 'scale', tone: 'slate' }, '合同体检', '签字之前，请律师看一眼'),
    videoAdvert(2, 'tea'),
    videoAdvert(3, 'sea'),
  ],
}

export default service('shared/legal/api.php', {
  'banner/index': ({ data }) => lists[data.func ?? ''] ?? [],
})
