/** Marks pictures that don't come, so that the styles can leave out the browser's sign for them. */
export function markMissingPictures() {
  const mark = (isMissing: boolean) => ({ target }: Event) => {
    // What stands in an editor is stored as it is.
    if (!(target instanceof HTMLImageElement) || target.isContentEditable) return
    target.toggleAttribute('data-missing', isMissing)
  }
  // Neither event rises from the picture: only on the way down can they be heard here.
  document.addEventListener('error', mark(true), true)
  document.addEventListener('load', mark(false), true)
}
