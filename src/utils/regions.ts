/** The app's own table of provinces, cities and districts. It is large: load it only where a member chooses from it. */
import names from './regions.json'

/** A region of this table or of the legacy backend's; this table knows no codes. */
export interface Region {
  name: string
  code: string | null
  city?: Region[]
  area?: Region[]
}

export interface RegionTree {
  version: number
  areas: Region[]
}

const regions: RegionTree = {
  version: 2,
  areas: Object.entries(names as Record<string, Record<string, string[]>>).map(([name, cities]) => ({
    name,
    code: null,
    city: Object.entries(cities).map(([name, districts]) => ({
      name,
      code: null,
      area: districts.map(name => ({ name, code: null })),
    })),
  })),
}

export default regions
