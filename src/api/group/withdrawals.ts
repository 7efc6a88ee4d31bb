/** Bank cards and withdrawals. */
import { tokenless } from '@/api/paths'
import type { MenuItem, Money, Page, PageQuery } from '@/api/service'
import { request } from './request'

export interface Bank {
  bank_name: string
  bank_code: string
}

export interface BankCard {
  id: number
  card_text: string
}

/** A new card whose bank the member typed. */
export type TypedCard = Record<'real_name' | 'id_card' | 'bank_name' | 'account_sn' | 'bank_mobile', string> & { is_default: 1 }

/** A new card of a bank from the list: the same facts go by other names. */
export type ListedCard = Bank & Record<'account_name' | 'card_sn' | 'account_sn' | 'bank_branch' | 'mobile', string> & {
  is_default: 1
}

/**
 * Each field of `user_bank` may be missing, its `id` as well, so a caller can't count on a card
 * being there.
 */
export interface WithdrawalStart {
  can_cash_max_money: Money
  cash_data: { can_cash_total: Money, can_consume_total: Money, desc: string }
  user_bank: Partial<BankCard>
}

export interface Withdrawal {
  id: number
  add_time: string
  status_name: string
  money: Money
  cash_no: string
}

/**
 * Withdrawals come in groups: each entry of the page has a `title` and a `list` of its own, while
 * `cash_money` stands beside the page's fields, outside the groups.
 */
export type WithdrawalMonths = Page<{ title: string, list: { add_time_text: string, money: Money }[] }> & {
  /** Withdrawn in all. */
  cash_money: Money
}

export interface IdentityCheck {
  check_account_list: { value: string }[]
  tips: { title: string, content: string }
}

export interface Consumption {
  can_consume_total: Money
  nav: MenuItem[]
}

/**
 * The action's name is joined straight to the end. The first `&` ends the path, so the rest
 * travels as parameters of their own: `auth` gives
 * `plugins/index&pluginsname=wallet&pluginscontrol=cash&pluginsaction=auth`.
 */
const cash = 'plugins/index&pluginsname=wallet&pluginscontrol=cash&pluginsaction='
/**
 * The same names and values as one path, for `cashCreate` and `cashList`. It needs its last slash,
 * since the action follows at once.
 */
const cashPath = 'plugins/index/pluginsname/wallet/pluginscontrol/cash/pluginsaction/'
/**
 * The options are the third argument, so empty parameters have to stand before them.
 */
export const bankList = () => request.get<{ data: Bank[] }>('bank/list', {}, tokenless)
export const userbankaccountMylist = () => request.get<{ data: BankCard[] }>('userbankaccount/mylist')
/**
 * `bank_name` and `account_sn` are in both shapes and can't tell them apart; `bank_code` or
 * `real_name` can.
 */
export const userbankaccountSave = (data: TypedCard | ListedCard) => request.post('userbankaccount/save', data)
export const userbankaccountSet = (data: object) => request.get('userbankaccount/set', data)
/** `check_status` 0: the member has yet to prove who they are. */
export const cashAuthCheck = () => request.get<{ check_status: number | string }>(`${cash}CashAuthCheck`)
export const pluginsactionauth = () => request.get<IdentityCheck>(`${cash}auth`)
export const pluginsactionverifysend = (data: { account_type: string }) => request.post(`${cash}verifysend`, data)
/**
 * Nothing is remembered here after `pluginsactionverifysend`, so the caller names the
 * `account_type` again.
 */
export const pluginsactionverifycheck = (data: { account_type: string, verify: string }) => request.post(`${cash}verifycheck`, data)
export const pluginsactioncreateInit = () => request.post<WithdrawalStart>(`${cash}CreateInit`)
export const pluginsactioncreate = (data: { money: string, account_id: number | string }) =>
  request.post(`${cash}Create`, data)
/** `status` -1 all, 0 not yet paid out, 1 paid out, 2 failed. */
export const pluginsactionindex = (data: PageQuery & { status: number }) => request.get<Page<Withdrawal>>(`${cash}index`, data)
/**
 * The reply is a bare list of name and value pairs, not a `Withdrawal`.
 */
export const pluginsactiondetail = (data: { id: string }) => request.get<{ name: string, value: string }[]>(`${cash}detail`, data)
export const pluginsactionconsumption = () => request.get<Consumption>(`${cash}Consumption`)
/**
 * Unlike `pluginsactioncreate`, this takes the slashed path and needs a `module`.
 */
export const cashCreate = (data: { money: string, account_id: number | string, module: string }) =>
  request.post(`${cashPath}create`, data)
export const cashList = (data: PageQuery) => request.post<WithdrawalMonths>(`${cashPath}list`, data)
