/** An anchor's visit to her room: preparing, starting and ending lives. Leaving ends the one that runs. */
import { reactive, ref, type Ref } from 'vue'
import { liveend, livestartmain, type StartedLive, startStart } from '@/api/live'
import type { Id } from '@/api/service'
import { oneAtATime } from '@/composables/one-at-a-time'
import { useRecord } from '@/composables/record'
import { sockets } from '@/config'
import { shareScreen } from '@/links/share'
import { showModal, toast } from '@/platform/feedback'
import { onPageEnd, onUnload, useScreen } from '@/platform/screens'
import { useRoomChat } from '../room-chat'
import { useCamera } from './camera'
import { roomAddress } from './room'

interface StartRequest {
  title: string
  /** The positions of the picker's two wheels. */
  category?: number[]
  is_agreement?: 1
}

const pushDelay = 100

/**
 * `start` checks the form and either shows the agreement or calls `begin`. `begin` opens the live
 * at the service and, after a short pause, `push` sends the picture and opens the chat. `running`
 * decides whether there is a live to end, and each late step compares itself with it.
 */
export function useBroadcast(view: Readonly<Ref<HTMLVideoElement | null>>) {
  const front = useRecord(livestartmain)
  const screen = useScreen()
  const form = reactive<StartRequest>({ title: '' })
  const isLive = ref(false)
  const isAgreementShown = ref(false)
  const chat = useRoomChat()
  /** What the service holds open. */
  let running: StartedLive | undefined
  // Outlives the dialog, because `front` still holds the answer from before the agreement and
  // would ask again at the next start.
  let hasAgreed = false
  let isLeft = false

  const begin = oneAtATime(async (uid: Id) => {
    const { title, category, is_agreement } = form
    const { data: live } = await startStart({ title, category, is_agreement })
    if (!live) return toast('开播失败')
    // Set before the check on leaving, since `end` does nothing without it and the live just
    // opened would stay open at the service.
    running = live
    if (isLeft) return end()
    if (isAgreementShown.value) {
      hasAgreed = isLive.value = true
      isAgreementShown.value = false
    }
    await new Promise(resolve => setTimeout(resolve, pushDelay))
    // The live may have been ended during the pause, and then `running` is no longer this one.
    if (running === live) push(live, uid)
  })

  // `begin.busy` keeps the camera on between the tap and the moment `isLive` turns true.
  const camera = useCamera(view, () => isLive.value || begin.busy)

  function push(live: StartedLive, uid: Id) {
    function giveUp(title: string, text: string) {
      // A late failure of a live that has already ended shows no message and can't end the one
      // that followed it.
      if (running !== live) return
      void showModal({ title, text, confirmText: '知道了', cancelText: '' }, screen)
      return end()
    }
    // `giveUp` reaches `stopSending` before its first wait, so the preview starts only after the
    // sending was told to stop.
    const broken = () => {
      void giveUp('直播已中断', '画面无法继续发送，本场直播已结束')
      void camera.preview()
    }
    // Not waited for: the room counts as live at once, and a failed start takes that back through
    // `giveUp`.
    void camera.send(live.push_url, broken).catch((failure: Error) => giveUp('无法开播', failure.message))
    isLive.value = true
    chat.open(sockets.liveAnchor, { roomid: live.room_id, uid })
  }

  async function end() {
    if (!running) return
    const { room_id } = running
    // Cleared before the request, so a second call, for instance from leaving the page during the
    // first, returns at once. If `liveend` fails, this side has still stopped and the caller gets
    // the failure.
    running = undefined
    camera.stopSending()
    isLive.value = false
    chat.close()
    await liveend({ room_id })
  }

  function start() {
    const { broadcaster, live_agreement } = front.data ?? {}
    if (!form.title) return toast('请填写直播主题！')
    if (!form.category) return toast('请选择直播分类！')
    if (!broadcaster) return toast('还没有获取到主播信息')
    // Only an explicit 0 brings up the agreement. With no agreement in the answer,
    // `Number(undefined)` is NaN and the live begins directly.
    if (Number(live_agreement?.[0]?.is_agreement) === 0 && !hasAgreed) isAgreementShown.value = true
    else return begin(broadcaster.uid)
  }

  function agree() {
    form.is_agreement = 1
    // Relies on `start` having found a broadcaster before it showed the dialog.
    return begin(front.data!.broadcaster!.uid)
  }

  /** Before the start there is no room yet: all lives then. */
  function share() {
    const { uid, name, avatar } = front.data?.broadcaster ?? {}
    if (running) shareScreen(roomAddress(running.room_id, uid), `${name}正在直播：${form.title}`, avatar)
    else shareScreen('/pages/livebroadcast/livelist', name ? `${name}的直播` : '直播', avatar)
  }

  // A failure to end is swallowed here, as the anchor is already going.
  const leave = () => end().catch(() => undefined)
  onUnload(() => {
    isLeft = true
    return leave()
  })
  onPageEnd(leave)

  return { front, form, camera, chat, isLive, isAgreementShown, isStarting: () => begin.busy, start, agree, end, share }
}
