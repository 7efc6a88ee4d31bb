/** What is chosen for a group, when it is made and later. */
import type { GroupCategory } from '@/api/bizgroup'

/** A place in a tree of categories. */
export interface CategoryChoice {
  branchId: GroupCategory['id']
  leaf?: Pick<GroupCategory, 'id' | 'name'>
}

/** The service names a group's category as its branch, with the chosen entry first; one that has none may be "". */
export const choiceOf = (branch?: GroupCategory | '' | null): CategoryChoice | undefined =>
  branch ? { branchId: branch.id, leaf: branch.items?.[0] } : undefined

/** By the number that the service knows them under. */
export const visibilities = ['公开(所有人可见)', '不公开(仅群成员可见)']

declare module '@/platform/storage' {
  interface StoredValues {
    /** The contacts ticked for a new group, on their way to its form: ids joined by commas. */
    tickuserid: string
    /** The same, while the form is open. */
    tab_ticked: string
  }
}
