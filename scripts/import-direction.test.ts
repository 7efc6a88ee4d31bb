// @vitest-environment node
import { resolve } from 'node:path'
import { Linter, type Rule } from 'eslint'
import ts from 'typescript-eslint'
import { expect, test } from 'vitest'
import importDirection from './import-direction.mjs'

/**
 * Runs the rule alone on a snippet and keeps only the messages. The file is resolved beneath `src`
 * but need not exist, since the rule compares paths and reads nothing.
 */
const objections = (file: string, code: string) => new Linter().verify(code, {
  files: ['**/*.ts'],
  languageOptions: { parser: ts.parser },
  plugins: { house: { rules: { direction: importDirection as Rule.RuleModule } } },
  rules: { 'house/direction': 'error' },
}, resolve('src', file)).map(({ message }) => message)

/**
 * The array asks for exactly one objection, while matching a part of its text leaves the folder
 * names open.
 */
const upwards = [expect.stringContaining('Imports point down')]
const sideways = [expect.stringContaining('never imports another')]

// What lies on no floor has the index -1, above `pages` at 0. So `main.ts` may import a page, but
// a page may not import `@/launch`. The sandbox is outside `src` and gets -1 too; only test files
// may reach out there.
test.each([
  ['pages/ip/a.ts', `import '@/features/payment/b'`, []],
  ['pages/ip/components/a.ts', `import '../b'`, []],
  ['features/comments/a.ts', `import '@/features/sign-in/b'`, []],
  ['utils/a.ts', `import '@/composables/b'`, []],
  ['store/a.ts', `import '@/config'`, []],
  ['platform/a.ts', `import 'vue'`, []],
  ['main.ts', `import './pages/home/b'`, []],
  ['utils/a.test.ts', `import '../../tests/draw'`, []],
  ['pages/ip/a.ts', `import '@/pages/home/b'`, sideways],
  ['pages/ip/a.ts', `import '../home/b'`, sideways],
  ['pages/ip/a.ts', `import '@/launch'`, upwards],
  ['features/payment/a.ts', `import '@/pages/ip/b'`, upwards],
  ['components/bars/a.ts', `import('@/features/payment/b')`, upwards],
  ['composables/a.ts', `export * from '../components/bars/b'`, upwards],
  ['api/a.ts', `import type { B } from '@/utils/b'`, upwards],
  ['store/a.ts', `export { b } from '@/api/b'`, upwards],
  ['platform/a.ts', `type B = import('@/config').B`, upwards],
  ['utils/a.ts', `import '../../sandbox/b'`, upwards],
])('%s: %s', (file, code, told) => expect(objections(file, code)).toEqual(told))
