import { $unitType, hasShell } from '@/platform/client'
import { whileLoading } from '@/platform/feedback'
import { phone } from '@/platform/phone'

/** Fills in the address of the phone's place, unless the member types one meanwhile. False where none can be told. */
export async function locateAddress(info: { street?: string }) {
  if (!hasShell()) return false
  const { street } = info
  const place = phone.locate($unitType() === 'ios' ? 'wgs84' : 'gcj02').catch(() => undefined)
  const address = (await whileLoading(place, '定位中', false))?.address
  if (address && info.street === street) info.street = address
  return !!address
}
