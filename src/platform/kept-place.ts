/** Keeps the reader's place in a list that grows at both ends, also when pictures or the keyboard come. */
import { onBeforeUnmount, onMounted, shallowRef } from 'vue'

/** `content` is all that scrolls in `area`. The rows are its elements with an id, in blocks. */
export function useKeptPlace() {
  const area = shallowRef<HTMLElement>()
  const content = shallowRef<HTMLElement>()
  /** The row being read and where it stands in the content; none while the list follows its end. */
  let place: { row: Element, top: number } | undefined
  let scrolled = 0

  const topOf = (row: Element) => row.getBoundingClientRect().top - content.value!.getBoundingClientRect().top
  const standAt = (row?: Element) => place = row && { row, top: topOf(row) }

  function hold() {
    const { top } = area.value!.getBoundingClientRect()
    const isInSight = (element: Element) => element.getBoundingClientRect().bottom > top
    const block = [...content.value!.children].find(child => child.firstElementChild?.id && isInSight(child))
    standAt([...block?.children ?? []].find(isInSight))
  }

  function restore() {
    const list = area.value
    if (!list) return
    if (!place) {
      list.scrollTop = list.scrollHeight
    } else if (place.row.isConnected) {
      const shift = topOf(place.row) - place.top
      place.top += shift
      // Setting it at all would stop a fling.
      if (Math.abs(shift) > 0.5) list.scrollTop += shift
    }
    scrolled = list.scrollTop
  }

  function onScroll() {
    const list = area.value
    if (!list || list.scrollTop === scrolled) return
    if (place) restore()
    scrolled = list.scrollTop
    if (list.scrollHeight - scrolled - list.clientHeight < 2) place = undefined
    else hold()
  }

  const observer = new ResizeObserver(() => {
    // She may have scrolled in the same moment, which is heard only after this.
    onScroll()
    restore()
  })
  onMounted(() => {
    area.value!.addEventListener('scroll', onScroll, { passive: true })
    for (const element of [area, content]) observer.observe(element.value!)
  })
  onBeforeUnmount(() => observer.disconnect())

  return {
    area,
    content,
    /** Stays at the row in sight, also where that is the end. */
    hold: () => void (area.value && !place && hold()),
    /** Goes to the end and stays with it. */
    follow() {
      place = undefined
      restore()
    },
    /** Brings the row with this id to the top. False where there is none. */
    show(id: string) {
      const row = content.value?.querySelector(`#${CSS.escape(id)}`)
      if (!row) return false
      area.value!.scrollTop += row.getBoundingClientRect().top - area.value!.getBoundingClientRect().top
      scrolled = area.value!.scrollTop
      standAt(row)
      return true
    },
  }
}

export type KeptPlace = ReturnType<typeof useKeptPlace>
