import { regionindex } from '@/api/engineering'
import { useLoading } from '@/composables/record'

/** The provinces with their cities. */
export const useRegions = () => useLoading(async () => (await regionindex()).data?.data ?? [])
