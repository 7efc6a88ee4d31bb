/** Fits the app into what the on-screen keyboard leaves free, with the field in sight and the button that sends it. */
export function followKeyboard() {
  const view = visualViewport
  if (!view) return
  let { height } = view
  view.addEventListener('resize', () => {
    if (view.scale > 1) return // zoomed in by the member's fingers
    const isUp = view.height < height - 100
    height = view.height
    document.documentElement.style.setProperty('--app-height', `${height}px`)
    scrollTo(0, 0) // some browsers push the whole page up to show the field
    if (isUp) setTimeout(showField, 50) // once the new height is drawn
  })
}

function showField() {
  const field = document.activeElement
  const button = field?.closest('form')?.querySelector('button:not([type="button"])')
  for (const element of [button, field]) element?.scrollIntoView({ block: 'nearest' })
}
