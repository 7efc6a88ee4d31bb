import type { WorkAddress } from '@/api/boss'
import type { Id } from '@/api/service'

/** An address as a job names it. The address list hands one to the screen beneath as `reFresh`. */
export interface PickedAddress {
  id: Id
  name: string
}

export const addressList = '/pages/recruitment/recruit/user/address/index'

export const regionsOf = ({ province_name, city_name, county_name }: Partial<WorkAddress>) =>
  [province_name, city_name, county_name].filter(Boolean)

export const picked = (address: WorkAddress): PickedAddress =>
  ({ id: address.id, name: [...regionsOf(address), address.address].join('') })

export const defaultAmong = (addresses: WorkAddress[]) =>
  addresses.find(({ is_default }) => Number(is_default) === 1)
