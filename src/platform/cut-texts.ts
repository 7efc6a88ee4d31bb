import { toast } from './feedback'

/** Tells of a text that was cut to a field's `maxlength`: the browser leaves the rest out without a word. */
export function tellOfCutTexts() {
  let timer: ReturnType<typeof setTimeout> | undefined
  addEventListener('beforeinput', ({ target: field, data }) => {
    clearTimeout(timer)
    timer = setTimeout(() => {
      if (!data || !(field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement)) return
      const { maxLength, value, selectionEnd } = field
      const isWhole = value.slice(0, selectionEnd ?? undefined).endsWith(data)
      if (maxLength > 0 && value.length >= maxLength && !isWhole) toast(`最多${maxLength}字，多出的没有填入`)
    })
  })
}
