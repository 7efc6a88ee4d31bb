/** The members' accounts at the studio, their points and the course of their jobs. */
import { type Member, memberOf } from '../../data/members'
import { type Call, refuse } from '../../service'
import { state } from '../../state'
import type { Account, Job, Kept } from './records'
import { sampleLedger, sampleWorks } from './samples'

const opened = (member: number): Account => ({
  member,
  ledger: [{ name: '新用户赠送', amount: 200, time: Date.now() }],
  tasks: {},
  humans: [],
  voices: [],
  films: [],
  drafts: [],
  documents: {},
  works: [],
})

const studio = () => state('studio', () => ({
  lastId: 100,
  accounts: [{ ...opened(10001), ...sampleWorks(0), ledger: sampleLedger() }] as Account[],
}))

export const allAccounts = () => studio().accounts

/** The first of `count` ids that nothing has yet. */
export const newId = (count = 1) => (studio().lastId += count) - count + 1

export const balanceOf = ({ ledger }: Account) => ledger.reduce((sum, { amount }) => sum + amount, 0)

/** Books a movement; points that aren't there can't be spent. */
export function book(account: Account, amount: number, name: string) {
  if (balanceOf(account) + amount < 0) refuse('算力不足，请先充值')
  account.ledger.unshift({ name, amount, time: Date.now() })
}

/** The one kind of input that fails. */
export const isDoomed = (text: string) => text.includes('失败')

export function stateOf({ started, fails }: Job) {
  const passed = Date.now() - started
  if (passed < 4000) return passed < 1500 ? 'queued' : 'running'
  return fails ? 'failed' : 'done'
}

/** What a call takes that answers with its result. */
export const working = () => new Promise(resolve => setTimeout(resolve, 800))

/** Opened at the first visit. What has failed since the last one is paid back. */
export function accountFor({ id }: Pick<Member, 'id'>) {
  if (!allAccounts().some(({ member }) => member === id)) allAccounts().push(opened(id))
  const account = allAccounts().find(({ member }) => member === id)!
  for (const job of [...account.humans, ...account.films]) {
    if (job.isRefunded || stateOf(job) !== 'failed') continue
    job.isRefunded = true
    book(account, job.cost, `失败退回：${job.name}`)
  }
  return account
}

export const accountOf = (call: Call) => accountFor(memberOf(call))

export const inUse = <Row extends Kept>(rows: Row[]) => rows.filter(({ isInBin }) => !isInBin)
export const withId = <Row extends { id: number }>(rows: Row[], id?: string | number) =>
  rows.find(row => row.id === Number(id))
