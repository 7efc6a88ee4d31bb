/*
 * Taps a switch once and expects the opposite in the form its value had, boolean, number or text;
 * undefined counts as off and turns to 1.
 */
import { expect, test } from 'vitest'
import { draw } from '../../../tests/draw'
import SwitchRow from './SwitchRow.vue'

test.each([[true, false], [false, true], [1, 0], [0, 1], ['1', '0'], ['0', '1'], [undefined, 1]])(
  'a switch at %j turns to %j',
  async (modelValue, turned) => {
    const row = await draw(SwitchRow, { label: '公开', modelValue })
    await row.tap('公开')
    expect(row.events).toEqual([['update:modelValue', turned]])
  },
)
