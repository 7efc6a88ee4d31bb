/** The business chat's two searches, which the assistant offers too. */
import { bizgroupchatsearch, bizgroupcontacts, peerOf } from '@/api/bizgroup'
import { useScreen } from '@/platform/screens'
import { useKeywordSearch } from './search'

/** In the conversation that the screen's query names, else in all. */
export function useMessageSearch() {
  const peer = peerOf(useScreen().query)
  return useKeywordSearch(async keyword => {
    const { data } = await bizgroupchatsearch({ ...peer, search: keyword })
    return data?.data_list?.length ? data.data_list : null
  })
}

export const useContactSearch = () => useKeywordSearch(async keyword => {
  const { data } = await bizgroupcontacts({ search: keyword })
  return data?.group?.length || data?.contact?.length ? data : null
})
