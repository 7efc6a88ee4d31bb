import { ServiceFailure } from './service'
import { toast } from '@/platform/feedback'

/** The sign-in is on its way then, and says enough. */
const isExpiry = (failure: unknown) => failure instanceof ServiceFailure && failure.message === '登录失效'

/** The service has answered, and said no. */
export const isRefusal = (failure: unknown) => failure instanceof ServiceFailure && !isExpiry(failure)

/** Shows why a call has failed, in the service's words unless others are given. The call fails all the same. */
export const told = <Reply>(call: Promise<Reply>, text?: string) => call.catch((failure: Error) => {
  if (!isExpiry(failure)) toast(text ?? failure.message, { duration: 2000 })
  throw failure
})

/** For a list, which shows by itself that it didn't come: only the service's own reason is worth a toast. */
export const toldIfRefused = <Reply>(call: Promise<Reply>) => call.catch((failure: Error) => {
  if (isRefusal(failure)) toast(failure.message, { duration: 2000 })
  throw failure
})
