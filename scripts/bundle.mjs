/**
 * Builds the app for the journeys: `node scripts/bundle.mjs <folder> <kind>`. "production" is what members get;
 * "journeys" is the same with what development has besides: the sandbox's phone, the gallery, `?platform=`.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join, resolve } from 'node:path'
import { build } from 'vite'

const [outDir, kind] = process.argv.slice(2)
// Started from a process that has run a development server, it would build for development.
process.env.NODE_ENV = 'production'

const testFiles = readdirSync('tests', { recursive: true }).map(file => join('tests', file))
const pages = testFiles.filter(file => file.endsWith('.html'))
const testCode = testFiles.filter(file => file.endsWith('.ts')).map(file => readFileSync(file, 'utf8')).join('\n')
const modules = [...new Set(Array.from(testCode.matchAll(/import\('\/((?:src|sandbox)\/[^']+)'/g), ([, path]) => path))]

/** A journey may import a module of the running app by the address that the development server has for it. */
const modulesInReach = {
  name: 'modules-in-reach',
  generateBundle(_, bundle) {
    for (const path of modules) {
      const { fileName, exports } = Object.values(bundle)
        .find(file => file.isEntry && file.facadeModuleId === resolve(path))
      const source = ['*', ...exports.includes('default') ? ['{ default }'] : []]
        .map(names => `export ${names} from '/${fileName}'`).join('\n')
      this.emitFile({ type: 'asset', fileName: `${path}.js`, source })
    }
  },
}

/** Journeys tell by its address which piece of code is asked for. */
const chunkFileNames = ({ facadeModuleId }) => {
  const [, source] = /\/src\/([^?]+)\.\w+$/.exec(facadeModuleId) ?? []
  return source ? `assets/[hash]/${source}.js` : 'assets/[name]-[hash].js'
}

await build({
  logLevel: 'error',
  ...kind === 'journeys' && { define: { 'import.meta.env.DEV': 'true' }, plugins: [modulesInReach] },
  build: {
    outDir,
    reportCompressedSize: false,
    manifest: true,
    ...kind === 'journeys' && {
      rolldownOptions: {
        input: ['index.html', ...pages, ...modules],
        preserveEntrySignatures: 'allow-extension',
        output: { chunkFileNames },
      },
    },
  },
})
