/** What a screen shows of a member. For a guest nothing is asked, and she has nothing. */
import type { ServiceReply } from '@/api/service'
import { useRecord, useRows } from '@/composables/record'
import { isSignedIn } from '@/store/member'

/** A member whose session has expired meanwhile still asks: the service then says so, and she can sign in again. */
export function forMembers<Args extends unknown[], T>(ask: (...args: Args) => Promise<ServiceReply<T>>) {
  let wasMember = false
  return async (...args: Args): Promise<ServiceReply<T>> =>
    (wasMember ||= isSignedIn()) ? ask(...args) : { code: 0, msg: '', data: null as T }
}

export const useMemberRecord = <T extends object>(ask: () => Promise<ServiceReply<T | null>>) =>
  useRecord(forMembers(ask), { starts: 'onShow' })

export const useMemberRows = <Row>(ask: () => Promise<ServiceReply<Row[] | null>>) =>
  useRows(forMembers(ask))
