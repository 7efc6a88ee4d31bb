/** The college's service. */
import { pictureAdvert, videoAdvert } from '../data/adverts'
import { service } from '../service'

/**
 * Answers the banner request from a fixed table: the request's func picks the list, and a func
 * that has no list gets an empty array.
 */
const lists: Record<string, object[]> = {
  1: [
    pictureAdvert(1, { icon: 'graduation-cap', tone: 'blue' }, '总裁研修班', '十二个周末，读懂经营'),
    videoAdvert(2, 'sea'),
    videoAdvert(3, 'hills'),
    videoAdvert(4, 'city'),
    videoAdvert(5, 'tea'),
    pictureAdvert(6, { icon: 'presentation', tone: 'violet' }, '讲师招募', '把你的经验讲给商友听'),
  ],
}

export default service('shared/school/api.php', {
  'banner/index': ({ data }) => lists[data.func ?? ''] ?? [],
})
