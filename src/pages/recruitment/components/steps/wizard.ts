/** What the resume wizard has gathered lives in the store, and so survives a restart. */
import type { UserResume } from '@/api/boss/resume'
import { commit, state } from '@/store'

export const gathered = (): UserResume => state.boss.userResume ?? {}

export const gather = (answers: UserResume) => commit('UPDATE_USERRESUME', { ...gathered(), ...answers })

/** Texts as the chips that stand for themselves. */
export const asOptions = (texts: string[]) => texts.map((text): [string, string] => [text, text])
