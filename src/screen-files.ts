/** Where each screen's code lies. Built, this list is long, and the entry screen does without it. */
import type { Component } from 'vue'

export const files = import.meta.glob<{ default: Component }>([
  './pages/**/*.vue',
  '!./pages/**/components/**',
  '!./pages/gallery/**',
  '!./pages/KRvideo/videoHome/feed/**',
  '!./pages/home/index.vue',
])
