/*
 * Buys partner grades by calling the path handlers directly, with no server between. A buyer
 * joins, places an order and starts a payment; confirm then plays the provider's part and settles
 * it. All tests share one state, so each joins members with phone numbers of its own, and a region
 * taken in one test stays taken in the next.
 */
import { expect, test, vi } from 'vitest'
import { book, held, join, memberById, startSession } from '../../data/members'
import type { Service } from '../../service'
import provider from '../payment'
import { distribution } from './distribution'
import { income } from './income'

// Hoisted above the imports, because a module that reads the variable while loading would
// otherwise miss it.
vi.hoisted(() => process.env.SANDBOX_FOLDER = '/nowhere')

const ask = <T>(paths: Service['paths'], path: string, data: Record<string, string>, token = '') =>
  paths[path]!({ data, token, headers: {}, sms: () => undefined }) as T

function buyer(phone: string) {
  const member = join(phone)
  const token = startSession(member)
  const order = (id: string, region_id = '0') =>
    String(ask<{ params: { id: number } }>(distribution, 'Distribution/CreateGradeOrder', { id, number: '1', region_id }, token).params.id)
  const pay = (id: string, payment_id = '1') =>
    ask<{ data: { prepayid: string } }>(distribution, 'Distribution/UserUpgradePay', { id, payment_id }, token).data.prepayid
  return { member, order, pay }
}
const confirm = (id: string) => ask(provider.paths, 'payment/confirm', { id })

test('of two who order one district, it goes to the one who pays first', () => {
  const [first, second] = [buyer('15900000011'), buyer('15900000012')]
  // Both orders are placed and sent to payment while the district is still free, so only the check
  // at confirmation can tell them apart.
  const [early, late] = [first, second].map(({ order, pay }) => pay(order('3', '330106')))
  confirm(early!)
  expect(() => confirm(late!)).toThrow('该区域已被占领了')
  expect([first.member, second.member]).toMatchObject([{ grade: 3, region: 330106 }, { grade: 0, region: 0 }])
})

test('a grade takes only a region of its own kind', () => {
  const { order } = buyer('15900000013')
  for (const [grade, region] of [['2', '330100'], ['3', '330100'], ['4', '330106'], ['6', '33010299']] as const) {
    expect(() => order(grade, region)).toThrow('所选区域与等级不符')
  }
  expect(order('6', '33010201')).toBeTruthy()
})

test('an order is paid once, whichever way', () => {
  const { member, order, pay } = buyer('15900000014')
  // One year of grade 2 costs 1980, so a single payment leaves 5000 - 1980 = 3020.
  book(member, 'balance', 5000, '佣金')
  const id = order('2')
  const atProvider = pay(id)
  // Payment 3 is the balance. It settles the order at once, though a payment at the provider is
  // still open for it.
  pay(id, '3')
  expect(() => pay(id, '3')).toThrow('订单已支付')
  expect(() => confirm(atProvider)).toThrow('订单已支付')
  expect([member.grade, held(member, 'balance')]).toEqual([2, 3020])
})

test('income that reads as paid out stands in the balance, and a newcomer has earned the inviter none', () => {
  const leader = memberById(10001)!
  join('15900000015', 'person', leader.id)
  const query = { tab: '4', page_size: '100' }
  const { data } = ask<{ data: { value: string }[] }>(income, 'Distribution/IncomeDetails', query, startSession(leader))
  const booked = leader.ledgers.balance.filter(({ msg }) => msg === '推广订单佣金到账')
  // Two empty lists would be equal below, so the comparison needs at least one entry to mean
  // something.
  expect(data).not.toEqual([])
  expect(booked.map(({ amount }) => `+${amount.toFixed(2)}`).sort()).toEqual(data.map(({ value }) => value).sort())
})
