import { goBack, openScreen } from '@/platform/screens'

/** What a header's arrow does: a fixed target opens on top, however the member came here. */
export const leaveFor = (linkUrl?: string) => linkUrl ? openScreen(linkUrl) : goBack()
