import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import pxToRem from 'postcss-pxtorem'
import { compression } from 'vite-plugin-compression2'
import { defineConfig } from 'vitest/config'
import { catalogs } from './scripts/catalogs.ts'
import { firstScreen } from './scripts/firstScreen.ts'
import { icons } from './scripts/icons.ts'
import { kitIcons } from './scripts/kitIcons.ts'

const source = fileURLToPath(new URL('./src', import.meta.url))

export default defineConfig({
  base: './',
  plugins: [vue(), catalogs(), icons(), kitIcons(), firstScreen(), compression({ threshold: 1024, logLevel: 'silent' })],
  resolve: { alias: { '@': source, 'mpd-parser': `${source}/components/player/noDash.ts` } },
  build: {
    // kB: the converter for iPhone pictures, which comes with the first of them.
    chunkSizeWarningLimit: 3000,
    rolldownOptions: {
      checks: { pluginTimings: false },
      output: {
        codeSplitting: {
          groups: [
            { name: 'start', tags: ['$initial'], priority: 1 },
            // Small modules that many screens share come in one file: each file costs a slow phone more than these.
            { name: 'common', minShareCount: 6, maxModuleSize: 10_000 },
          ],
        },
      },
    },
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
