import { onBeforeMount, shallowRef } from 'vue'

/** A tree of regions for `RegionWheel`: asked for as its control is drawn, and again on `retry` when it didn't come. */
export function useRegionTree<T>(ask: () => Promise<T[] | undefined>) {
  /** Nothing while it is on its way. */
  const tree = shallowRef<T[]>()

  async function load() {
    tree.value = undefined
    tree.value = await ask().catch(() => undefined) ?? []
  }
  onBeforeMount(load)

  return { tree, retry: () => void (tree.value?.length === 0 && load()) }
}
