import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import type { Plugin as CssPlugin } from 'postcss'
import type { Plugin } from 'vite'
import { defineConfig } from 'vitest/config'
import { sandbox } from './sandbox/plugin.ts'
import { importedPackages } from './scripts/packages.mjs'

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

// The build lists every file of every screen. Named by their source they shrink to little there, where names with a
// hash of each file's content would weigh more than all else; so the folder's name tells one build from another.
const folder = `assets/${Date.now().toString(36)}`
const nameOf = (file?: string | null) => /(?:^|\/)src\/([^?]+)\.\w+/.exec(file ?? '')?.[1] ?? '[name]'
const output = {
  entryFileNames: `${folder}/[name].js`,
  chunkFileNames: (chunk: { facadeModuleId: string | null }) => `${folder}/${nameOf(chunk.facadeModuleId)}.js`,
  assetFileNames: (asset: { originalFileNames: string[] }) => `${folder}/${nameOf(asset.originalFileNames[0])}[extname]`,
}

export default defineConfig({
  base: './',
  plugins: [vue(), kitIcons, sandbox()],
  resolve: { alias: { '@': fileURLToPath(new URL('src', import.meta.url)) } },
  css: { postcss: { plugins: [rpx] } },
  // Known beforehand: a package met only on the way would reload the page under whoever uses it.
  optimizeDeps: { include: importedPackages() },
  server: { port: Number(process.env.PORT ?? 5173), strictPort: true, host: true },
  build: { target: 'es2022', rolldownOptions: { output } },
  test: { include: ['{src,sandbox,scripts}/**/*.test.ts'], environment: 'happy-dom', server: { deps: { inline: ['vant'] } } },
})
