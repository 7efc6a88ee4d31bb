import { type App, expect } from '../app'

export const service = 'eng/api.php?s='

/** Opens a row's two columns, taps the names, and confirms. */
export async function choose(app: App, row: string, ...names: string[]) {
  for (const text of [row, ...names, '确定']) await app.tap(text)
  await expect(app.find('确定')).toBeHidden()
}
