import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import pxToRem from 'postcss-pxtorem'
import { compression } from 'vite-plugin-compression2'
import { defineConfig } from 'vitest/config'
import { catalogs } from './scripts/catalogs.ts'
import { icons } from './scripts/icons.ts'
import { kitIcons } from './scripts/kitIcons.ts'

const source = fileURLToPath(new URL('./src', import.meta.url))

export default defineConfig({
  base: './',
  plugins: [vue(), catalogs(), icons(), kitIcons(), compression({ threshold: 1024, logLevel: 'silent' })],
  resolve: { alias: { '@': source, 'mpd-parser': `${source}/components/player/noDash.ts` } },
  // The app reads its catalog texts itself (src/i18n/index.ts).
  define: {
    __INTLIFY_DROP_MESSAGE_COMPILER__: true,
    __INTLIFY_PROD_DEVTOOLS__: false,
    __VUE_I18N_LEGACY_API__: false,
  },
  build: {
    // kB: the converter for iPhone pictures, which comes with the first of them.
    chunkSizeWarningLimit: 3000,
    rolldownOptions: { checks: { pluginTimings: false } },
  },
  css: {
    postcss: {
      // Styles are written for a layout 375 px wide; src/styles/base.css sets the root size.
      plugins: [pxToRem({ rootValue: 37.5, propList: ['*'], minPixelValue: 1.5 })],
    },
  },
  test: {
    include: ['src/**/*.test.ts', 'sample-service/**/*.test.ts', 'scripts/**/*.test.ts'],
    environment: 'jsdom',
    silent: 'passed-only',
    // A busy machine takes its time with the first import.
    testTimeout: 30_000,
    // Its modules import style sheets, which Node can't read.
    server: { deps: { inline: ['vant'] } },
  },
})
