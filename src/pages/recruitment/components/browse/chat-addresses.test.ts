/*
 * Compares whole addresses for both roles, so that a changed separator or a moved token fails. The
 * cases go from no partner to a partner with a job; sources are decoded again to show what the
 * chat would read.
 */
import { expect, test } from 'vitest'
import { hosts } from '@/config'
import { employerChat, jobSeekerChat, jobSource } from './chat-addresses'

const plugin = `${hosts.recruitment}/?s=plugins/index/pluginsname/chat/pluginscontrol/`
const withMember = 'index/pluginsaction/index/client_type/app/chat_user/7/chat_type/shop.html&token=T'

// A `uid` of "undefined" parses to no partner, and the job is then left out too. In the last case
// "+" becomes %2B and then %252B.
test.each([
  [{}, 'work/pluginsaction/index/client_type/app/token/T'],
  [{ uid: '0' }, 'work/pluginsaction/index/client_type/app/token/T'],
  [{ uid: 'undefined', data_id: '3' }, 'work/pluginsaction/index/client_type/app/token/T'],
  [{ uid: '7' }, withMember],
  [
    { uid: '7', data_id: '3', source: 'a+b/c=' },
    'index/pluginsaction/index/client_type/app/data_type/goods/chat_user/7/data_id/3/source/a%252Bb%252Fc%253D/chat_type/shop/token/T.html',
  ],
])('a job seeker with %o', (query, rest) => expect(jobSeekerChat(query, 'T')).toBe(plugin + rest))

// A negative `uid` is raised to 0, which means no partner.
test.each([
  [{}, 'work/pluginsaction/index/client_type/app?token=T'],
  [{ uid: '-1' }, 'work/pluginsaction/index/client_type/app?token=T'],
  [{ uid: '7' }, withMember],
])('an employer with %o', (query, rest) => expect(employerChat(query, 'T')).toBe(plugin + rest))

test('the customer service is told the source, and no partner', () => {
  // Two decodings undo the two encodings of a value in the path.
  const [, source = ''] = /client_type\/h5\/source\/([^/]+)\.html\?token=T$/.exec(employerChat({ type: 'service', uid: '7' }, 'T')) ?? []
  expect(atob(decodeURIComponent(decodeURIComponent(source)))).toBe(`${hosts.chatSource}/`)
})

test('the source of a job is the address of its page', () => {
  expect(atob(jobSource('12'))).toBe(`${hosts.recruitment}/?s=goods/index/id/12.html`)
})
