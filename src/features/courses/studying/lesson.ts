/** Which section of a course plays, how far it is, and what the service is told of that. */
import { computed, ref, watch } from 'vue'
import type { CourseSection } from '@/api/courses'
import { base64Codec } from '@/platform/base64'

/** Progress is told in steps of so many seconds. */
const step = 3

export function useLesson(sections: () => CourseSection[], report: (section: CourseSection, mark: number) => unknown) {
  const videoRecord = ref(0)
  const percent = ref(0)
  const section = computed(() => sections()[videoRecord.value])
  let mark = 0
  watch(videoRecord, () => percent.value = mark = 0, { flush: 'sync' })

  return {
    videoRecord,
    percent,
    videoUrl: computed(() => base64Codec.decode(section.value?.url ?? '')),
    /** One report at most: after a jump ahead the mark catches up step by step. */
    timeupdate({ currentTime, duration }: { currentTime: number, duration: number }) {
      percent.value = Math.trunc(currentTime / duration * 100) || 0
      if (!section.value || currentTime <= mark) return
      void report(section.value, mark)
      mark += step
    },
    endPlay() {
      if (videoRecord.value + 1 < sections().length) videoRecord.value++
    },
  }
}
