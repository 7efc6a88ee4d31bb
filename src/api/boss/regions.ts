/** Region lists of the recruitment service: two calls, and two files that it serves beside them. */
import type { ServiceReply } from '@/api/service'
import { hosts } from '@/config'
import { Failure } from '@/platform/failures'
import { request } from '@/platform/request'
import { anonymous, bossRequest } from './request'

export interface City {
  id: number | string
  name: string
}

/** A region with those below it: a province, its cities, their districts. */
export interface CityTree extends City {
  items?: CityTree[] | null
}

export interface CityLetters {
  /** By initial letter. */
  cities: Record<string, City[]>
  hotCities: City[]
}

const files = { 1: '/data/citys.json', 2: '/data/cityTree.json' }

/** What each file holds. */
interface Lists {
  1: CityLetters
  2: CityTree[]
}

/** Kind 1 asks the cities by letter, any other the whole tree. */
export const getCity = (kind = 1) =>
  bossRequest.get(kind === 1 ? 'region/letter' : 'region/all', {}, anonymous)

/** Gives the whole response, whatever its status: the lists stand in `data.data`. */
export async function getCityJson<Kind extends 1 | 2 = 1>(kind = 1 as Kind, host: string = hosts.regions) {
  try {
    return await request<ServiceReply<Lists[Kind]>>({ url: host + files[kind] })
  } catch (cause) {
    throw new Failure('获取失败', { cause })
  }
}
