/** The finance service. */
import { pictureAdvert, videoAdvert } from '../data/adverts'
import { service } from '../service'

/**
 * Answers with the adverts listed under the func that the call sends, or with an empty list where
 * there are none.
 */
const lists: Record<string, object[]> = {
  999: [
    videoAdvert(1, 'city'),
    pictureAdvert(2, { icon: 'calculator', tone: 'amber' }, '汇算清缴专题', '三节课，理清全年的账'),
    videoAdvert(3, 'pond'),
  ],
}

export default service('shared/finance/api.php', {
  'banner/index': ({ data }) => lists[data.func ?? ''] ?? [],
})
