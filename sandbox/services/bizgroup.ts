/**
 * The business chat's service.
 *
 * 13800138000 has friends, requests in every state, groups in every role and a long conversation with 13800138001.
 * A newcomer starts with nobody, and is found by phone number.
 */
import { editorUpload } from '../data/uploads'
import { service, WebPage } from '../service'
import { contacts } from './bizgroup/contacts'
import { conversations } from './bizgroup/conversations'
import { groups } from './bizgroup/groups'
import { profile } from './bizgroup/profile'
import { sharing } from './bizgroup/sharing'
import { chatSocket } from './bizgroup/socket'

const rules = `<p>群聊是商友交流和对接资源的地方。请如实介绍自己，不刷屏，不发布与群主题无关的广告。</p>
<p>公开群会出现在共享群首页，任何人都可以加入；不公开的群只能由群成员邀请，或扫描群成员的二维码加入。</p>`

export default [
  service('bizgroup/api.php', { ...conversations, ...contacts, ...groups, ...sharing, ...profile, 'ueditor/index': editorUpload }),
  chatSocket,
  service('bizgroup/rules', { '': () => new WebPage('群规与须知', rules) }),
]
