/** A page, as its visitors see it. */
import { goodsOf, knowsContacts, pageAsked, routeOf, sectionRoute, shownSlides, summaryOf } from '../../data/ip'
import { companyCodes, contacts, type Page, texts } from '../../data/ip/page'
import { memberById, now, visitorOf } from '../../data/members'
import { type Look, tile } from '../../data/pictures'
import { masked, nameOrPhone } from '../../data/record'
import { type Call, escapeHtml, pageOf, refuse, type Service } from '../../service'
import { linkTo } from '../union/directory'
import { listIn } from '../union/records'

/**
 * Builds what a visitor gets from a page: its head, navigation, sections, codes, news and visitor
 * list. Handlers find the page through pageAsked, then shape its stored sections for display. What
 * a caller may see of the contacts hangs on knowsContacts, which codesOf asks before adding the
 * owner's own code and sectionAsked asks before giving a contact's value. Opening the page as
 * another signed-in member also writes to page.visits, which the visitor list later reads.
 */
const lockedTip = '交换IP后才能查看联系方式'
const codesRoute = ({ id }: Page) => `/pages/ipmake/showcode?id=${id}`

/** The owner's own WeChat code is one of the contacts. */
const codesOf = (call: Call, page: Page) =>
  [...knowsContacts(visitorOf(call), page) ? ['service_weixin_qrcode'] as const : [], ...companyCodes]
    .flatMap(field => listIn<{ url: string, codename: string }>(page.sections[field]))
    .map(({ url, codename }) => ({ images_url: url, name: codename }))

/**
 * Lists the contacts that are filled in, without their values: event_value is just a route, so
 * this list can go to visitors who have not exchanged yet.
 */
const contactsOf = (page: Page) => [...contacts, ['service_weixin_qrcode', '微信', 'message-circle', 'green'] as const]
  .filter(([field]) => page.sections[field])
  .map(([field, name, icon]) => ({
    name,
    images_url: `sandbox://images/ip-contact/${icon}/${name}.png`,
    event_value: field === 'service_weixin_qrcode' ? codesRoute(page) : sectionRoute(page, field),
  }))

const entry = (title: string, icon: string, tone: Look['tone'], url: string) =>
  ({ title, icon: tile({ icon, tone }), url, type: url.startsWith('/') ? 'navigateTo' : 'webview' })

function navigationOf(call: Call, page: Page) {
  const written = texts.filter(([field]) => page.sections[field])
    .map(([field, title, icon, tone]) => entry(title, icon, tone, sectionRoute(page, field)))
  // An empty shop or code list leaves a 0 here, which filter(Boolean) removes below. The codes
  // depend on the caller, so two visitors of one page can get different entries.
  const offers = [
    goodsOf(page.owner).length && entry('商城', 'store', 'coral', `/pages/ipmake/supply?id=${page.id}`),
    codesOf(call, page).length && entry('二维码', 'qr-code', 'slate', codesRoute(page)),
    entry('IP价值', 'gem', 'violet', '/pages/ipmake/describevalue'),
    entry('合作须知', 'book-open-text', 'sky', 'sandbox://web/合作须知'),
  ]
  // Spreading a length of 0 adds nothing, so the keys one and three are absent, not empty, when
  // there is nothing for them.
  return {
    ...written.length && { one: { title: '了解我们', data: written } },
    two: { title: '服务与合作', data: offers.filter(Boolean) },
    ...shownSlides(page).length && { three: { title: '品牌宣传', data: [] } },
  }
}

/**
 * Keeps the visits newest first with one row per member and day. Someone who comes at 09:00 and
 * again at 15:00 is left with the 15:00 row, now at the front.
 */
function noteVisit(page: Page, member: number) {
  const time = now()
  // Relies on the first ten characters of the time being its date.
  const earlier = page.visits.filter(visit => visit.member !== member || visit.time.slice(0, 10) !== time.slice(0, 10))
  page.visits = [{ member, time }, ...earlier]
}

/**
 * Visits by members who can no longer be found are skipped. The gender number indexes the labels:
 * 0 is undisclosed and has no icon, 1 takes venus and 2 takes mars.
 */
const visitorsOf = ({ visits }: Page) => visits.flatMap(({ member, time }) => {
  const visitor = memberById(member)
  if (!visitor) return []
  const name = nameOrPhone(visitor)
  return {
    avatar: visitor.avatar,
    nickname: name,
    user_name_view: name,
    mobile: masked(visitor.phone),
    gender: ['保密', '女', '男'][visitor.gender],
    gender_icon: visitor.gender ? `sandbox://images/ip-gender-${visitor.gender === 1 ? 'venus' : 'mars'}.png` : '',
    add_time_text: time.slice(0, 16),
  }
})

/** An entry's id is that of its page and the name of its section. */
function sectionAsked(call: Call): { title: string, content: string }[] {
  // An id like 12-address splits into page 12 and section address.
  const [id, name] = (call.data.id ?? '').split('-')
  const page = pageAsked(call, id)
  const text = texts.find(([field]) => field === name)
  // Texts are answered before the contact check, so they are open to visitors who have not
  // exchanged.
  if (text) return [{ title: text[1], content: page.sections[text[0]] }]
  const [field, title] = contacts.find(([field]) => field === name) ?? []
  // An unknown section name gives an empty list instead of a refusal.
  if (!field) return []
  if (!knowsContacts(visitorOf(call), page)) refuse(lockedTip)
  const value = escapeHtml(page.sections[field])
  // The scheme turns the value into a link, for example tel: before a phone number. The address
  // has an empty one and is shown as plain text.
  const link = { contacts_tel: 'tel', contacts_mail: 'mailto', address: '' }[field]
  return [{ title, content: `<h3>${escapeHtml(page.sections.name)}</h3><p>${link ? `<a href="${link}:${value}">${value}</a>` : value}</p>` }]
}

const asked = (call: Call) => pageAsked(call, call.data.shop_id)

export const pages: Service['paths'] = {
  'shop/index/detail'(call) {
    const [viewer, page] = [visitorOf(call), pageAsked(call, call.data.id)]
    const { id, template_type, sections: { name, banner, logo } } = page
    // Without a viewer this compares undefined with the owner, so a guest counts as a visitor, yet
    // leaves no visit because the next line also wants a viewer.
    const isSelf = viewer?.id === page.owner
    if (viewer && !isSelf) noteVisit(page, viewer.id)
    // A guest is looked up as 0, which works as long as no follower has that id.
    const is_favor = Number(page.followers.includes(viewer?.id ?? 0))
    // The route must already carry a query, since share=1 is joined on with an ampersand.
    const url = linkTo(call, `${routeOf(page)}&share=1`)
    const share = { url, title: name, content: summaryOf(page), image: logo }
    return {
      shop: { id, template_type, name, banner, logo, share, is_favor },
      chat: `sandbox://web/${encodeURIComponent(name)}的客服`,
      brand: shownSlides(page),
      contact: contactsOf(page),
      is_self: Number(isSelf),
      is_interchange: Number(!isSelf && knowsContacts(viewer, page)),
      contact_tip: lockedTip,
    }
  },
  'shop/nav/navlist': call => navigationOf(call, asked(call)),
  'shop/nav/list': call => pageOf(sectionAsked(call), call.data),
  'shop/news/list': call => pageOf(asked(call).news, call.data),
  'shop/visit/list': call => pageOf(visitorsOf(asked(call)), call.data),
  'shop/goods/goodslist': call => pageOf(codesOf(call, asked(call)), call.data),
}
