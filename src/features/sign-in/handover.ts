/**
 * The phone passes from one member to the next. Whatever is stored is the member's and goes with them, unless it is
 * named here as the phone's. A session that has only expired hands nothing over: its member may sign in and go on.
 */
import { SessionOver } from '@/api/call'
import { emit, on } from '@/platform/events'
import { reloadApp } from '@/platform/reload'
import {
  closeScreensBeneath,
  goHome,
  onUnload,
  reloadScreens,
  renewScreens,
  type Screen,
  stack,
} from '@/platform/screens'
import { forget, onStoredElsewhere, store, stored, storedKeys, type StoredValues } from '@/platform/storage'
import { commit } from '@/store'
import { beginTurn, noteSession } from '@/store/member'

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

/** Also what is written in chats and forms and hasn't arrived. */
const draftKeys = () => [...storedKeys('draft_'), ...storedKeys('unsent_'), ...storedKeys('written_'), ...storedKeys('doubt_')]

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
  const staying = [...phoneKeys, ...spared, ...storedKeys('shelf_'), ...storedKeys('begun_')]
  beginTurn()
  emit('memberLeft')
  for (const logOut of ['LOGOUT', 'group/LOGOUT', 'union/LOGOUT', 'school/LOGOUT'] as const) commit(logOut)
  commit('UPDATE_USERRESUME', null)
  commit('UPDATE_CONPANY_USERRESUME', null)
  commit('setBroadcaster', { broadcaster: {} })
  for (const key of storedKeys('') as Key[]) if (!staying.includes(key)) forget(key)
  if (holder && drafts.length) store(`shelf_${holder}`, Object.fromEntries(drafts))
  void closeScreensBeneath()
}

/** What screens have drawn and loaded for a guest, or for a session that had expired, doesn't outlast the sign-in. */
function showMember() {
  noteSession()
  renewScreens()
  reloadScreens()
}

interface Admission {
  /** Where it is unknown, the member counts as another one. */
  phone?: string
  /** Stores the token. */
  keep: () => void
  /** The sign-in: a reply that comes after the member has left it admits nobody. */
  screen?: Screen
  /** Stored for this very sign-in, and stays. */
  spared?: readonly Key[]
}

/** Every sign-in passes here. What a guest has begun stays. Tells whether it is still the same member. */
export function admitMember({ phone = '', keep, screen, spared }: Admission) {
  if (screen && !stack.includes(screen)) throw new SessionOver('登录已取消')
  const holder = stored('holder')
  const isSame = !!phone && phone === holder
  if (holder === undefined) beginTurn()
  else if (!isSame) dismissMember(spared)
  const shelf = stored(`shelf_${phone}`) ?? {}
  forget(`shelf_${phone}`)
  for (const [key, draft] of Object.entries(shelf)) if (!stored(key as Key)) store(key as `draft_${string}`, draft)
  for (const key of storedKeys('begun_')) {
    store(key.replace('begun', 'written') as `written_${string}`, stored(key)!)
    forget(key)
  }
  keep()
  // The last to be stored: other tabs go by it.
  store('holder', phone)
  showMember()
  return isSame
}

/** Another tab has signed a member in or out, and all that is stored is the next one's already. */
export function followOtherTabs() {
  onStoredElsewhere(async (key, before, now) => {
    if (key !== 'holder') return
    if (before === null) return showMember()
    if (now !== null) return // the same member, under another number
    beginTurn()
    emit('memberLeft')
    for (const key of storedKeys('tab_') as Key[]) forget(key)
    await goHome()
    await reloadApp()
  })
}
