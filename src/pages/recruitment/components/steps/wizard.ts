/** What the resume wizard has gathered lives in the store, and so survives a restart. */
import type { UserResume } from '@/api/boss/resume'
import { commit, state } from '@/store'
import { twoDigits } from '@/utils/clock'
import { momentOf } from '@/utils/date-wheels'

export const gathered = (): UserResume => state.boss.userResume ?? {}

export const gather = (answers: UserResume) => commit('UPDATE_USERRESUME', { ...gathered(), ...answers })

export const thisMonth = () => momentOf(new Date()).slice(0, 2).map(twoDigits).join('-')

/** Texts as the chips that stand for themselves. */
export const asOptions = (texts: string[]) => texts.map((text): [string, string] => [text, text])
