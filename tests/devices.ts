/** What a journey sees of the phone's devices. All but the album must be set up before the app is opened. */
import type { Page } from '@playwright/test'

declare global {
  var deviceTracks: MediaStreamTrack[]
  var startedSounds: HTMLMediaElement[]
}

/** The member says no to camera and microphone, until the function that this gives is called. */
export async function refuseDevices(page: Page) {
  await page.addInitScript(() => {
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('Permission denied', 'NotAllowedError'))
  })
  return () => page.evaluate(() => void Reflect.deleteProperty(navigator.mediaDevices, 'getUserMedia'))
}

/** Gives a function that counts the cameras and microphones that are on. */
export async function watchDevices(page: Page) {
  await page.addInitScript(() => {
    const ask = MediaDevices.prototype.getUserMedia
    globalThis.deviceTracks = []
    MediaDevices.prototype.getUserMedia = async function (wanted) {
      const stream = await ask.call(this, wanted)
      deviceTracks.push(...stream.getTracks())
      return stream
    }
  })
  return () => page.evaluate(() => deviceTracks.filter(({ readyState }) => readyState === 'live').length)
}

/** Gives a function that lists the addresses of the sounds that can be heard. They repeat, so that none ends unseen. */
export async function watchSounds(page: Page) {
  await page.addInitScript(() => {
    const { play } = HTMLMediaElement.prototype
    globalThis.startedSounds = []
    HTMLAudioElement.prototype.play = function () {
      this.loop = true
      startedSounds.push(this)
      return play.call(this)
    }
  })
  return () => page.evaluate(() =>
    startedSounds.filter(sound => !sound.paused && sound.currentTime > 0).map(({ src }) => src))
}

/** The names of the files that are saved from now on. */
export function watchAlbum(page: Page) {
  const saved: string[] = []
  page.on('download', file => saved.push(file.suggestedFilename()))
  return saved
}
