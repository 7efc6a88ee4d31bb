/** The business chat's service: one function for each path, named after it. The upload is in `./file`. */
export * from './contacts'
export * from './conversations'
export * from './groups'
export * from './home'
export * from './profile'
export * from './sharing'
export type * from './types'
