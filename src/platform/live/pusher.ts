/** Shows the camera, and sends its picture and sound to a push address. */
import { withPermission } from '../permissions'
import { phone } from '../phone'
import { onSessionLost, openSession } from './session'
import type { CreatePusher } from './types'

/** As the sensor lies: a phone that is held upright turns the picture. */
const sizes = { SD: { width: 640, height: 360 } }

const reasons: Record<string, string> = {
  NotAllowedError: '没有相机或麦克风权限，请在系统设置中允许后再试',
  NotReadableError: '相机或麦克风正被其他应用使用',
}

const release = (stream?: MediaStream) => stream?.getTracks().forEach(track => track.stop())

const browserPusher: CreatePusher = (view, { mode, side }) => {
  let isFront = side === 'front'
  /** Nothing while there is no preview. */
  let devices: Promise<MediaStream> | undefined
  let sending: AbortController | undefined

  function stopPreview() {
    devices?.then(release, () => undefined)
    devices = undefined
    view.srcObject = null
  }

  async function takeDevices(former?: Promise<MediaStream>) {
    // A phone opens one camera at a time.
    release(await former?.catch(() => undefined))
    const wanted = { audio: true, video: { ...sizes[mode], facingMode: isFront ? 'user' : 'environment' } }
    return withPermission('camera', async () => navigator.mediaDevices.getUserMedia(wanted)).catch((failure: Error) => {
      throw new Error(reasons[failure.name] ?? '这台设备没有可用的相机或麦克风')
    })
  }

  async function startPreview() {
    const asked = devices = takeDevices(devices)
    const stream = await asked
    if (asked !== devices) return
    Object.assign(view, { srcObject: stream, muted: true, autoplay: true })
    // Anchors see themselves as in a mirror; the audience doesn't.
    view.style.scale = isFront ? '-1 1' : ''
  }

  async function start(url: string, broken: () => void) {
    if (!/^https?:\/\//i.test(url)) throw new Error('浏览器无法向这个推流地址发送直播，请使用手机客户端开播')
    const { signal } = sending = new AbortController()
    const stream = await devices
    signal.throwIfAborted()
    const connection = new RTCPeerConnection({ bundlePolicy: 'max-bundle' })
    for (const track of stream?.getTracks() ?? []) {
      connection.addTransceiver(track, { direction: 'sendonly', streams: [stream!] })
      // The phone has taken the device away.
      track.addEventListener('ended', broken, { signal })
    }
    await openSession(connection, url, signal).catch(() => {
      throw new Error('无法连接直播服务器，请检查网络后重试')
    })
    onSessionLost(connection, 20_000, signal, broken)
  }

  return {
    startPreview,
    stopPreview,
    async switchCamera() {
      isFront = !isFront
      if (devices) await startPreview()
    },
    start,
    stop: () => sending?.abort(),
  }
}

export const createPusher: CreatePusher = (view, settings) => (phone.createPusher ?? browserPusher)(view, settings)
