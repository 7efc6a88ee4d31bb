import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import type { Plugin as CssPlugin } from 'postcss'
import type { Plugin } from 'vite'
import { defineConfig } from 'vitest/config'
import { sandbox } from './sandbox/plugin.ts'
import { fileByUse, fileOfStart } from './scripts/grouping.ts'
import { hostCheck } from './scripts/hosts.mjs'
import { importedPackages } from './scripts/packages.mjs'
import { workerFiles } from './scripts/worker-files.ts'

/** `24rpx` becomes 24 of the units that `--rpx` holds, 750 to the app's width. */
const rpx: CssPlugin = {
  postcssPlugin: 'rpx',
  Declaration(declaration) {
    if (declaration.value.includes('rpx')) {
      declaration.value = declaration.value.replace(/(-?[\d.]+)rpx\b/g, 'calc($1 * var(--rpx))')
    }
  },
}

const kitIcons: Plugin = {
  name: 'kit-icons',
  enforce: 'pre',
  load: {
    filter: { id: /\/vant\/es\/icon\/index\.css/ },
    handler: () => readFileSync(new URL('src/kit-icons.css', import.meta.url), 'utf8'),
  },
}

const output = {
  // Short names would move with every new export, and phones fetch hundreds of files again for them.
  minifyInternalExports: false,
  // Without names the list of all screens' files, fetched soon after the start, stays short.
  chunkFileNames: 'assets/[hash].js',
  codeSplitting: {
    groups: [
      { name: fileOfStart, tags: ['$initial' as const], priority: 1, includeDependenciesRecursively: false },
      { name: fileByUse(), includeDependenciesRecursively: false },
    ],
  },
}

export default defineConfig({
  base: './',
  plugins: [vue(), kitIcons, sandbox(), hostCheck, workerFiles()],
  resolve: { alias: { '@': fileURLToPath(new URL('src', import.meta.url)) } },
  css: { postcss: { plugins: [rpx] } },
  // Known beforehand: a package met only on the way would reload the page under whoever uses it.
  optimizeDeps: { include: importedPackages() },
  // The sandbox shows sign-in codes to whoever asks. A preview listens as this does.
  server: { port: Number(process.env.PORT ?? 5173), strictPort: true, host: process.env.LAN === 'yes' || '127.0.0.1' },
  build: { target: 'es2022', rolldownOptions: { output } },
  test: { include: ['{src,sandbox,scripts}/**/*.test.ts'], environment: 'happy-dom', server: { deps: { inline: ['vant'] } } },
})
