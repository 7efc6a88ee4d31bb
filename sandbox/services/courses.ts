/** The college, legal-affairs and finance services: one stand-in, set up with each one's subject. */
import { companyById, inOrder } from '../data/alliance'
import { schoolOf } from '../data/courses'
import { listsOf } from '../data/courses/menus'
import { subjects } from '../data/courses/subjects'
import { memberOf } from '../data/members'
import { record } from '../data/record'
import { editorUpload } from '../data/uploads'
import { service } from '../service'
import { catalogue } from './courses/catalogue'
import { classroom } from './courses/classroom'
import { directory } from './courses/directory'
import { orders } from './courses/orders'
import { account } from './member/account'
import { signIn } from './member/sign-in'

/**
 * Builds a service for each subject out of the same handlers, and one more that lists a company's
 * goods under other field names. The school made for a subject goes to catalogue, orders,
 * classroom and directory alike, so a course saved through one is found by the others. Signing in,
 * saving the account and uploading reuse handlers from elsewhere. The spreads come last, so a path
 * that they also name would replace the one written above them.
 */
export default [
  ...subjects.map(schoolOf).map(school => service(`shared/${school.subject.word}/api.php`, {
    'banner/index': ({ data }) => listsOf(school.subject)[data.func ?? ''] ?? [],
    'user/loginverifysend': signIn['user/loginverifysend']!,
    'user/login': signIn['user/login']!,
    'user/tokenuserinfo': call => record(memberOf(call)),
    'personal/save': account['personal/save']!,
    'ueditor/index': editorUpload,
    ...catalogue(school),
    ...orders(school),
    ...classroom(school),
    ...directory(school),
  })),
  // An enterprise's goods are the mall's.
  service('shop/api.php', {
    'shop/index/shopGoodsList': ({ data }) => inOrder(companyById(data.id).goods)
      .map(({ id, name, price, images_url }) => ({ id, title: name, price, images: images_url })),
  }),
]
