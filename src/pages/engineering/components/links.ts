/*
 * Opens the details of a project or a team, with the id encoded as text for the query.
 */
import type { Id } from '@/api/service'
import { encode, openScreen } from '@/platform/screens'

export const openProject = ({ id }: { id: Id }) => openScreen(`/pages/engineering/projectdetails?id=${encode(String(id))}`)
export const openTeam = ({ id }: { id: Id }) => openScreen(`/pages/engineering/teamdetails?id=${encode(String(id))}`)
