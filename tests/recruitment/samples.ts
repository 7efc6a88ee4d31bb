/*
 * Gives recruitment screens the query they need when opened on their own. Each entry is plain
 * text, so the screen opens for the usual signed-in member with nothing stored.
 */
import type { Samples } from '../samples'

export default {
  'pages/recruitment/user/tabidentity': 'identity=1',
  'pages/recruitment/recruit/user/address/save': 'id=1',
  'pages/recruitment/recruit/user/company/file/list': 'type=1',
  'pages/recruitment/recruit/user/company/file/save': 'type=1&id=1',
  'pages/recruitment/recruit/user/jobs/jobupdate': 'id=1',
  'pages/recruitment/jobhunt/list/jobDetail': 'id=1',
  'pages/recruitment/recruit/list/resumeDetail': 'id=1',
  'pages/recruitment/jobhunt/user/edit/job': 'id=411',
} satisfies Samples
