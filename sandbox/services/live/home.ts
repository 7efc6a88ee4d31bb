/** The live home and the member's own page. */
import { anchorById, anchors, fansOf, type Live } from '../../data/live'
import { listed, timeOf } from '../../data/live/listing'
import { centreMenus, footMenu, homeMenu, picture } from '../../data/live/menus'
import { slidesOf } from '../../data/live/slides'
import { forMember, type Member, visitorOf } from '../../data/members'
import { serviceChat } from '../../data/menus'
import { nameOf } from '../../data/video/people'
import { datasOf, refuse, type Service } from '../../service'
import { onTab, work, worksTabs } from '../video/works'

/**
 * Puts together the live home, the details for going live, and the member's own page with its
 * tabs. The home can be read without a login, while the other member routes go through forMember.
 * Running and ended lives take the same row form, so the app gets one mixed list. Being an anchor
 * is looked up by member id at each call, and the member's own data fills in where there is no
 * anchor. Works come from the video service and shop pictures from the member's slides.
 */
const room = (live: Live) => ({
  room_id: live.id,
  uid: live.anchor,
  status: live.stage === 'running' ? 1 : 2,
  cover_img: live.cover,
  play_url: live.video,
  title: live.title,
  visit: live.views,
  hold_time: timeOf(live),
  is_book: live.stage === 'running' ? '直播中' : '',
  adv: null,
})

/**
 * Stands in the home's list as a row among the rooms. Its adv is filled where a room's is null,
 * which tells the two apart.
 */
const advert = { adv: { adv_cover: picture('banner-settle') }, cover_img: 'sandbox://videos/city.jpg', play_url: 'sandbox://videos/city.mp4' }

/** The works are the member's short videos. */
const tabs = [{ title: '作品', tag: 'works' }, { title: '店铺', tag: 'shop' }, { title: '喜欢', tag: 'liked' }] as const

/**
 * A slide of type 2 is shown by its cover, others by their image. Number lets the type be text or
 * a number.
 */
const shopPictures = (member: Member) =>
  slidesOf(member).map(({ type, images_url, cover }) => ({ cover: Number(type) === 2 ? cover : images_url }))

export const home: Service['paths'] = {
  'banner/index': ({ data }) => data.func === 'foot' ? footMenu : [],

  'live/main'(call) {
    // At most six ended lives follow the running ones and the advert.
    const reviews = listed('ended').slice(0, 6)
    return {
      broadcaster: { isbroadcaster: anchorById(visitorOf(call)?.id) ? 1 : 0 },
      ad: ['live', 'alliance', 'college'].map(subject => ({ img: picture(`banner-${subject}`) })),
      menu: homeMenu,
      advance_sec: {
        topic: '即将开播',
        list: listed('announced').map(live => ({ img: live.cover, time: timeOf(live), title: live.title, book: live.bookedBy.length })),
      },
      list: { datas: [...listed('running').map(room), advert, ...reviews.map(room)] },
    }
  },

  'live/list': forMember(member => ({
    video_list: ['city', 'tea'].map(name =>
      ({ videourl: `sandbox://videos/live-${name}.mp4`, imgurl: `sandbox://videos/live-${name}.jpg` })),
    broadcaster: { isbroadcaster: anchorById(member.id) ? 1 : 0, title: `${member.nickname}的直播间`, category: 1, live_sak: 1 },
  })),

  'personal/info': forMember(member => {
    const { id, avatar, city } = member
    // Undefined for a member who is no anchor; the fields below then fall back to his own company,
    // an empty introduction and a check_status of 0.
    const anchor = anchorById(id)
    return {
      uid: id,
      avatar,
      nickname: nameOf(id),
      city,
      company: anchor?.isCompany ? anchor.name : member.company,
      intro: anchor?.intro ?? '',
      fans: fansOf(id).length,
      follow: anchors().filter(other => fansOf(other.id).includes(id)).length,
      check_status: anchor ? 1 : 0,
      chat: anchor ? serviceChat('union') : '',
      category: tabs,
      ...centreMenus(member),
    }
  }),

  'personal/categorylist': forMember((member, { data }) => {
    // Finding the tag among the tabs refuses unknown ones and narrows its type, so that it can
    // index worksTabs below.
    const { tag } = tabs.find(({ tag }) => tag === data.tag) ?? refuse('分类不存在')
    // The shop's pictures go out as a plain array without paging, unlike the works.
    if (tag === 'shop') return shopPictures(member)
    const works = onTab(worksTabs[tag], member, member).map(work)
    // The app sends the page size as pagesum, so it is passed on under the name page_size.
    return { ...datasOf(works, { ...data, page_size: data.pagesum! }), my_color: ['#dfeceb', '#efe6dc', '#e3e6f1'] }
  }),
}
