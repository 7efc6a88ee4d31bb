/** What a member hands in for an enterprise, through the member service's shop plug-in. */
import { pluginsindex } from '.'

/** Those ending in "front", "back", "license" and "logo" hold the address of a picture. */
export type Material =
  | `operator_${'name' | 'idcard_number' | 'idcard_front' | 'idcard_back' | 'mobile'}`
  | `company_${'name' | 'number' | 'license'}`
  | 'logo'
  // The legal person's.
  | `idcard_${'name' | 'number' | 'front' | 'back' | 'mobile'}`

export type Materials = Partial<Record<Material, string>>

const shop = <T>(pluginsaction: string, fields: object) =>
  pluginsindex<T>({ pluginsname: 'shop', pluginscontrol: 'index', pluginsaction, ...fields })

/** The materials as saved last, and the route of the agreement. `account_type` 1 founds an enterprise, 2 joins one. */
export const enterpriseInfo = (data: { account_type: 1 | 2 }) =>
  shop<Materials & { company_agreement?: string } | null>('info', data)
export const enterpriseApply = (data: Materials & { is_draft: 0 | 1 }) => shop('apply', data)
/** Names the enterprise to join. */
export const enterpriseAddMain = (data: { company_name: string, company_number: string }) => shop('addmain', data)
