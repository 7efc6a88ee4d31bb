/** Picked files on their way to a service. Each screen knows its own, so that its form can wait for them. */
import { onBeforeUnmount, reactive, watch } from 'vue'
import type { StoredFile, Uploader } from '@/api/upload'
import { toast, whileLoading } from '@/platform/feedback'
import { chooseFiles, localFile } from '@/platform/media'
import { type Screen, useScreen } from '@/platform/screens'

export type MediaKind = 'image' | 'video'

export interface Tile {
  id: number
  /** What the tile shows: the picked file, or the stored one. */
  source: string
  /** Where the service keeps the file; empty until it has arrived. */
  url: string
  state: 'waiting' | 'uploading' | 'failed' | 'stored'
  /** In percent. */
  progress: number
}

const tilesOfScreens = new WeakMap<Screen, Set<Tile[]>>()
const isOnItsWay = ({ state }: Tile) => state === 'waiting' || state === 'uploading'

const tilesOn = (screen: Screen) => [...tilesOfScreens.get(screen) ?? []].flat()
export const isUploading = (screen: Screen) => tilesOn(screen).some(isOnItsWay)

/** Waits for the screen's uploads. False when one fails meanwhile or stands there as failed; the member is told. */
export async function uploadsHaveArrived(screen: Screen) {
  const awaited = tilesOn(screen).filter(isOnItsWay)
  if (awaited.length) {
    const arrival = new Promise(resolve => watch(() => isUploading(screen), resolve, { once: true }))
    await whileLoading(arrival, '上传中', false)
  }
  const hasFailed = tilesOn(screen).some(({ state }) => state === 'failed')
  if (hasFailed) toast('有文件上传失败，请重试或删除', { duration: 2000 })
  return !hasFailed && !awaited.some(({ state }) => state === 'failed')
}

interface Listeners {
  /** The addresses of the stored files, in the tiles' order. */
  changed?: (urls: string[]) => void
  stored?: (file: StoredFile) => void
  failed?: (tile: Tile) => void
  /** What turns a choice down as a whole, if anything does. Else the first files that fit are taken. */
  refusal?: (picked: Blob[], held: number) => string | undefined
  /** A larger picture is turned down when it is picked. */
  maxMegabytes?: number
}

let nextId = 0

/** Tiles whose files go up one after another. A failed one stays, to be tried again, and the others go on. */
export function useUploads(upload: Uploader, kind: () => MediaKind | 'file', on: Listeners) {
  const tiles = reactive<Tile[]>([])
  const urls = () => tiles.filter(({ state }) => state === 'stored').map(({ url }) => url)

  const screen = useScreen()
  const ofScreen = tilesOfScreens.get(screen) ?? new Set()
  tilesOfScreens.set(screen, ofScreen.add(tiles))
  onBeforeUnmount(() => {
    tiles.length = 0
    ofScreen.delete(tiles)
  })

  async function sendNext() {
    const tile = tiles.find(({ state }) => state === 'waiting')
    if (!tile || tiles.some(({ state }) => state === 'uploading')) return
    Object.assign(tile, { state: 'uploading', progress: 0 })
    try {
      const reply = await upload({ fileUrl: tile.source, accept: `upload${kind()}` }, done => tile.progress = done)
      if (!tiles.includes(tile)) return
      const file = typeof reply === 'string' ? { url: reply } : reply
      Object.assign(tile, { state: 'stored', url: file.url })
      on.changed?.(urls())
      on.stored?.(file)
    } catch (failure) {
      if (!tiles.includes(tile)) return
      tile.state = 'failed'
      toast((failure as Error).message, { duration: 3000 })
      on.failed?.(tile)
    }
    void sendNext()
  }

  function add(sources: string[]) {
    for (const source of sources) tiles.push({ id: nextId++, source, url: '', state: 'waiting', progress: 0 })
    void sendNext()
  }

  async function faultOf(sources: string[]) {
    const { refusal, maxMegabytes = Infinity } = on
    const files = await Promise.all(sources.map(localFile))
    if (files.some(({ size }) => size > maxMegabytes * 2 ** 20)) return `上传图片大小不能超过${maxMegabytes}MB!`
    return files.length ? refusal?.(files, tiles.length) : undefined
  }

  return {
    tiles,
    /** Takes files that are at hand already, such as pasted ones. */
    add,
    /** Lets the member pick files, as many as bring the tiles up to `max`. */
    async choose(max: number, camera = false) {
      const picked = await chooseFiles({ accept: `${kind()}/*`, multiple: max - tiles.length > 1, camera })
      const fault = (on.refusal || on.maxMegabytes) && await faultOf(picked)
      if (!ofScreen.has(tiles)) return
      if (fault) return toast(fault)
      const room = Math.max(0, max - tiles.length)
      add(picked.slice(0, room))
      if (picked.length > room) toast(`最多只能上传${max}${kind() === 'video' ? '个视频' : '张图片'}`, { duration: 2000 })
    },
    retry(tile: Tile) {
      if (tile.state === 'failed') tile.state = 'waiting'
      void sendNext()
    },
    remove(tile: Tile) {
      if (!tiles.includes(tile)) return
      tiles.splice(tiles.indexOf(tile), 1)
      if (tile.state === 'stored') on.changed?.(urls())
      void sendNext()
    },
    /** Shows these stored files, before those that have not arrived yet. */
    show(stored: string[]) {
      if (JSON.stringify(stored) === JSON.stringify(urls())) return
      const shown = stored.map((url): Tile => ({ id: nextId++, source: url, url, state: 'stored', progress: 100 }))
      tiles.splice(0, tiles.length, ...shown, ...tiles.filter(({ state }) => state !== 'stored'))
    },
  }
}

/** One file that replaces another, such as an avatar: `take` gets it once stored, a failure leaves the old one. */
export function useSingleUpload(upload: Uploader, take: (file: StoredFile) => void, kind: MediaKind = 'image') {
  const { tiles, choose } = useUploads(upload, () => kind, {
    stored(file) {
      tiles.length = 0
      take(file)
    },
    failed: () => tiles.length = 0,
  })
  return {
    choose: async () => tiles.length ? undefined : choose(1),
    /** As `choose`, with the camera. */
    shoot: async () => tiles.length ? undefined : choose(1, true),
    get busy() {
      return tiles.length > 0
    },
  }
}
