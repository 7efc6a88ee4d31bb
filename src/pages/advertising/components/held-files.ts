import { reactive } from 'vue'
import type { AdvertFile } from '@/api/legacy/adverts'
import { uploadLegacyFile } from '@/api/legacy/file'
import { told } from '@/platform/failures'

/** Files of a form that stay on the phone until it is sent. `sources` names stored and picked ones alike. */
export function useHeldFiles(loaded?: AdvertFile[] | null) {
  const stored = new Map(loaded?.map(file => [file.url, file]))

  const held = reactive({
    sources: [...stored.keys()],
    /** Uploads what is new, and gives all stored files. After a failure, those that have arrived aren't sent again. */
    async upload() {
      for (const [at, fileUrl] of held.sources.filter(source => !stored.has(source)).entries()) {
        stored.set(fileUrl, await told(uploadLegacyFile({ fileUrl }), `第${at + 1}个文件上传失败`))
      }
      return held.sources.flatMap((source): AdvertFile[] => {
        const file = stored.get(source)
        return file ? [{ ...file, path: file.url }] : []
      })
    },
  })
  return held
}
