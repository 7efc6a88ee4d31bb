/*
 * Pairs page paths of the live section with sample query strings, written without a question mark,
 * so that the pages can be opened with parameters.
 */
import type { Samples } from '../samples'

/**
 * `satisfies` checks the entries against `Samples` but keeps the exact keys in the exported type.
 */
export default {
  'pages/livebroadcast/audiencelive': 'room_id=102&broadcaster_id=10002',
  'pages/livebroadcast/chatpage': 'room_id=1&to_uid=10002',
  'pages/livebroadcast/livereview': 'pagename=直播回顾',
  'pages/livebroadcast/viewlivereview': 'id=301',
  'pages/livebroadcast/shoplive': 'shop_name=静怡茶事&mobile=13800138000',
  'pages/livebroadcast/liveuniondetails': 'auth_type=2&id=202',
  'pages/livebroadcast/toexamineunionteam': 'uid=10018&team_id=10001',
  'pages/livebroadcast/Settledexamine': 'uid=10019&team_id=10001',
  'pages/livebroadcast/publicizeedit': 'id=10101',
  'pages/livebroadcast/violationdetails': 'id=4',
  'pages/livebroadcast/appeal': 'id=301',
  'pages/livebroadcast/appealdetails': 'id=1',
} satisfies Samples
