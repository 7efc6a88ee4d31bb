/**
 * The phone passes from one member to the next. Whatever is stored is the member's and goes with them, unless it is
 * named here as the phone's. A session that has only expired hands nothing over: its member may sign in and go on.
 */
import { emit, on } from '@/platform/events'
import { closeScreensBeneath, onUnload } from '@/platform/screens'
import { forget, store, stored, storedKeys, type StoredValues } from '@/platform/storage'
import { commit } from '@/store'

type Key = keyof StoredValues

declare module '@/platform/storage' {
  interface StoredValues {
    /** Phone number of the member whose things are on the phone; empty where the sign-in didn't tell it. */
    holder: string
    /** The drafts of a member who has left, by their keys, until that member is back. */
    [key: `shelf_${string}`]: Record<string, object>
  }
}

const phoneKeys: Key[] = [
  'deviceId',
  'versionCode',
  'versionUpgrade',
  'guidePage',
  'allCityData',
  // How things are laid out
  'levitatedSphere',
  'layoutMode',
  'supply_store_layout_style',
  'knowldege_layout_style',
  'engineeringtype',
  // What a link has left for whoever comes next
  'referrer',
  'dsp_show',
  // The waits between two text messages
  'countDown',
  'verificationCodeTime',
]

const draftKeys = () => storedKeys('draft_')

/** For an account that is closed for good. */
export const discardDrafts = () => draftKeys().forEach(forget)

/** The member stays the same under another number. */
export const noteNewNumber = (phone: string) => store('holder', phone)

/** For a screen that stores something as it closes: by then that would be the next member's. */
export const onMemberLeft = (run: () => void) => onUnload(on('memberLeft', run))

/** Leaves nothing of the member in sight, in any area. The screen on top is the caller's to see to. */
export function dismissMember(spared: readonly Key[] = []) {
  const holder = stored('holder')
  const drafts = draftKeys().map(key => [key, stored(key)])
  const staying = [...phoneKeys, ...spared, ...storedKeys('shelf_')]
  emit('memberLeft')
  for (const logOut of ['LOGOUT', 'group/LOGOUT', 'union/LOGOUT', 'school/LOGOUT'] as const) commit(logOut)
  commit('UPDATE_USERRESUME', null)
  commit('UPDATE_CONPANY_USERRESUME', null)
  commit('setBroadcaster', { broadcaster: {} })
  for (const key of storedKeys('') as Key[]) if (!staying.includes(key)) forget(key)
  if (holder && drafts.length) store(`shelf_${holder}`, Object.fromEntries(drafts))
  void closeScreensBeneath()
}

/**
 * Comes before every new token. Without a number the member counts as another one. What a guest has begun stays, and
 * so does what is `spared`: stored for this very sign-in.
 */
export function admitMember(phone = '', spared: readonly Key[] = []) {
  const holder = stored('holder')
  if (holder !== undefined && (!phone || phone !== holder)) dismissMember(spared)
  store('holder', phone)
  const shelf = stored(`shelf_${phone}`) ?? {}
  forget(`shelf_${phone}`)
  for (const [key, draft] of Object.entries(shelf)) if (!stored(key as Key)) store(key as `draft_${string}`, draft)
}
