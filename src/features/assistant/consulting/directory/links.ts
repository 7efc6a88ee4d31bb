/*
 * Builds the addresses of the consultation and list screens from their query values and opens
 * them.
 */
import type { Id } from '@/api/service'
import { withQuery } from '@/platform/request'
import { openScreen } from '@/platform/screens'

export const listRoute = '/pages/brain/IndustryConsulting/list'

export const openConsultation = (id: Id | undefined, name: string | undefined, scene: Id) =>
  openScreen(withQuery('/pages/brain/IndustryConsulting/ini', { type: 1, id, name, scene }))

/**
 * The company's name travels as `title`; type and scene are fixed.
 */
export const openEmployees = ({ id, company_name }: { id: Id, company_name?: string }) =>
  openScreen(withQuery(listRoute, { type: 1, scene: 1, id, title: company_name }))
