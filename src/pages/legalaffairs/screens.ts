/*
 * Joins two screens of its own with the shared portal ones, which come last and so win on an equal
 * key.
 */
import { portalScreens } from '@/features/courses/shared-screens'
import { screens } from '@/platform/screens'

export default {
  ...screens('pages/legalaffairs', {
    index: { title: '法务', ownBar: true },
    legalaffairscourse: { title: '法务', ownBar: true },
  }),
  ...portalScreens('legalaffairs', '法务'),
}
