import { onBeforeUnmount } from 'vue'
import { appLayers, topScreen, useScreen } from './screens'

/** Hears keys by their names while the screen is on top, with nothing open over it and no field being typed in. */
export function onKeys(keys: Partial<Record<string, () => void>>) {
  const screen = useScreen()

  function hear(event: KeyboardEvent) {
    const run = keys[event.key]
    if (!run || screen !== topScreen.value || screen.layers.length || appLayers.length) return
    if ((event.target as Element).closest('input, textarea, select, [contenteditable]')) return
    event.preventDefault()
    run()
  }

  addEventListener('keydown', hear)
  onBeforeUnmount(() => removeEventListener('keydown', hear))
}
