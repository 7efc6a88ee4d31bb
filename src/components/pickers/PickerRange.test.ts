/*
 * Turns number wheels and checks what is confirmed: a plain number with one wheel, a pair under
 * `value` with two. The two wheels limit each other, so a pair stays in order whichever is turned
 * first.
 */
import { expect, test } from 'vitest'
import { draw } from '../../../tests/draw'
import PickerRange from './PickerRange.vue'

const ends = (wheels: (string | null)[][]) => wheels.map(wheel => `${wheel[0]}–${wheel.at(-1)}`)

test('one wheel gives its number', async () => {
  const picker = await draw(PickerRange, { min: 1, max: 50 })
  expect(ends(picker.wheels())).toEqual(['1–50'])
  await picker.turn(0, '13')
  await picker.tap('确定')
  expect(picker.events).toEqual([['confirm', 13], ['close']])
})

test('a range never ends before it starts', async () => {
  const picker = await draw(PickerRange, { level: 2, min: 1, max: 50 })
  await picker.turn(1, '20')
  // The end at 20 cuts the start's wheel to 1–20; a start at 10 then makes the end's wheel begin
  // at 10.
  expect(ends(picker.wheels())).toEqual(['1–20', '1–50'])
  await picker.turn(0, '10')
  expect(ends(picker.wheels())).toEqual(['1–20', '10–50'])
  await picker.tap('确定')
  expect(picker.events).toEqual([['confirm', { value: [10, 20] }], ['close']])
})

test('a start past the end takes the end along', async () => {
  const picker = await draw(PickerRange, { level: 2, min: 1, max: 50 })
  // The end hasn't been turned here, so the start still reaches 30.
  await picker.turn(0, '30')
  await picker.tap('确定')
  expect(picker.events[0]).toEqual(['confirm', { value: [30, 30] }])
})

test('without numbers there is nothing to confirm', async () => {
  const picker = await draw(PickerRange, { level: 2, min: 5, max: 1 })
  await picker.tap('确定')
  // `min` above `max` leaves no numbers, so the picker closes without a confirm.
  expect(picker.events).toEqual([['close']])
})
