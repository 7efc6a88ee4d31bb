/** The shop service: one function for each path. */
export * from './company-lists'
export * from './front'
export * from './portal'
export { $url, apiRequest, askShop } from './request'
