import { userbankaccountMylist } from '@/api/group'
import { useLoading } from '@/composables/record'

/** The bank cards that the member has stored. */
export const useBankCards = () => useLoading(async () => (await userbankaccountMylist()).data?.data ?? [])
