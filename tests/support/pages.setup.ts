// Builds the pages of component tests like the app, once for all of them.
import { fileURLToPath } from 'node:url'
import { test } from '@playwright/test'
import { build } from 'vite'
import { builtPages } from './componentPage'

const project = fileURLToPath(new URL('../..', import.meta.url))

test('the pages of components', async () => {
  test.setTimeout(0)
  await build({
    configFile: `${project}vite.config.ts`,
    root: `${project}tests/pages`,
    publicDir: `${project}public`,
    logLevel: 'error',
    build: { outDir: builtPages, emptyOutDir: true },
  })
})
