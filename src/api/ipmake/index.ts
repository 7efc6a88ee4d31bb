/** The service of the IP pages: one function for each operation. */
export * from './file'
export * from './pages'
export * from './shop'
export type * from './types'
