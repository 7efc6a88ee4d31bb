/** What the member is being asked to permit; `PermissionBanner` explains it meanwhile. */
import { shallowRef } from 'vue'

export type Permission = 'camera' | 'storage' | 'location' | 'microphone'

export const askedPermission = shallowRef<Permission>()

// A browser has no permission for storage: it asks by the file chooser itself.
const names: Partial<Record<Permission, string>> = { camera: 'camera', location: 'geolocation', microphone: 'microphone' }

async function isDecided(permission: Permission) {
  try {
    return (await navigator.permissions.query({ name: names[permission] as PermissionName })).state !== 'prompt'
  } catch {
    return false // this browser doesn't tell
  }
}

/** Runs what makes the phone ask for a permission, and tells for how long it asks. */
export async function withPermission<T>(permission: Permission, run: () => Promise<T>) {
  const answer = run() // at once: a browser opens a chooser only right after a tap
  let isOpen = true
  void isDecided(permission).then(decided => {
    if (isOpen && !decided) askedPermission.value = permission
  })
  try {
    return await answer
  } finally {
    isOpen = false
    askedPermission.value = undefined
  }
}
