/** Shortens the list of the screens' files, which is fetched soon after the start: most of it is the same for each. */
import type { Plugin } from 'vite'

const screen = /"([^"]+)\.vue":\(\)=>(\w+)\(\(\)=>import\(`\.\/([\w-]+)\.js`\),__vite__mapDeps\(\[([\d,]+)\]\),import\.meta\.url\),?/g
const names = /(?<=m\.f=)\[[^\]]*\]/
const needs = /(?<=__vite__mapDeps\()\[[\d,]*\]/g

/** Takes and gives the code of that list; screens that need the same files besides their own stand together. */
export function shorten(code: string) {
  const files: string[] = JSON.parse(names.exec(code)?.[0] ?? '[]')
  const groups = new Map<string, string[]>()
  let load = ''
  const rest = code.replace(screen, (_, path, helper, file, needed) => {
    load = helper
    const others = JSON.stringify(needed.split(',').filter((index: number) => files[index] !== `./${file}.js`).map(Number))
    groups.set(others, [...groups.get(others) ?? [], `${path} ${file}`])
    return ''
  })
  if (!groups.size) return code

  const rows = [...groups].map(([others, screens]) => `[${JSON.stringify(screens.join(' '))},__vite__mapDeps(${others})]`)
  const list = `...Object.fromEntries([${rows}].flatMap(([screens,others])=>Array.from(screens.matchAll(/(\\S+) (\\S+)/g),`
    + `([,path,file])=>[path+".vue",()=>${load}(()=>import(\`./\${file}.js\`),["./"+file+".js",...others],import.meta.url)]))),`
  const shortened = rest.replace('Object.assign({', start => start + list)
  const kept = [...new Set(Array.from(shortened.matchAll(needs), ([list]) => JSON.parse(list) as number[]).flat())]
  return shortened
    .replace(needs, list => JSON.stringify((JSON.parse(list) as number[]).map(index => kept.indexOf(index))))
    .replace(names, JSON.stringify(kept.map(index => files[index])))
}

export const shortList: Plugin = {
  name: 'short-list',
  apply: 'build',
  generateBundle: {
    order: 'post',
    handler(_, bundle) {
      for (const file of Object.values(bundle)) {
        if (file.type === 'chunk' && file.name === 'screen-files') file.code = shorten(file.code)
      }
    },
  },
}
