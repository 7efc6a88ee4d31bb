/** Projects and teams as the lists give them. */
import { areaName, placeOf, projectCategories } from './choices'
import type { Project, Team } from './types'

/**
 * Turns stored records into rows for display, with area ids and auth keys replaced by their names.
 * typeOf goes from a category up to its group, so a project's category must exist in
 * projectCategories.
 */
export const authNames = { company: '企业认证', person: '个人认证' }

/** 1 a plain project, 2 a procurement, 3 a bid result. */
export const typeOf = ({ category }: Project) => placeOf(projectCategories, category)!.group.type

/**
 * views is copied when the row is built; a visit has to be counted before that to show.
 */
export const projectRow = (project: Project) => ({
  id: project.id,
  tags_icon: `sandbox://images/engineering-tag-${typeOf(project)}.png`,
  title: project.title,
  auth_type_name: authNames[project.auth],
  province_city: areaName(project.city),
  price: String(project.price),
  unit: '万元',
  deadline_time: project.deadline ? `截止 ${project.deadline}` : '长期有效',
  access_count: project.views,
})

export const teamRow = (team: Team) => ({
  id: team.id,
  avatar: team.avatar,
  nickname: team.name,
  auth_type_name: authNames[team.auth],
  province_city: areaName(team.city),
  introduce: team.introduce,
})
