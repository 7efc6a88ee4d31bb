/*
 * Checks the closers that a component registers for the back key, and the promise through which a
 * closing screen reaches the one beneath.
 */
import { expect, test } from 'vitest'
import { createApp, nextTick, ref } from 'vue'
import { appLayers, closeOnBack, useScreenBeneath } from '.'
import { onScreen, settle } from '../../../tests/on-screen'

test('a question that follows another at once holds the back key until it is answered, not longer', async () => {
  const question = ref('first')
  createApp({ setup: () => (closeOnBack(question, () => undefined), () => null) }).mount(document.createElement('div'))
  // The watcher compares only truthiness, which doesn't change here; a second push would outlast
  // the single removal.
  question.value = 'second'
  await nextTick()
  expect(appLayers).toHaveLength(1)
  question.value = ''
  await nextTick()
  expect(appLayers).toHaveLength(0)
})

test('what is handed back reaches the screen beneath, also if that is drawn after the step back', async () => {
  const { screen } = onScreen(() => null)
  const picker = onScreen(() => useScreenBeneath<{ picked: string }>())
  void picker.made().then(beneath => beneath.picked = '茶')
  picker.close()
  await settle()
  // The promise's watcher was made outside setup, so closing the picker didn't stop it.
  screen.exposed = { picked: '' }
  await settle()
  expect(screen.exposed).toEqual({ picked: '茶' })
})
