import { reactive, ref } from 'vue'
import { versionpublish } from '@/api/shop'
import { useLoading } from '@/composables/record'
import { portalSettings } from '@/config'
import { stored } from '@/platform/storage'

export type PortalMode = ReturnType<typeof usePortalMode>

/** Decides between a portal and the showcase of the reduced mode. `startPortal` runs only for the portal. */
export function usePortalMode(startPortal: () => void) {
  /** 1 the portal, 2 the showcase; anything else is undecided. */
  const reduce = ref(portalSettings.mode)
  const guidePageShow = ref(true)

  function start() {
    reduce.value = 1
    if (stored('guidePage')) guidePageShow.value = false
    startPortal()
  }

  const check = useLoading(async () => {
    if (await versionpublish() === 2) reduce.value = 2
    else start()
    return true
  }, { starts: 'later' })

  if (reduce.value === 1) start()
  else void check.load()

  return reactive({
    reduce,
    check,
    guidePageShow,
    closeGuide: () => void (guidePageShow.value = false),
    showsPortal: () => !guidePageShow.value && reduce.value === 1,
  })
}
