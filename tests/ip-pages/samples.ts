/*
 * Maps screens of the IP pages to the query that each is opened with: a shared template for the
 * section screens, a page id for nearly all others.
 */
import type { Samples } from '../samples'

/**
 * The suffix completes the route, so company yields both companyinput and companyeditor.
 */
const sectionScreens = [
  ...['head', 'contact', 'company', 'email', 'address', 'swiperupload', 'thumbnailload', 'codeload'].map(name => `${name}input`),
  ...['person', 'company', 'qualifications', 'Project', 'live', 'setlive'].map(name => `${name}editor`),
]

export default {
  ...Object.fromEntries(sectionScreens.map(name => [`pages/ipmake/${name}`, 'templatetype=default'])),
  'pages/ipmake/fillininfo': 'template_type=default',
  'pages/ipmake/customizedshow': 'id=1',
  'pages/ipmake/personIP6': 'id=503',
  'pages/ipmake/recentlyvisitor': 'id=501',
  'pages/ipmake/showcode': 'id=501',
  'pages/ipmake/engineeringpage': 'id=501-introduction',
  'pages/ipmake/supply': 'id=501',
  'pages/ipmake/detail': 'id=501',
} satisfies Samples
