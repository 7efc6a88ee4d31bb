import type { StudioLink } from '@/api/aivideo'
import { type OpeningRule, openMenuItem } from '@/utils/menu'

export const openStudioLink = ({ event_type, url }: StudioLink, rule?: OpeningRule) =>
  openMenuItem({ event_type, event_value: url }, rule)
