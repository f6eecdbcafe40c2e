import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import pxToRem from 'postcss-pxtorem'
import { compression } from 'vite-plugin-compression2'
import { defineConfig } from 'vitest/config'
import { catalogs } from './scripts/catalogs.ts'
import { icons } from './scripts/icons.ts'
import { kitIcons } from './scripts/kitIcons.ts'
import { legalPages } from './scripts/legalPages.ts'
import { olderBrowsers } from './scripts/olderBrowsers.ts'
import { readAhead } from './scripts/readAhead.ts'

const source = fileURLToPath(new URL('./src', import.meta.url))

/** Is a module one of these files, or in one of these folders of `src`? */
const among =
  (...places: string[]) =>
  (id: string) =>
    places.some((place) => id.includes(`/src/${place}`))

const COMMON = /src\/(composables|components\/(page|dialogs))\/(?!RichText|noPermission)|vant\/es\/button\//
const SIGN_IN = /components\/signin\/(SignInF|AgreementBox|BoxField|CodeField|PasswordField|api)/
const isPlainCard = among(
  'components/cards/',
  'components/camps/',
  'components/debate/DebateBars',
  'components/debate/barShape',
  'components/lists/',
  'components/page/TitledSection',
  'components/post/shape.ts',
  'components/tips/',
  'composables/',
  'core/links/open.ts',
  'core/service/positions.ts',
  'core/links/share.ts',
)
const isCard = (id: string) => isPlainCard(id) && !id.includes('/qvxTopic')
const isPost = among('components/post/', 'core/files/upload.ts')

export default defineConfig({
  base: './',
  plugins: [
    vue(),
    catalogs(),
    icons(),
    kitIcons(),
    readAhead(),
    legalPages(),
    olderBrowsers(),
    compression({ threshold: 1024, logLevel: 'silent' }),
  ],
  resolve: {
    alias: {
      '@': source,
      // As modules, which need no helper file of their own
      dayjs: 'dayjs/esm',
      'mpd-parser': `${source}/components/player/noDash.ts`,
    },
  },
  build: {
    // Chromium 88 and Safari 15; `lib` in src/tsconfig.json has their functions. By their names, code would lose its
    // private fields to slow helpers, only for a class's static blocks, which nothing here has.
    target: 'es2022',
    cssTarget: ['chrome88', 'safari15'],
    // kB: the converter for iPhone pictures, which comes with the first of them.
    chunkSizeWarningLimit: 3000,
    rolldownOptions: {
      checks: { pluginTimings: false },
      output: {
        codeSplitting: {
          // Each file costs a slow phone some milliseconds, whatever its size: what many screens share comes in
          // few of them. Nothing here may bring the markup cleaner along, which the sign-in doesn't need.
          groups: [
            { name: 'start', tags: ['$initial'], priority: 2 },
            { name: 'common', test: COMMON, minShareCount: 6, priority: 1 },
            { name: 'signin', test: SIGN_IN, minShareCount: 2 },
            { name: 'cards', test: isCard, minShareCount: 2 },
            { name: 'posts', test: isPost, minShareCount: 2 },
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
    server: { deps: { inline: ['vant', 'dayjs'] } },
  },
})
