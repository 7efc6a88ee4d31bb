/*
 * Guards requests that make sense only for a member: a guest gets a successful-looking reply with
 * null data and no request is sent. Sign-in is checked at each call, so the same wrapped function
 * works after she signs in.
 */
import type { ServiceReply } from '@/api/service'
import { useRecord, useRows } from '@/composables/record'
import { isSignedIn } from '@/store/member'

/** For a guest nothing is asked, and she has nothing. */
export const forMembers = <Args extends unknown[], T>(ask: (...args: Args) => Promise<ServiceReply<T>>) =>
  async (...args: Args): Promise<ServiceReply<T>> => isSignedIn() ? ask(...args) : { code: 0, msg: '', data: null as T }

export const useMemberRecord = <T extends object>(ask: () => Promise<ServiceReply<T | null>>) =>
  useRecord(forMembers(ask), { starts: 'onShow' })

export const useMemberRows = <Row>(ask: () => Promise<ServiceReply<Row[] | null>>) =>
  useRows(forMembers(ask), { starts: 'onShow' })
