/** Puts an id on a list or takes it off, as a like or a follow does; true where it is on it now. */
export function toggle(ids: number[], id: number) {
  const at = ids.indexOf(id)
  if (at < 0) ids.push(id)
  else ids.splice(at, 1)
  return at < 0
}
