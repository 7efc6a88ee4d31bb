import type { Id } from '@/api/service'
import { base64Codec } from '@/platform/base64'
import { decode } from '@/platform/screens'

/** The course of the order lines that a route carries; nothing where they can't be read. */
export function courseIn(goodsData = ''): Id | undefined {
  try {
    const lines: unknown = JSON.parse(base64Codec.decode(decode(goodsData)) ?? '')
    return Array.isArray(lines) ? lines[0].goods_id : undefined
  } catch {
    return undefined
  }
}
