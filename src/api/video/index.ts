/** The short-video service: one function for each path. Uploads are in `./file`. */
export * from './comments'
export * from './feed'
export * from './home'
export * from './profile'
export * from './publishing'
export * from './report'
export * from './user'
export * from './works'
