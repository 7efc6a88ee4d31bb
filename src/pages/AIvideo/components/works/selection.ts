import { computed, reactive, ref } from 'vue'
import type { GeneratedImage, GeneratedWork } from '@/api/aivideo'

/** The ticks on the pictures of one work at a time. They outlast a change of tab and a reload of the list. */
export function useSelection() {
  const workId = ref<GeneratedWork['id']>()
  const images = ref<(GeneratedImage & { select: boolean })[]>([])
  const ticked = computed(() => images.value.filter(({ select }) => select))
  const isOn = computed(() => workId.value !== undefined)
  const isAll = computed(() => ticked.value.length === images.value.length)

  return reactive({
    isOn,
    isAll,
    ticked,
    /** The work's pictures with their ticks, if it is the one. */
    of: ({ id }: GeneratedWork) => id === workId.value ? images.value : undefined,
    begin({ id, imgs }: GeneratedWork) {
      if (isOn.value || !imgs?.length) return
      workId.value = id
      images.value = imgs.map((image, at) => ({ ...image, select: at === 0 }))
    },
    flipAll() {
      const select = !isAll.value
      images.value.forEach(image => image.select = select)
    },
    untick: (address?: string) => images.value.forEach(image => image.select &&= image.img_url !== address),
    end: () => void (workId.value = undefined),
  })
}

export type Selection = ReturnType<typeof useSelection>
