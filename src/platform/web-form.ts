/**
 * Leaves the app for the page that the last form of some markup leads to. The markup is only read: what is submitted
 * is a new form of its address and its fields. False where it has no form that leads to a web address.
 */
export function submitFormOf(markup: string) {
  const given = [...new DOMParser().parseFromString(markup, 'text/html').forms].at(-1)
  // A field's name hides the form's own property of that name, and payment forms do have a field "method".
  const attribute = (name: string) => given && Element.prototype.getAttribute.call(given, name)?.trim() || ''
  if (!/^https?:\/\//i.test(attribute('action'))) return false

  const form = Object.assign(document.createElement('form'), {
    action: attribute('action'),
    method: attribute('method'),
    acceptCharset: attribute('accept-charset'),
    hidden: true,
  })
  form.append(...[...new FormData(given)].map(([name, value]) =>
    Object.assign(document.createElement('input'), { type: 'hidden', name, value: String(value) })))
  document.body.append(form)
  HTMLFormElement.prototype.submit.call(form)
  document.body.removeChild(form)
  return true
}
