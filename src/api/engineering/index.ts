/** The engineering service: one function for each path. */
export * from './browsing'
export * from './membership'
export * from './publishing'
export * from './subscriptions'
export type * from './types'
