import { phone } from '@/platform/phone'
import { openScreen } from '@/platform/screens'

/** Opens the screen whose route stands in a scanned code, as in "https://…/pages/ip/ipShow?id=1". */
export async function openScannedRoute() {
  const text = await phone.scanCode().catch(() => '')
  const route = text.split('/pages')[1]
  if (route !== undefined) await openScreen(`/pages${route}`)
}
