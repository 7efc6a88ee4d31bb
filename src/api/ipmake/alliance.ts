import { directoryOn } from '@/api/union/directory'
import { request } from './unionrequest'

/** The alliance's directory as the IP service gives it. */
export const ipUnionApi = directoryOn(request)
