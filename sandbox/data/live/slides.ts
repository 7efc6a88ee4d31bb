import { state } from '../../state'
import { applicationOf, findCompany } from '../alliance'
import type { Member } from '../members'

type Slides = NonNullable<ReturnType<typeof findCompany>>['slides']

/** A member's brand publicity. It starts as the slides of their company in the alliance. Change it in place. */
export const slidesOf = (member: Member) => state<Record<number, Slides>>('live-slides', () => ({}))[member.id]
  ??= structuredClone(findCompany(applicationOf(member)?.id)?.slides ?? [])
