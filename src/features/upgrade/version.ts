import type { UpdateInfo } from '@/api/group'
import { ServiceFailure, type ServiceReply } from '@/api/service'
import { appConfig, hosts } from '@/config'
import { $platform } from '@/platform/client'
import { request } from '@/platform/request'
import { stored } from '@/platform/storage'

export const upgradePicture = `${hosts.images}/static/image/static/upgrade.png?t=012`

/** Asks past the member service's client, so that the member is told of no failure. */
export async function askVersion(withTestVersions = false) {
  const token = stored('token')
  const { data: reply } = await request<ServiceReply<UpdateInfo | null> | undefined>({
    url: `${appConfig.groupURL}version/update${withTestVersions ? '&is_test=1' : ''}&platform=${$platform}`,
    headers: {
      ...token && { token },
      'content-type': 'application/json',
      'application': appConfig.port,
      'packageinfo': appConfig.version,
    },
  })
  if (reply?.code !== 0) throw new ServiceFailure(reply?.msg || '系统错误')
  return reply.data
}

const numbers = (version: string) => String(version).match(/\d+/g)?.map(Number) ?? []

/** Number by number: "10.0.0" is newer than "5.0.0", and "5.0" is the same. */
export function isNewer(offered: string, installed: string) {
  const own = numbers(installed)
  return (numbers(offered).map((number, at) => number - (own[at] ?? 0)).find(Boolean) ?? 0) > 0
}
