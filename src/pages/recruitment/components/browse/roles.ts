/** What tells the two roles apart on the screens that they share. */
export interface Role {
  identity: 1 | 2
  /** Where the role's screens stand. */
  folder: string
  /** What the role looks for: the name of its list in the bottom bar. */
  listName: string
  /** The identity of the other role, and what invites to it. */
  other: { identity: 1 | 2, invitation: string }
  /** The picture at the top left of the home. */
  mark: string
}

export const jobSeeker: Role = {
  identity: 1,
  folder: '/pages/recruitment/jobhunt',
  listName: '职位',
  other: { identity: 2, invitation: '我要招人' },
  mark: '1.png',
}

export const employer: Role = {
  identity: 2,
  folder: '/pages/recruitment/recruit',
  listName: '牛人',
  other: { identity: 1, invitation: '我要找工作' },
  mark: '1-1.png',
}
