/** The lint rule that keeps imports pointing down the house, whether they are written with "@/" or as a path. */
import path from 'node:path'
import { fileURLToPath } from 'node:url'

const source = path.resolve(path.dirname(fileURLToPath(import.meta.url)), '../src')

/** From the top; those of one floor may use each other. Above them all stand `main.ts` and what it starts. */
const floors = [
  ['pages'],
  ['features'],
  ['components'],
  ['composables', 'links', 'utils'],
  ['api'],
  ['store'],
  ['config'],
  ['platform'],
]

function placeOf(file) {
  const [first, area] = path.relative(source, file).split(path.sep)
  const folder = first.replace(/\.ts$/, '')
  return { folder, area, floor: floors.findIndex(folders => folders.includes(folder)) }
}

/** What is wrong with an import, if anything. */
function objection(file, name) {
  if (!/^(@\/|\.)/.test(name)) return
  const from = placeOf(file)
  const to = placeOf(name.startsWith('@/') ? path.join(source, name.slice(2)) : path.resolve(path.dirname(file), name))
  if (to.folder === '..' && file.endsWith('.test.ts')) return
  if (to.floor < from.floor) return `Imports point down: ${from.folder} may not import ${name}.`
  if (from.folder === 'pages' && to.folder === 'pages' && from.area !== to.area) {
    return `An area never imports another: move what ${from.area} needs of ${to.area} to features or components.`
  }
}

export default {
  meta: { type: 'problem', schema: [] },
  create(context) {
    function check({ source: name }) {
      const message = typeof name?.value === 'string' && objection(context.filename, name.value)
      if (message) context.report({ node: name, message })
    }
    return { 'ImportDeclaration, ImportExpression, ExportNamedDeclaration, ExportAllDeclaration, TSImportType': check }
  },
}
