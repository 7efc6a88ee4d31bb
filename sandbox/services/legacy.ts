/**
 * The legacy backend: dotted routes in `r`, and the payload beside `error`. A POST wraps its fields in `uniappData`.
 */
import { keepFile } from '../files'
import { legacyMemberOf } from '../data/legacy-accounts'
import { allMembers, holderOf } from '../data/members'
import { record } from '../data/record'
import { regions } from '../data/regions'
import { notices } from '../data/library'
import { type Call, pageOf, refuse, service, type Service, WebPage } from '../service'

/**
 * Gives the legacy modules a common way to speak this backend's protocol, and serves its general
 * routes. legacyService unpacks a call, hands it to the route's handler and lays the result beside
 * the error code; other modules register their own routes through it. Lists go through listOf, so
 * they share one form and default page size. Handlers therefore see plain fields and return plain
 * payloads.
 */
function ranking({ data }: Call) {
  const kind = data.type === 'sum' ? 'sum' : 'orderday'
  // The ranking is sorted over all members before it is paged, so the order holds across pages.
  const rows = allMembers().map(member => ({
    id: member.id,
    avatar: member.avatar,
    nickname: member.nickname || '新会员',
    orderday: record(member).signin_day,
    sum: member.signInDays.length,
  })).sort((a, b) => b[kind] - a[kind])
  return listOf(rows, data)
}

/** One page of a list, in this backend's form. */
export function listOf<T>(rows: T[], query: Call['data'], size = 20) {
  const { data: list, total } = pageOf(rows, query, size)
  return { list, total }
}

/** A page of the former web site that publishes something. The web view names the member in a header. */
export const publishingPage = (what: string, formFor: (token: string) => string) => ({ headers }: Call) => {
  const token = String(headers.http_token ?? '')
  // A token that names nobody gets a page asking for a login, not a refusal. formFor is called
  // only for a known holder.
  return new WebPage(`发布${what}`, !holderOf(token) ? `<p>请先在应用里登录，再发布${what}。</p>` : `
    <style>label{display:grid;gap:6px;margin:18px 0}[name=title],textarea,select{padding:10px;border:1px solid #ddd;border-radius:10px;background:#fff;font:inherit}
    button{width:100%;padding:12px;border:0;border-radius:24px;background:#0f6d73;color:#fff;font:inherit}</style>${formFor(token)}`)
}

const paths: Service['paths'] = {
  'member.index.check_token_expire'(call) {
    legacyMemberOf(call)
    return {}
  },
  'cacheset': () => ({
    data: {
      version: 2,
      areas: regions.map(({ id, name, items }) => ({
        name,
        code: String(id),
        city: items.map(({ id, name, items }) => ({
          name,
          code: String(id),
          area: items.map(({ id, name }) => ({ name, code: String(id) })),
        })),
      })),
    },
  }),
  'util.uploader.upload': async ({ file }) => ({ files: [{ url: await keepFile(file), filename: file!.name, status: 1 }] }),
  'zy.sign.getRank': ranking,
  'publicity.index.get_list': ({ data }) => listOf(notices, data),
  'publicity.index.get_detail': ({ data }) => notices.find(({ id }) => id === Number(data.id)) ?? refuse('公告不存在'),
}

/**
 * Unpacked fields win over outer ones of the same name, and uniappData itself stays, which lets a
 * handler tell a POST from a GET. Values keep their JSON types: '{"id":3}' gives the number 3,
 * where a query gives '3'.
 */
const opened = (call: Call): Call => ({ ...call, data: { ...call.data, ...JSON.parse(call.data.uniappData ?? '{}') } })

/** Some of the backend's routes, as a stand-in. */
export const legacyService = (paths: Service['paths']) => service(
  'legacy/app/krn_api.php',
  Object.fromEntries(Object.entries(paths).map(([path, handler]) => [path, call => handler(opened(call))])),
  {
    // The payload's fields lie on the top level, so { list, total } goes out as { error: 0, list,
    // total }.
    wrap: payload => ({ error: 0, ...payload as object }),
    // A code of -1 goes out as 1; others, such as 102, pass unchanged.
    refuse: ({ code, message }) => ({ error: code === -1 ? 1 : code, message }),
  },
)

export default legacyService(paths)
