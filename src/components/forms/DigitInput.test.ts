/*
 * Replaces the input's text at one stroke and checks what the field emits: full-width digits and
 * signs come out plain, and currency signs and spaces are dropped.
 */
import { expect, test } from 'vitest'
import { draw } from '../../../tests/draw'
import DigitInput from './DigitInput.vue'

async function fieldWith(decimal: boolean) {
  const { place, events } = await draw(DigitInput, { modelValue: '', decimal })
  const input = place.querySelector('input')!
  return {
    input,
    events,
    type(text: string, isComposing = false) {
      input.value = text
      input.dispatchEvent(new InputEvent('input', { isComposing }))
    },
  }
}

// A comma groups thousands in "1,000", which gives 1000, but after a lone 0 it is the decimal
// point: "0,125" gives 0.125.
test.each([
  ['12.5', '12.5'],
  ['12。5', '12.5'],
  ['12,5', '12.5'],
  ['１２．５', '12.5'],
  ['0,125', '0.125'],
  ['1,000', '1000'],
  ['￥1,234,567.80 元', '1234567.80'],
])('an amount written as "%s" is %s', async (text, amount) => {
  const { type, events } = await fieldWith(true)
  type(text)
  expect(events.at(-1)).toEqual(['update:modelValue', amount])
})

test('what an input method composes is left to it until it has ended', async () => {
  const { type, input, events } = await fieldWith(false)
  type('１３', true)
  expect([input.value, events]).toEqual(['１３', []])
  // No further input event follows, so the end of the composition alone has to convert the text.
  input.dispatchEvent(new CompositionEvent('compositionend'))
  expect([input.value, events]).toEqual(['13', [['update:modelValue', '13']]])
})
