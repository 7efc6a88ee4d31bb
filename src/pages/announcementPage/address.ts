import { withQuery } from '@/platform/request'
import { decode, type Query } from '@/platform/screens'
import { stored } from '@/platform/storage'

declare module '@/platform/storage' {
  interface StoredValues {
    phoneNumber: string
    /** The member as the legacy backend knows them. */
    userInfo: { id?: number | string }
  }
}

/** An address with a broken escape in it still gets its marks back. */
function read(text: string) {
  const decoded = decode(text)
  return decoded === text ? text.replace(/%(3A|2F|3F|3D|26)/g, decodeURIComponent) : decoded
}

/** The address that the web view is asked to show. Its entry may want the member's number and id in it. */
export function addressFor({ url = '', loc }: Query) {
  if (loc) return read(stored('loc') ?? '')
  let address = read(url)
  const mobile = url === stored('is_mobile') && stored('phoneNumber')
  if (mobile) address = withQuery(address, { mobile, uni_app: 1 })
  if (url === stored('is_mid')) address = withQuery(address, { mid: stored('userInfo')?.id, uni_app: 1 })
  return address
}
