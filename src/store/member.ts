/** Whose app it is at the moment. */
import { getCurrentScope, hasInjectionContext, inject, ref } from 'vue'
import { screenKey } from '@/platform/screens'
import { stored } from '@/platform/storage'

let turn = 0
/** Counts the members, and the guests between them, since the app has started. */
export const currentTurn = () => turn

const sessions = ref(0)
/** Has drawn anew what `isSignedIn` decides. */
export const noteSession = () => void sessions.value++

/** Begins with another member and with a sign-out. What was asked before is answered too late. */
export function beginTurn() {
  turn++
  noteSession()
}

/** The one meaning of "signed in", in every area. */
export function isSignedIn() {
  const isMember = sessions.value >= 0 && !!stored('token')
  // What is drawn by it follows a sign-in. What a component settles as it is created can't, so that the whole screen is
  // made anew; there is a scope only then.
  const screen = !isMember && getCurrentScope() && hasInjectionContext() && inject(screenKey, undefined)
  if (screen) screen.isForGuest = true
  return isMember
}
