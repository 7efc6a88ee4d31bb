// @vitest-environment node
import { expect, test } from 'vitest'
import { shorten } from './short-list.ts'

/** What each screen of a list asks for: its own file, and those that come with it. */
function read(list: string) {
  const code = list.replaceAll('import(', 'load(').replaceAll('import.meta.url', '0')
  const files = new Function('load', 'e', `${code};return files`)(
    (file: string) => file,
    (load: () => string, others: string[]) => [load(), [...others].sort()],
  )
  // Calling each loader turns it into plain data that `toEqual` can compare: `./pages/one.vue`
  // gives `['./a1.js', ['./a1.js', './area.css', './part.js']]`.
  return Object.fromEntries(Object.entries<() => unknown>(files).map(([path, ask]) => [path, ask()]))
}

test('a shortened list asks for the same files', () => {
  const names = ['./a1.js', './part.js', './b-2.js', './area.css', './c3.js', './lone.js']
  const screen = (path: string, file: string, needs: number[]) =>
    `"./pages/${path}.vue":()=>e(()=>import(\`./${file}.js\`),__vite__mapDeps([${needs}]),import.meta.url)`
  // Screen four's file lies in a subfolder, which the pattern in `shorten` doesn't match. Its
  // entry stays as it is, and only its index is renumbered, from 5 to 2.
  const list = `const __vite__mapDeps=(i,m=__vite__mapDeps,d=(m.f||(m.f=${JSON.stringify(names)})))=>i.map(i=>d[i]);`
    + `var files=Object.assign({${screen('one', 'a1', [0, 1, 3])},${screen('two', 'b-2', [2, 1, 3])},`
    + `${screen('three', 'c3', [4, 3])},"./pages/four.vue":()=>e(()=>import(\`./x/four.js\`),__vite__mapDeps([5]),import.meta.url)})`
  const short = shorten(list)
  expect(short).not.toContain('a1.js')
  expect(read(short)).toEqual(read(list))
  // Three screens move into the short form and one stays outside it; both kinds must still be
  // there.
  expect(Object.keys(read(short))).toHaveLength(4)
})
