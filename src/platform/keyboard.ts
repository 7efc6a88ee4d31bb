/** Fits the app into what the on-screen keyboard leaves free, with the field in sight and the button that sends it. */
export function followKeyboard() {
  const view = visualViewport
  view?.addEventListener('resize', () => {
    if (view.scale > 1) return // zoomed in by the member's fingers
    document.documentElement.style.setProperty('--app-height', `${view.height}px`)
    scrollTo(0, 0) // some browsers push the whole page up to show the field
    const field = document.activeElement
    const button = field?.closest('form')?.querySelector('button:not([type="button"])')
    for (const element of [button, field]) element?.scrollIntoView({ block: 'nearest' })
  })
}
