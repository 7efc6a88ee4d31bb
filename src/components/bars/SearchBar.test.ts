/*
 * Draws the search bar with given words, works it through its field, form and buttons, and
 * compares the events it emits. Their order counts as much as their content, since a parent acts
 * on them one by one.
 */
import { expect, test } from 'vitest'
import { draw } from '../../../tests/draw'
import SearchBar from './SearchBar.vue'

test('a search puts the keyboard away, and clearing empties the words before it is told', async () => {
  const { place, events } = await draw(SearchBar, { modelValue: '茶' })
  const field = place.querySelector('input')!
  field.focus()
  // Unlike submit(), requestSubmit() fires the submit event that a handler listens for.
  field.form!.requestSubmit()
  expect(document.activeElement).not.toBe(field)
  place.querySelector<HTMLElement>('[aria-label="清空"]')!.click()
  expect(events).toEqual([['search', '茶'], ['update:modelValue', ''], ['clear']])
})

test('a lazy one hands its words over only when they are searched for, or cleared', async () => {
  const { place, events } = await draw(SearchBar, { modelValue: '茶', modelModifiers: { lazy: true } })
  const field = place.querySelector('input')!
  const type = (text: string) => {
    field.value = text
    // Setting the value from a script fires no input event, so it is sent by hand.
    field.dispatchEvent(new Event('input'))
  }
  type('茶叶')
  expect(events).toEqual([])
  field.form!.requestSubmit()
  // The words come before the search, so that a parent that searches with its own copy has the new
  // ones.
  expect(events).toEqual([['update:modelValue', '茶叶'], ['search', '茶叶']])
  place.querySelector<HTMLElement>('[aria-label="清空"]')!.click()
  expect(events.slice(2)).toEqual([['update:modelValue', ''], ['clear']])
})

test('two quick taps search once', async () => {
  const { place, events } = await draw(SearchBar, { modelValue: '茶', button: '搜索' })
  const button = place.querySelector<HTMLElement>('.search-bar-button')!
  // Nothing is awaited between the clicks, so the second comes before any redraw.
  button.click()
  button.click()
  expect(events).toEqual([['search', '茶']])
})
