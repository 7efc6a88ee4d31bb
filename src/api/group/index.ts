/** The member service: one function for each path, named after it. */
import { getCityJson as regionFile } from '@/api/boss/regions'
import type { MenuItem, Page } from '@/api/service'
import { appConfig } from '@/config'
import type { UserRecord } from '@/store'
import { request } from './request'
import type * as Is from './types'

export type * from './types'

/** For calls that tell nothing of the member. */
const guest = { noToken: false }

// Signing in, and the member's own record
export const loginVerify = (data: Is.SmsRequest) => request.post<{ time?: number }>('user/loginverifysend', data, guest)
export const login = (data: Is.SmsCheck & { uuid?: string }) =>
  request.get<UserRecord & { token: string }>('user/login', data, guest)
export const userinfo = () => request.get<Is.Member>('user/tokenuserinfo')
export const usercenter = (_path?: string, data: object = {}) => request.get<Is.Member>('user/center', data)
export const userinfoSave = (data: Partial<Is.Profile>) => request.post('personal/save', data)
export const userusertypeswitch = (data: { user_type: Is.AccountType }) => request.get('user/usertypeswitch', data)
export const userverifysend = (data: Is.SmsRequest) => request.get('user/verifysend', data, guest)
export const usersmscheckmobile = (data: Is.SmsCheck) => request.post('user/smscheckmobile', data)
/** `sjh` is the whole number, `mobile` the one to show. */
export const usermobileinfo = () => request.get<{ mobile: string, sjh: string }>('user/mobileinfo')
export const usereditMobile = (data: Is.SmsCheck) => request.post('user/editMobile', data)
export const usershareqrcode = (data: { referrer?: string }) => request.get<Is.ShareCode>('user/shareqrcode', data, guest)
/** The regions down to a level: 1 provinces, 2 cities. */
export const groupregionall = (data: { level: number }) => request.get<Is.Region[]>('region/all', data, guest)

// Settings
export const menulistset = () => request.get<Is.Settings>('menulist/set')
export const versionupdate = (data: { platform: string }) => request.get<Is.UpdateInfo>('version/update', data)
export const agreementindex = (data: { document?: string }) => request.get<Is.Agreement>('agreement/index', data, guest)
export const useryoungmain = () => request.get<Is.YoungMode>('user/youngmain')
export const useryoungset = () => request.get('user/youngset')
export const feedbackmain = () => request.get<Is.FeedbackForm>('feedback/main', {}, guest)
export const feedbackindex = (data: { content: string, img?: string }) => request.get('feedback/index', data)
/** What a member should know before closing the account. */
export const safetylogoutmain = () => request.get<{ content: string[] }>('safety/logoutmain')
/** Closes the member's account for good. */
export const safetylogout = () => request.get('safety/logout')

// The portal and its menus
export const indexhomebizgroup = (data?: object) => request.get<Is.HomePortal>('index/homebizgroup', data)
export const indexSettleIn = (data: { referrer?: string }) => request.get<Is.SettleIn>('index/SettleIn', data)
export const baseconfig = () => request.get<{ config: Is.MemberTitles }>('base/config')
/** One list for each word in `func`. */
export const navigationQuick = (data: { func: string }) => request.get<Is.MemberMenus>('navigation/quick', data)
export const footMenu = () => request.get<{ list: Is.FootMenuItem[] }>('gethomeinfo/footmenu')
/** Callers name the path: "banner/index", whose lists stand under the word in `func`. */
export const bannerindex = <T = Record<string, MenuItem[]>>(path: string, data: { func: string }) =>
  request.get<T>(path, data, guest)
export const searchAppcentermenu = (data: Is.PageQuery & { keywords: string }) =>
  request.get<{ list: Is.App[] }>('gethomeinfo/appcentermenu', data, guest)
export const searchAppMenu = <T>(path: string, data: Is.PageQuery & { keywords: string }) =>
  request.get<{ list: T[] }>(path, data, guest)
export const searchCategory = () => request.get<{ list: Is.SearchCategory[] }>('gethomeinfo/search', {}, guest)

// Points, balance and contribution value
export const userIntegralIndex = (data: Is.PageQuery) => request.get<Page<Is.LedgerRecord>>('userintegral/index', data)
export const userBalanceIndex = (data: Is.PageQuery) => request.get<Page<Is.LedgerRecord>>('userbalance/index', data)
export const usercontributeList = (data: Is.PageQuery) =>
  request.get<Page<Is.LedgerRecord>>('usercontribute/index', data)
export const userbalanceConfig = () => request.get<Is.Exchange>('userbalance/config')
export const userbalanceChange = (data: { integral: string }) => request.post('userbalance/change', data)
export const usercontributeConfig = () => request.get<Is.Exchange>('usercontribute/config')
export const usercontributeChange = (data: { integral: string }) => request.post('usercontribute/change', data)
/** `date` is a month, such as "2024-07". */
export const usersigninIndex = (data: { date: string }) => request.get<Is.SignInMonth>('usersignin/index', data)
export const usersigninAdd = () => request.get('usersignin/add')
export const userSigninList = (data: Is.PageQuery) => request.get<Page<Is.SignInRecord>>('usersignin/list', data)
export const integralRank = () => request.get<{ data: Is.RankedMember[] }>('userintegral/rank')
/** `type` 1 members, 2 the points they brought. */
export const UserintegralTeamRank = (data: Is.PageQuery & { level?: number, type?: number }) =>
  request.get<Is.Team>('Userintegral/TeamRank', data)
export const goodsDataList = (data: Is.PageQuery & Record<'is_top' | 'is_new' | 'is_hot', number>) =>
  request.get<Is.PointsGoods>('goods/datalist', data)

// Bank cards and withdrawals
const cash = 'plugins/index&pluginsname=wallet&pluginscontrol=cash&pluginsaction='
const cashPath = 'plugins/index/pluginsname/wallet/pluginscontrol/cash/pluginsaction/'
export const bankList = () => request.get<{ data: Is.Bank[] }>('bank/list', {}, guest)
export const userbankaccountMylist = () => request.get<{ data: Is.BankCard[] }>('userbankaccount/mylist')
export const userbankaccountSave = (data: Is.TypedCard | Is.ListedCard) => request.post('userbankaccount/save', data)
export const userbankaccountSet = (data: object) => request.get('userbankaccount/set', data)
/** `check_status` 0: the member has yet to prove who they are. */
export const cashAuthCheck = () => request.get<{ check_status: number | string }>(`${cash}CashAuthCheck`)
export const pluginsactionauth = () => request.get<Is.IdentityCheck>(`${cash}auth`)
export const pluginsactionverifysend = (data: { account_type: string }) => request.post(`${cash}verifysend`, data)
export const pluginsactionverifycheck = (data: { account_type: string, verify: string }) => request.post(`${cash}verifycheck`, data)
export const pluginsactioncreateInit = () => request.post<Is.WithdrawalStart>(`${cash}CreateInit`)
export const pluginsactioncreate = (data: { money: string, account_id: number | string }) =>
  request.post(`${cash}Create`, data)
/** `status` -1 all, 0 not yet paid out, 1 paid out, 2 failed. */
export const pluginsactionindex = (data: Is.PageQuery & { status: number }) => request.get<Page<Is.Withdrawal>>(`${cash}index`, data)
export const pluginsactiondetail = (data: { id: string }) => request.get<{ name: string, value: string }[]>(`${cash}detail`, data)
export const pluginsactionconsumption = () => request.get<Is.Consumption>(`${cash}Consumption`)
export const cashCreate = (data: { money: string, account_id: number | string, module: string }) =>
  request.post(`${cashPath}create`, data)
export const cashList = (data: Is.PageQuery) => request.post<Is.WithdrawalMonths>(`${cashPath}list`, data)

// Partner grades, what sharing earns, and the member's own shop
export const DistributionPartner = (data: Is.PageQuery) => request.get<Is.Partners>('Distribution/Partner', data)
export const DistributionPartnerShopList = (data: Is.PageQuery) =>
  request.get<Page<Is.PartnerShop>>('Distribution/PartnerShopList', data)
/** The regions below `pid`, or the provinces. */
export const DistributionRegionData = (data: { is_login?: boolean, id?: number, pid?: number | string }) =>
  request.get<Is.RegionEntry[]>('Distribution/RegionData', data)
export const UserUserGradeRegionSave = (data: { region_id: number | string }) => request.post('User/UserGradeRegionSave', data)
export const DistributionUserGradeDetail = (data: { id: number | string }) =>
  request.get<Is.GradeDetail>('Distribution/UserGradeDetail', data)
export const DistributionCreateGradeOrder = (data: Is.GradeOrder) =>
  request.post<{ params?: { id: number } }>('Distribution/CreateGradeOrder', data)
/** `data` goes to the payment provider as it is, unless the order is settled already. */
export const DistributionUserUpgradePay = (data: Is.GradePayment) =>
  request.get<{ is_success: number | string, data: unknown }>('Distribution/UserUpgradePay', data)
export const DistributionGoodsList = (data: Is.PageQuery & { adv: number, category_id: number | string }) =>
  request.get<Is.Showcase>('Distribution/GoodsList', data)
export const DistributionIncome = () => request.get<Is.Income>('Distribution/income')
/** `tab` 1 all, 2 awaiting review, 3 awaiting payment, 4 paid, 5 void. */
export const DistributionIncomeDetails = (data: Is.PageQuery & { tab: number }) =>
  request.get<Is.IncomeDetails>('Distribution/IncomeDetails', data)
export const DistributionShareOrders = (data: Is.PageQuery & { status?: string }) =>
  request.get<Is.SharedOrders>('Distribution/ShareOrders', data)
export const DistributionCashbackRecord = (data: Is.PageQuery) => request.get<Is.SharedOrders>('Distribution/CashbackRecord', data)
export const changeIsDisplay = (data: { is_display: 0 | 1 }) => request.post('Distribution/IsDisplay', data)
export const DistributionShopSetting = () => request.get<Is.Shop>('Distribution/ShopSetting')
export const DistributionShopSettingSave = (data: Is.Shop) => request.post('Distribution/ShopSettingSave', data)
export const DistributionselectGoods = (data: Is.PageQuery & { goods_ids: string }) =>
  request.get<Is.ShopSelection>('Distribution/selectGoods', data)
export const DistributionselectGoodsSave = (data: Is.ShopSwitches) => request.post('Distribution/selectGoodsSave', data)
export const DistributionCategoryProducts = (data: Is.PageQuery & { id: number }) =>
  request.get<Is.CategoryGoods>('Distribution/CategoryProducts', data)

/** A plug-in's action: the record names the plug-in and carries the action's own fields. */
export const pluginsindex = <T = unknown>(data: Record<'pluginsname' | 'pluginscontrol' | 'pluginsaction', string> & object) =>
  request.get<T>('plugins/index', data)

/** The region files as the member service offers them. */
export const getCityJson = <Kind extends 1 | 2 = 1>(kind?: Kind) => regionFile(kind, appConfig.groupURL)
