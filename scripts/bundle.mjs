/**
 * Builds the app for the journeys: `node scripts/bundle.mjs <folder> <kind>`. "production" is what members get;
 * "journeys" is the same with what development has besides: the sandbox's phone, the gallery, `?platform=`.
 */
import { build } from 'vite'

const [outDir, kind] = process.argv.slice(2)
// Started from a process that has run a development server, it would build for development.
process.env.NODE_ENV = 'production'

/** Journeys tell by its address which piece of code is asked for. */
const chunkFileNames = ({ facadeModuleId }) => {
  const [, source] = /\/src\/([^?]+)\.\w+$/.exec(facadeModuleId) ?? []
  return source ? `assets/[hash]/${source}.js` : 'assets/[name]-[hash].js'
}

await build({
  logLevel: 'error',
  ...kind === 'journeys' && { define: { 'import.meta.env.DEV': 'true' } },
  build: {
    outDir,
    reportCompressedSize: false,
    manifest: true,
    ...kind === 'journeys' && { rolldownOptions: { output: { chunkFileNames } } },
  },
})
