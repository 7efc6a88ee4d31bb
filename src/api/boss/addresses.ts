/*
 * Reads and keeps work addresses over the recruitment client; list and detail replies may be null
 * or lack `data`, so a caller checks both.
 */
import type { Flag, Id } from '@/api/service'
import { bossRequest as request } from './request'

export interface AddressForm {
  /**
   * Left out of a form that has no stored address behind it yet.
   */
  id?: Id
  /** The contact person. */
  name: string
  tel: string
  /** Ids of the regions; not every city has districts. */
  province: Id
  city: Id
  county?: Id
  address: string
  is_default: Flag
}

export interface WorkAddress extends AddressForm {
  /**
   * Required here, so the id of a listed row fits the calls below without a check.
   */
  id: Id
  province_name?: string
  city_name?: string
  county_name?: string
}

export const userAddress = () => request.get<{ data?: WorkAddress[] } | null>('useraddress/index')
export const userAddressDetail = (address: { id: Id }) => request.get<{ data?: WorkAddress } | null>('useraddress/detail', address)
export const userAddressSave = (address: AddressForm) => request.post('useraddress/save', address)
export const userAddressSetdefault = (address: { id: Id }) => request.get('useraddress/setdefault', address)
export const userAddressDelete = (address: { id: Id }) => request.get('useraddress/delete', address)
