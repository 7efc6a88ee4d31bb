import { reactive } from 'vue'
import type { AdvertFile } from '@/api/legacy/adverts'
import { uploadLegacyFile } from '@/api/legacy/file'
import { toast } from '@/platform/feedback'

const readingTime = 1500

/** Files of a form that stay on the phone until it is sent. `sources` names stored and picked ones alike. */
export function useHeldFiles(loaded?: AdvertFile[] | null) {
  const stored = new Map(loaded?.map(file => [file.url, file]))

  const held = reactive({
    sources: [...stored.keys()],
    /** Uploads what is new, and gives all stored files. One that fails is told and left out. */
    async upload() {
      for (const [at, fileUrl] of held.sources.filter(source => !stored.has(source)).entries()) {
        try {
          stored.set(fileUrl, await uploadLegacyFile({ fileUrl }))
        } catch {
          toast(`第${at + 1}个文件上传失败`, { duration: readingTime })
          // Else the form's success would take the message's place at once.
          await new Promise(resolve => setTimeout(resolve, readingTime))
        }
      }
      return held.sources.flatMap((source): AdvertFile[] => {
        const file = stored.get(source)
        return file ? [{ ...file, path: file.url }] : []
      })
    },
  })
  return held
}
