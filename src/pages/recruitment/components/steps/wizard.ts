/** What the resume wizard has gathered lives in the store, and so survives a restart. */
import { reactive } from 'vue'
import type { UserResume } from '@/api/boss/resume'
import { commit, state } from '@/store'

export const gathered = (): UserResume => state.boss.userResume ?? {}

export const gather = (answers: UserResume) => commit('UPDATE_USERRESUME', { ...gathered(), ...answers })

/** A step's answers: those given before, and for the others what the step begins with. */
export function answersOr<Answers extends object>(blank: Answers, given: object = gathered()) {
  const held = given as Partial<Answers>
  const answers = reactive({ ...blank }) as Answers
  for (const field of Object.keys(blank) as (keyof Answers)[]) answers[field] = held[field] ?? blank[field]
  return answers
}

/** Texts as the chips that stand for themselves. */
export const asOptions = (texts: string[]) => texts.map((text): [string, string] => [text, text])
