/*
 * Mounts the rows over a real paged list whose two pages share row 2, as happens when a new row
 * pushes an old one down between two requests. It then loads the next page and refreshes, and
 * reads the drawn ids each time.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { type Component, createApp, h, nextTick } from 'vue'
import { usePagedList } from '@/composables/paged-list'
import PagedRows from './PagedRows.vue'

// This observer never reports anything, so the second page comes from the test's own `next`.
beforeEach(() => vi.stubGlobal('IntersectionObserver', class { observe() {} disconnect() {} }))

test('draws every row, also one that a growing list has moved onto the next page too', async () => {
  const pages = [[{ id: 3 }, { id: 2 }], [{ id: 2 }, { id: 1 }]]
  let list!: ReturnType<typeof usePagedList<{ id: number }>>
  const place = document.createElement('div')
  const app = createApp({
    setup() {
      list = usePagedList(async page => ({ code: 0, msg: '', data: { data: pages[page - 1]!, total: 4 } }))
      return () => h(PagedRows as unknown as Component, { list }, { default: ({ row }: { row: { id: number } }) => h('p', row.id) })
    },
  })
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => undefined)
  app.mount(place)
  const drawn = async () => {
    for (let turn = 0; turn < 5; turn++) await nextTick()
    return [...place.querySelectorAll('p')].map(({ textContent }) => textContent).filter(text => /^\d$/.test(text!))
  }
  expect(await drawn()).toEqual(['3', '2'])
  await list.next()
  expect(await drawn()).toEqual(['3', '2', '2', '1'])
  pages[0] = [{ id: 2 }, { id: 4 }]
  await list.refresh()
  expect(await drawn()).toEqual(['2', '4'])
  // Vue warns of duplicate keys through `console.warn`, so silence shows that the two rows with id
  // 2 have different keys.
  expect(warn).not.toHaveBeenCalled()
})
