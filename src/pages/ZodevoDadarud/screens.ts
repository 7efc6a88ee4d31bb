/*
 * Declares this portal's screens through the shared course helper.
 */
import { portalScreens } from '@/features/courses/shared-screens'

export default portalScreens('ZodevoDadarud', '金财')
