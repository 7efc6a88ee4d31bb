import { service } from '@/api/service'
import { appConfig } from '@/config'
import { tell } from '@/platform/failures'
import { withQuery } from '@/platform/request'
import { goBack, type Screen, topScreen } from '@/platform/screens'

const leaving = new WeakSet<Screen>()

/** One step, however many of the screen's calls ask for it, and none once the member has left by herself. */
function leave(screen: Screen) {
  if (leaving.has(screen)) return
  leaving.add(screen)
  setTimeout(() => topScreen.value === screen && goBack(), 1000)
}

export const seekRequest = service({
  address: appConfig.seekURL,
  word: 'seek',
  home: '/pages/brain/my',
  refused(failure, screen) {
    if (failure.code !== -101 || !screen) return
    tell(failure)
    leave(screen)
  },
})

/** What a reply offers for sharing. */
export interface AssistantShare {
  url?: string
  title?: string
  content?: string
  share_img?: string
}

/** A page of most of the service's lists. */
export interface Rows<Row> {
  data_list?: Row[]
  total?: number | string
}

/** A path goes out as it is written, a leading slash too. */
export const commonget = <Data = unknown>(s: string, params?: object) =>
  seekRequest.get<Data | null>('', { s, ...params })

/** A POST whose fields stand in the address. */
export const commonpost = <Data = unknown>(s: string, params: object = {}) =>
  seekRequest.post<Data | null>(withQuery(`?s=${s}`, params))

export const commonpostform = <Data = unknown>(s: string, body: object) =>
  seekRequest.post<Data | null>(`?s=${s}`, body)

type ShopControl = 'index' | 'category'
const shopAction = (pluginscontrol: ShopControl, pluginsaction: string) =>
  ({ pluginsname: 'shop', pluginscontrol, pluginsaction })

export const shopGet = <Data = unknown>(control: ShopControl, action: string, params?: object) =>
  commonget<Data>('plugins/index', { ...shopAction(control, action), ...params })

export const shopPost = <Data = unknown>(control: ShopControl, action: string, body: object) =>
  commonpostform<Data>('plugins/index', { ...body, ...shopAction(control, action) })
