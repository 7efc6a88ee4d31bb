/** The headlines service: one function for each path. */
export * from './account'
export * from './channels'
export * from './paying'
export * from './reading'
export * from './publishing'
export * from './wallet'
export type * from './types'
