/** Signing in to the alliance, and applying to join it. */
import { getCityJson as regionFile } from '@/api/boss/regions'
import { appConfig } from '@/config'
import { guest, plugin, visitor } from './paths'
import { request } from './request'
import type * as Is from './types'

export const loginVerify = (data: { accounts: string, type: string }) =>
  request.post<{ time?: number }>('user/loginverifysend', data, guest)
export const login = (data: { accounts: string, verify: string, type: string, uuid?: string }) =>
  request.get<Is.AllianceMember & { token: string }>('user/login', data, guest)
export const userinfo = () => request.get<Is.AllianceMember>('user/tokenuserinfo')

/** 1 when the member's company is settled. */
export const settleIsShop = () => request.get<Is.Flag>(plugin('index', 'isshop'), {}, visitor)
export const settleInfo = () => request.get<Is.SettleRecord>(plugin('index', 'info'))
/** The whole tree of trades. */
export const settleCate = () => request.get<Is.AllianceIndex>(plugin('index', 'index'))
export const settle = (data: Is.Application) => request.post(plugin('index', 'apply'), data)

/** The region files as the alliance service offers them. */
export const getCityJson = <Kind extends 1 | 2 = 1>(kind?: Kind) => regionFile(kind, appConfig.unionURL)
