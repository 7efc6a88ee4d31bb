import { userbankaccountMylist } from '@/api/group'
import { type Start, useLoading } from '@/composables/record'

/** The bank cards that the member has stored. */
export const useBankCards = (starts: Start) =>
  useLoading(async () => (await userbankaccountMylist()).data?.data ?? [], { starts })
