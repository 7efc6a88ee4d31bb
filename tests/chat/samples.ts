import type { Samples } from '../samples'

/** 13800138000 owns the group 1, is a friend of 10002, and has a request of 10007's waiting. */
export default {
  'pages/quotientgroup/businessgroup_chat': 'type=1&user_id=10002',
  'pages/quotientgroup/chatsettings': 'user_id=10002',
  'pages/quotientgroup/chatrecordsearch': 'type=1&user_id=10002',
  'pages/quotientgroup/groupchatset': 'bizgroup_id=1',
  'pages/quotientgroup/businessgroup_groupaddmember': 'bizgroup_id=1',
  'pages/quotientgroup/businessgroup_groupremovemember': 'bizgroup_id=1',
  'pages/quotientgroup/businessgroup_friendinfodetails': 'user_id=10002',
  'pages/quotientgroup/businessgroup_alreadyfrienddetails': 'user_id=10002',
  'pages/quotientgroup/businessgroup_settingsremark': 'user_id=10002',
  'pages/quotientgroup/businessgroup_commongroupchat': 'user_id=10002',
  'pages/quotientgroup/businessgroup_applyfriend': 'user_id=10021&source=1',
  'pages/quotientgroup/businessgroup_detaileddata': 'user_id=10007',
  'pages/quotientgroup/businessgroup_groupcode': 'bizgoup_id=1',
  'pages/quotientgroup/businessgroup_joingroupchat': 'bizgroup_id=4&share_user_id=10002',
} satisfies Samples
