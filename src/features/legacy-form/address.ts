import { $unitType } from '@/platform/client'
import { hideLoading, showLoading } from '@/platform/feedback'
import { phone } from '@/platform/phone'

/** The postal address of the phone's place; nothing where the phone can't or mayn't tell. */
export function locateAddress() {
  showLoading('定位中', false)
  return phone.locate($unitType() === 'ios' ? 'wgs84' : 'gcj02')
    .then(({ address }) => address, () => undefined)
    .finally(hideLoading)
}
