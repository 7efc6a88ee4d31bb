import type { ChoiceGroup } from '@/api/engineering'

/** A group's place in its list, and an entry's place in that group. */
export type Positions = [group: number, item: number]

/** The group and the entry at these places, as far as they are there. */
export function chosenAt<Group extends ChoiceGroup>(groups: Group[] | undefined, positions?: Positions | null) {
  const group = positions ? groups?.[positions[0]] : undefined
  return { group, item: positions ? group?.items?.[positions[1]] : undefined }
}
