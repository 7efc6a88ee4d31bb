/** An employer's work addresses, of which one at most is the default. */
import { nextId, recruitment } from '../../data/boss/records'
import { memberOf } from '../../data/members'
import { regionNames } from '../../data/regions'
import { takeOut } from '../../data/rows'
import { type Call, need, refuse, Reply, type Service } from '../../service'

/**
 * The filter hands out the stored records, not copies, so what makeDefault and useraddress/save
 * change in them stays changed.
 */
function ownAddresses(call: Call) {
  const { id } = memberOf(call)
  return recruitment().addresses.filter(({ owner }) => owner === id)
}

/**
 * Looks among the caller's own addresses only, so another member's id is refused just like an
 * unknown one. Callers whose call.data.id means something else pass the id themselves, as readJob
 * does.
 */
export const ownAddress = (call: Call, id = call.data.id) =>
  ownAddresses(call).find(address => address.id === Number(id)) ?? refuse('地址不存在')

const shown = (address: ReturnType<typeof ownAddress>) => ({ ...address, ...regionNames(address) })

/**
 * Compares by identity, so `chosen` must be the stored record. Its flag becomes 1 and the owner's
 * others 0, which keeps one default at most.
 */
function makeDefault(call: Call, chosen: ReturnType<typeof ownAddress>) {
  for (const address of ownAddresses(call)) address.is_default = Number(address === chosen)
}

function readAddress({ data }: Call) {
  const { name, tel, address } = need(data, { name: '请填写联系人', tel: '请填写联系电话', address: '请填写详细地址' })
  if (!/^[\d+-]{7,20}$/.test(tel)) refuse('联系电话格式不正确')
  const region = { province: Number(data.province), city: Number(data.city), county: Number(data.county) || 0 }
  if (!regionNames(region).city_name) refuse('请选择工作城市')
  return { name, tel, address, ...region, is_default: Number(data.is_default === '1') }
}

export const addresses: Service['paths'] = {
  'useraddress/index': call => ({ data: ownAddresses(call).map(shown) }),
  'useraddress/detail': call => ({ data: shown(ownAddress(call)) }),
  'useraddress/save'(call) {
    const owner = memberOf(call).id
    const fields = readAddress(call)
    // An edit changes the stored record in place. The fields hold neither id nor owner, so both
    // survive.
    const address = call.data.id ? Object.assign(ownAddress(call), fields) : { ...fields, id: nextId(), owner }
    if (!call.data.id) recruitment().addresses.push(address)
    // Runs after the push, since makeDefault walks the stored list.
    if (address.is_default) makeDefault(call, address)
    return new Reply('保存成功')
  },
  'useraddress/setdefault'(call) {
    makeDefault(call, ownAddress(call))
    return new Reply('设置成功')
  },
  'useraddress/delete'(call) {
    const address = ownAddress(call)
    const { jobs, addresses } = recruitment()
    // A job stores only the address's id, so removing an address in use would leave the job
    // pointing at nothing.
    if (jobs.some(job => job.address === address.id)) refuse('有职位正在使用该地址，不能删除')
    takeOut(addresses, address)
    return new Reply('删除成功')
  },
}
