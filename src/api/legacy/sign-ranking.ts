import { legacy, type LegacyPage } from '.'

/** "orderday": days signed in without a gap, "sum": days in all. */
export type SignInRankKind = 'orderday' | 'sum'

export interface SignInRankRow extends Record<SignInRankKind, number | string> {
  id: number | string
  avatar: string
  nickname: string
}

export const signGetRank = (type: SignInRankKind, page: number) =>
  legacy.get<LegacyPage<SignInRankRow>>('zy.sign.getRank', { type, page })
