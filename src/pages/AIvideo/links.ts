/*
 * Opens a studio link through the app's menu opener, after calling `leaveTask`.
 */
import { leaveTask, type StudioLink } from '@/api/aivideo'
import { type OpeningRule, openMenuItem } from '@/links/menu'

export function openStudioLink({ event_type, url }: StudioLink, rule?: OpeningRule) {
  leaveTask()
  return openMenuItem({ event_type, event_value: url }, rule)
}
