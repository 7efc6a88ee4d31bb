import vue from '@vitejs/plugin-vue'
import type { Plugin as CssPlugin } from 'postcss'
import { defineConfig } from 'vitest/config'
import { sandbox } from './sandbox/plugin.ts'

/** `24rpx` becomes 24 of the units that `--rpx` holds, 750 to the app's width. */
const rpx: CssPlugin = {
  postcssPlugin: 'rpx',
  Declaration(declaration) {
    if (declaration.value.includes('rpx')) {
      declaration.value = declaration.value.replace(/(-?[\d.]+)rpx\b/g, 'calc($1 * var(--rpx))')
    }
  },
}

export default defineConfig({
  base: './',
  plugins: [vue(), sandbox()],
  resolve: { alias: { '@': new URL('src', import.meta.url).pathname } },
  css: { postcss: { plugins: [rpx] } },
  server: { port: Number(process.env.PORT ?? 5173), strictPort: true, host: true },
  build: { target: 'es2022' },
  test: { include: ['src/**/*.test.ts', 'sandbox/**/*.test.ts'], environment: 'happy-dom' },
})
