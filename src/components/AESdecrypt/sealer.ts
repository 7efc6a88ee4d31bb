/** Identity and phone numbers go to a service only sealed with its key. */
import { ServiceFailure, type ServiceReply } from '@/api/service'
import { keyEnding } from '@/config'
import { Failure } from '@/platform/failures'
import { base64ToStr, encrypt } from './aes'

const keyLengths = [16, 24, 32]

/**
 * Asks for the service's part of the key at once, and gives the function that seals a text. That one waits for the key,
 * asks again if it didn't come, and rejects without it. The key lives in here alone.
 */
export function sealer(askKey: () => Promise<ServiceReply<{ value?: string } | null>>) {
  let key: Promise<string> | undefined

  async function buildKey() {
    const { data } = await askKey().catch((failure: unknown) => {
      // What was to be sealed hasn't been sent.
      if (failure instanceof Failure) failure.isUnclear = false
      throw failure
    })
    const built = base64ToStr(data?.value ?? '') + keyEnding
    if (!keyLengths.includes(new TextEncoder().encode(built).length)) throw new ServiceFailure('系统错误')
    return built
  }

  function ask() {
    key = buildKey()
    key.catch(() => key = undefined)
    return key
  }

  void ask()
  return async (text: string) => encrypt(text, await (key ?? ask()))
}
