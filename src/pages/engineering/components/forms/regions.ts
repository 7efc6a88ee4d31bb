import { regionindex } from '@/api/engineering'
import { useLoading } from '@/composables/record'
import { onLoad } from '@/platform/screens'

/** The provinces with their cities, asked for as the screen opens. */
export function useRegions() {
  const regions = useLoading(async () => (await regionindex()).data?.data ?? [])
  onLoad(regions.load)
  return regions
}
