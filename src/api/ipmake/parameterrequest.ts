export { request } from './iprequest'
