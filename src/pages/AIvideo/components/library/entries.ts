import { usePagedList } from '@/composables/paged-list'
import type { Entry, Kind } from './kinds'

/** What the member has of one kind. */
export const useEntries = <Row extends Entry>(kind: Kind<Row>, starts?: 'onShow') =>
  usePagedList(page => kind.list(page), { rows: data => data.datas, ends: 'empty', starts })
