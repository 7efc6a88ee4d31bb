/**
 * The alliance service. 13800138000 runs company 101 with a team of 23, 13800138001 company 102.
 *
 * An application is granted after three seconds. One whose company has "筹备" in its name stays under review, one with
 * "测试" is turned down. Whoever applies with a company's id as `pid` joins its team.
 */
import { aboutUs, bottomMenu, floatingButtons, menuRow } from '../data/alliance/menus'
import { editorUpload } from '../data/uploads'
import { service } from '../service'
import { directory, menusFrom } from './union/directory'
import { management } from './union/management'
import { membership } from './union/membership'
import { pages } from './union/pages'
import { shopLists } from './union/shop-lists'
import { supply } from './union/supply'

export default [
  service('shared/union/api.php', {
    ...directory,
    ...pages,
    ...supply,
    ...membership,
    ...management,
    'banner/index': menusFrom({ foot: bottomMenu, home_one: menuRow, float: floatingButtons }),
    'article/Introduce': () => ({ data: { content: aboutUs } }),
    'ueditor/index': editorUpload,
  }),
  service('shop/api.php', shopLists),
]
