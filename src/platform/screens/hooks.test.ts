import { expect, test } from 'vitest'
import { createApp, nextTick, ref } from 'vue'
import { appLayers, closeOnBack } from '.'

test('a question that follows another at once holds the back key until it is answered, not longer', async () => {
  const question = ref('first')
  createApp({ setup: () => (closeOnBack(question, () => undefined), () => null) }).mount(document.createElement('div'))
  question.value = 'second'
  await nextTick()
  expect(appLayers).toHaveLength(1)
  question.value = ''
  await nextTick()
  expect(appLayers).toHaveLength(0)
})
