/** Previews, reviews, the union and favourites; a shop's lives. */
import { anchorById, anchors, fansOf, type Live, liveById } from '../../data/live'
import { categories, liesIn } from '../../data/live/categories'
import { listed, timeOf } from '../../data/live/listing'
import { picture, screen } from '../../data/live/menus'
import { forMember, memberByPhone, memberOf } from '../../data/members'
import { toggle } from '../../data/rows'
import { unseal } from '../../data/sealing'
import { type Call, datasOf, refuse, Reply, type Service } from '../../service'

/**
 * Answers the lists of lives and anchors, and the review of a single live. One route serves four
 * lists, chosen by from; three of them share the same filter, sorting and row form, while the
 * union lists anchors. A shop asks for its lives by its owner's sealed phone number and gets rows
 * of another form. Opening a review adds a view and so moves it up when sorted by heat; marking it
 * as a favourite changes the live's collectedBy, which the favourites list reads.
 */
const listMenu = {
  sort: [{ name: '最新', value: 0 }, { name: '最热', value: 1 }],
  authType: [{ name: '全部', value: 1 }, { name: '企业', value: 2 }, { name: '个人', value: 3 }],
}

const banners = (...subjects: string[]) => subjects.map(subject => ({ adv_cover: picture(`banner-${subject}`) }))

function entry(live: Live) {
  const shown = { id: live.id, img: live.cover, time: timeOf(live), title: live.title, adv: null }
  // Announced lives count bookings and offer a button to book; running and ended ones count views.
  return live.stage === 'announced'
    ? { ...shown, book: `${live.bookedBy.length}人已预约`, button: '预约', detail_url: screen(`liveuniondetails?auth_type=2&id=${live.id}`) }
    : { ...shown, book: `${live.views}人次观看`, detail_url: screen('viewlivereview') }
}

function filtered(lives: Live[], data: Call['data']) {
  // Adding both counts lets one sort serve previews and reviews: 120 views and 15 bookings make
  // 135.
  const heat = ({ views, bookedBy }: Live) => views + bookedBy.length
  // '1' lets everything through, '2' takes companies, and other values take individuals. A live
  // whose anchor is not found passes only with '1'.
  const rows = lives.filter(live => data.authtype === '1' || anchorById(live.anchor)?.isCompany === (data.authtype === '2'))
  // filter has made a new array, so sorting in place leaves the caller's order alone. Without '1'
  // the given order stays.
  if (data.sort === '1') rows.sort((one, other) => heat(other) - heat(one))
  return { ...datasOf(rows.map(entry), data), list_menu: listMenu }
}

/** A category of the second level joins the row while it is chosen. */
function union(data: Call['data']) {
  // A missing cid becomes NaN, which is falsy like 0, so both show all anchors.
  const cid = Number(data.cid)
  const rows = anchors().filter(anchor => !cid || anchor.categories.some(id => liesIn(id, cid))).map(anchor => ({
    id: anchor.id,
    img: listed().find(live => live.anchor === anchor.id)?.cover ?? anchor.avatar,
    title: anchor.name,
    book: `${fansOf(anchor.id).length}人关注`,
    detail_url: screen(`liveuniondetails?auth_type=${Number(anchor.isCompany)}&id=${anchor.id}`),
    adv: null,
  }))
  // A chosen child comes right after its parent: with first-level categories 1 and 2 and child 11
  // of 1 chosen, the row is 1, 11, 2.
  const row = categories.flatMap(first => [first, ...first.children!.filter(({ id }) => id === cid)])
  return {
    ...datasOf(rows, data),
    slide_adv: banners('alliance', 'settle'),
    categories: [{ id: 0, title: '全部' }, ...row.map(({ id, title }) => ({ id, title }))],
  }
}

/**
 * Numbers start at 1 because a status of 0 in live/livelist asks for all.
 */
const shopStatus = { running: 1, announced: 2, ended: 3 }

const shopLive = (live: Live) => ({
  topic: `${timeOf(live)} ${live.title}`,
  title: live.title,
  img: live.cover,
  view_count: live.views,
  status: shopStatus[live.stage],
  room_id: live.id,
  uid: live.anchor,
  video_url: live.video,
})

function reviewAsked({ data }: Call) {
  const live = liveById(data.id)
  // A live that is not over or has no video is refused like one that does not exist.
  return live?.stage === 'ended' && live.video ? live : refuse('直播回顾不存在')
}

export const lists: Service['paths'] = {
  'live/livemix'(call) {
    const { data } = call
    switch (data.from) {
      case 'union': return union(data)
      case 'preview': return { ...filtered(listed('announced'), data), slide_adv: banners('live', 'event') }
      case 'livelist': return { ...filtered(listed('ended'), data), slide_adv: banners('live', 'college') }
      case 'favorite': {
        // Only the favourites need to know the member; the other lists do without.
        const { id } = memberOf(call)
        return filtered(listed('ended').filter(live => live.collectedBy.includes(id)), data)
      }
      default: refuse('列表不存在')
    }
  },

  'live/livelist'({ data }) {
    const owner = memberByPhone(unseal('live', data.mobile))
    // An unknown phone number leaves owner undefined, which matches no anchor, so both lists come
    // back empty.
    const rows = listed().filter(live => live.anchor === owner?.id).map(shopLive)
    const status = Number(data.status)
    // advance holds running and announced lives, untouched by the status filter and the paging
    // that apply to list.
    return {
      advance: rows.filter(live => live.status !== shopStatus.ended),
      list: datasOf(rows.filter(live => !status || live.status === status), data),
    }
  },

  'live/livereviewshare': forMember(({ id }, call) => {
    const live = reviewAsked(call)
    live.views++
    return {
      video_url: live.video,
      is_favorete: Number(live.collectedBy.includes(id)),
      href: `sandbox://live/review/${live.id}`,
      title: live.title,
      summary: `${anchorById(live.anchor)?.name}的直播回顾`,
      imageUrl: live.cover,
    }
  }),

  'live/favorite': forMember(({ id }, call) => new Reply(toggle(reviewAsked(call).collectedBy, id) ? '收藏成功' : '已取消收藏')),
}
