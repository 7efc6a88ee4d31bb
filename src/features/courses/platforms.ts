/** The three course platforms: one design, and for each a record of its routes, its calls and its own ways. */
import type { CourseMember, Profile } from '@/api/courses'
import * as golden from '@/api/golden'
import * as legal from '@/api/legal'
import * as school from '@/api/school'
import type { Id, ServiceReply } from '@/api/service'
import type { ServiceWord } from '@/config'
import { useScreen } from '@/platform/screens'
import { commit } from '@/store'

type RouteKey = 'home' | 'tree' | 'detail' | 'confirm' | 'orders' | 'player' | 'study' | 'centre' | 'profile' | 'help'
  | 'join' | 'courses' | 'editor' | 'team' | 'lecturer' | 'evaluations' | 'evaluation'

export interface CoursePlatform {
  /** Names it to the customer service and the sign-in. */
  word: ServiceWord
  /** The word that the player sends a guest to the sign-in with. */
  playerWord: string
  routes: Record<RouteKey, string>
  user: typeof school.courseUserApi
  catalogue: typeof school.courseCatalogueApi
  pay: typeof school.coursePayApi
  uploadFiles: typeof school.uploadFiles
  banners: typeof school.bannerIndex
  member: () => Promise<ServiceReply<CourseMember | null>>
  saveProfile: (profile: Profile) => Promise<unknown>
  /** The list that a category of the tree opens; `type` is what the tree was opened with. */
  listOf: (category: Id, type?: string) => string
  /** Courses can be collected. */
  collects?: boolean
  /** Study records and player show the foot menu. */
  studyHasMenu?: boolean
  /** An application for a classroom leads on to the centre, unless it waits for its review; elsewhere one step back. */
  opensCentreAfterApplying?: boolean
  /** The avatar is deleted before another is chosen. */
  deletesAvatar?: boolean
  teamHeading?: string
  /** What the album is asked for, on the forms that say so. */
  albumPurposes?: { course: string, lecturer: string }
  /** Below "static/image/" of the picture host. */
  pictures: { shop: string, nobody: string, lecturer: string, institution: string }
}

/** Legal affairs and finance have a directory besides. */
export interface Portal extends CoursePlatform {
  name: string
  /** What its routes begin with. */
  area: string
  routes: Record<RouteKey | 'directory' | 'enterprise' | 'article', string>
  portal: typeof legal.coursePortalApi
  directory: typeof legal.directoryApi
  /** The home's ticker leaves out the way to the public notices. */
  announcement: boolean
  /** The home's entry pictures: a left and a right list, or one list two to a row. */
  entryPictures: 'halves' | 'pairs'
}

const college: CoursePlatform = {
  word: 'school',
  playerWord: 'school',
  routes: {
    home: '/pages/college/college',
    tree: '/pages/college/courseclassification',
    detail: '/pages/college/collegeDetails',
    confirm: '/pages/college/payment/confirm_order',
    orders: '/pages/college/user/order',
    player: '/pages/college/collegeList',
    study: '/pages/college/study',
    centre: '/pages/college/user/index',
    profile: '/pages/college/user/setup',
    help: '/pages/college/other/help',
    join: '/pages/college/user/join',
    courses: '/pages/college/user/coursepage',
    editor: '/pages/college/user/coursepage_from',
    team: '/pages/college/user/team',
    lecturer: '/pages/college/user/team_from',
    evaluations: '/pages/college/user/evaluate',
    evaluation: '/pages/college/user/evaluate_from',
  },
  user: school.courseUserApi,
  catalogue: school.courseCatalogueApi,
  pay: school.coursePayApi,
  uploadFiles: school.uploadFiles,
  banners: school.bannerIndex,
  async member() {
    const reply = await school.courseUserApi.userinfo()
    if (reply.data) commit('school/UPDATE_USERINFO', reply.data)
    return reply
  },
  saveProfile: school.courseUserApi.userinfoSave,
  listOf: (category, type) => `/pages/college/${type === 'live' ? 'livecoursepage' : 'coursepage'}?id=${category}`,
  collects: true,
  studyHasMenu: true,
  opensCentreAfterApplying: true,
  pictures: {
    shop: 'college/md.png',
    nobody: 'college/user/13.png',
    lecturer: 'college/join/2.png',
    institution: 'college/join/1.png',
  },
}

/** What legal affairs and finance have alike. Their screens are named "<folder>_<name>". */
function portalOn(service: Omit<typeof legal, 'bannerIndexLegal'>, folder: string, word: ServiceWord) {
  const route = (name: string) => `/pages/${folder}/${folder}_${name}`
  return {
    area: `pages/${folder}/`,
    word,
    playerWord: 'finance',
    routes: {
      home: route('index'),
      tree: route('courseclass'),
      detail: route('Detalls'),
      confirm: route('order'),
      // They have no purchase records of their own.
      orders: `${college.routes.orders}?platform=${word}`,
      player: route('courselist'),
      study: route('study'),
      centre: route('my'),
      profile: route('setup'),
      help: route('help'),
      join: route('join'),
      courses: route('mycourse'),
      editor: route('coursefrom'),
      team: route('team'),
      lecturer: route('teamfrom'),
      evaluations: route('evaluate'),
      evaluation: route('evaluatefrom'),
      directory: route('union'),
      enterprise: route('enterprise'),
      article: `/pages/${folder}/Richtext`,
    },
    user: service.courseUserApi,
    catalogue: service.courseCatalogueApi,
    pay: service.coursePayApi,
    portal: service.coursePortalApi,
    directory: service.directoryApi,
    uploadFiles: service.uploadFiles,
    banners: service.coursePortalApi.bannerindex,
    member: service.coursePortalApi.usertokenuserinfo,
    saveProfile: service.coursePortalApi.personalsave,
    listOf: (category: Id) => `${route('union')}?pagetype=course&category_id=${category}`,
    teamHeading: '讲师团队',
    pictures: {
      shop: 'golden/md.png',
      nobody: 'golden/notlogin_profileimg.png',
      lecturer: 'golden/join1.png',
      institution: 'golden/join2.png',
    },
  }
}

const portals: Portal[] = [
  {
    ...portalOn(legal, 'legalaffairs', 'legal'),
    name: '法务',
    announcement: false,
    entryPictures: 'halves',
    albumPurposes: { course: '课程封面和课程视频', lecturer: '设置讲师头像' },
  },
  {
    ...portalOn(golden, 'ZodevoDadarud', 'finance'),
    name: '金财',
    announcement: true,
    entryPictures: 'pairs',
    deletesAvatar: true,
    albumPurposes: { course: '课程封面和课程视频', lecturer: '设置用户头像' },
  },
]

export const portalNamed = (word?: string) => portals.find(portal => portal.word === word)

/** The portal that the calling component's screen belongs to. */
function portalOfScreen() {
  const { route } = useScreen()
  return portals.find(({ area }) => route.startsWith(area))
}

export const usePlatform = (): CoursePlatform => portalOfScreen() ?? college
/** For the screens that the college doesn't have. */
export const usePortal = () => portalOfScreen()!
