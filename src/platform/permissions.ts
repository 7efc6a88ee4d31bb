/** What the phone is asking the member to permit; `PermissionBanner` explains it meanwhile. */
import { shallowRef } from 'vue'

export type Permission = 'camera' | 'storage' | 'location' | 'microphone'

export const askedPermission = shallowRef<Permission>()

/** Uses the camera, microphone or place, and tells for how long the member is asked to permit it. */
export const withPermission = <T>(permission: Permission, run: () => Promise<T>) =>
  whileAsking(permission, run, isUndecided(permission))

/** As `withPermission`, where the browser doesn't tell whether the member has decided before. */
export async function whileAsking<T>(permission: Permission, run: () => Promise<T>, asks = Promise.resolve(true)) {
  const answer = run() // at once: a browser opens a chooser only right after a tap
  let isOpen = true
  void asks.then(isAsked => {
    if (isOpen && isAsked) askedPermission.value = permission
  })
  try {
    return await answer
  } finally {
    isOpen = false
    askedPermission.value = undefined
  }
}

async function isUndecided(permission: Permission) {
  const name = (permission === 'location' ? 'geolocation' : permission) as PermissionName
  try {
    return (await navigator.permissions.query({ name })).state === 'prompt'
  } catch {
    return true
  }
}

/** Asks for a device ahead of its use, and lets it go again. One that is missing or busy wasn't refused. */
export async function isPermitted(device: 'camera' | 'microphone') {
  try {
    const wanted = device === 'camera' ? { video: true } : { audio: true }
    const stream = await withPermission(device, () => navigator.mediaDevices.getUserMedia(wanted))
    for (const track of stream.getTracks()) track.stop()
    return true
  } catch (error) {
    return (error as Error).name !== 'NotAllowedError'
  }
}
