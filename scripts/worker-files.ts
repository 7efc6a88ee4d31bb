/** Tells the service worker, `src/worker.js`, which files the build has. */
import { createHash } from 'node:crypto'
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Plugin, ResolvedConfig, Rolldown } from 'vite'

/** A phone keeps these only once it has used them. */
const large = /node_modules\/(quill|hls\.js|mpegts\.js)\//

const digest = (content: string | Uint8Array) => createHash('sha256').update(content).digest('base64url').slice(0, 8)

/** Where a file names another one. */
export const reference = /(?<=["'`])\.{1,2}\/[\w./-]+\.(?:js|css)(?=["'`])/g

/** From this the worker sees whether a file has changed, or only the addresses of others in it. */
export const describe = (file: string, code: string) =>
  ({ file, rest: digest(code.replace(reference, '*')), names: code.match(reference) ?? [] })

/** The pictures that the app's screens name themselves, with a mark of their content. */
const pictures = (folder: string) => readdirSync(folder, { recursive: true, encoding: 'utf8' })
  .map(file => file.replaceAll('\\', '/'))
  .filter(file => /^static\/.*\.png$|^icons\/.*\.svg$/.test(file))
  .map(file => ({ file: `${file}?${digest(readFileSync(join(folder, file)))}` }))

/** All that must be there before the app's first screen is. */
function filesOfStart(bundle: Rolldown.OutputBundle, page: string) {
  const files = new Set<string>()
  function add(name: string) {
    const file = bundle[name]
    if (files.has(name) || file?.type !== 'chunk') return
    files.add(name)
    file.viteMetadata?.importedCss.forEach(style => files.add(style))
    file.imports.forEach(add)
  }
  const entry = Object.values(bundle).find(file => file.type === 'chunk' && file.isEntry && page.includes(file.fileName))
  if (entry) add(entry.fileName)
  return [...files, 'recover.js']
}

export const workerFiles = (): Plugin => {
  let config: ResolvedConfig
  return {
    name: 'worker-files',
    apply: 'build',
    configResolved: resolved => void (config = resolved),
    buildStart() {
      this.emitFile({ type: 'chunk', id: join(config.root, 'src/worker.js'), fileName: 'worker.js' })
    },
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        const worker = bundle['worker.js'] as Rolldown.OutputChunk
        const page = String((bundle['index.html'] as Rolldown.OutputAsset).source)
        const start = filesOfStart(bundle, page)
        const files = Object.values(bundle).filter(({ fileName }) => /^assets\/.*\.(js|css)$/.test(fileName))
          .filter(({ fileName }) => !start.includes(fileName))
          .sort((one, other) => one.fileName < other.fileName ? -1 : 1)
        const isLarge = (file: typeof files[number]) => file.type === 'chunk' && file.moduleIds.some(id => large.test(id))
        const screens = files.filter(file => !isLarge(file))
          .map(file => describe(file.fileName, String(file.type === 'chunk' ? file.code : file.source)))
        const source = JSON.stringify([...screens, ...pictures(config.publicDir)])
        const list = `assets/files-${digest(source)}.json`
        this.emitFile({ type: 'asset', fileName: list, source })
        const build = { version: digest(page + source), start, list, reference: reference.source }
        worker.code = worker.code.replace('__BUILD__', () => JSON.stringify(build))
      },
    },
  }
}
