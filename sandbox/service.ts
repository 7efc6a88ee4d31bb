/** How a stand-in is written: a table of the paths it answers. */
import type { IncomingHttpHeaders } from 'node:http'

export interface Call {
  /** Query and body together, as the service reads them. */
  data: Record<string, string>
  headers: IncomingHttpHeaders
  /** The signed-in member's token: from the header, the address or the bearer authorization. */
  token: string
  file?: File
  /** Shows a text message on the phone that made the call. */
  sms: (text: string) => void
}

/** Gives the reply's `data`, or a whole reply made by `reply`. */
export type Handler = (call: Call) => unknown

export interface Service {
  /** Where it answers below "/services/", such as "shared/group/api.php". */
  at: string
  paths: Record<string, Handler>
  /** How replies are wrapped, where it isn't `code`, `msg` and `data`. */
  wrap?: (data: unknown) => object
  refuse?: (refusal: Refusal) => object
}

export const service = (at: string, paths: Service['paths'], form: Pick<Service, 'wrap' | 'refuse'> = {}): Service =>
  ({ at, paths, ...form })

/** Turns a call down, as the real service would. */
export class Refusal extends Error {
  constructor(message: string, readonly code = -1) {
    super(message)
  }
}

export function refuse(message: string, code?: number): never {
  throw new Refusal(message, code)
}

/** A reply with a message for the member. */
export class Reply {
  constructor(readonly msg: string, readonly data: unknown = {}) {}
}

/** The fields that a call can't do without. */
export function need<K extends string>(data: Record<string, string>, names: Record<K, string>) {
  for (const name in names) if (!data[name]) refuse(names[name])
  return data as Record<K, string>
}
