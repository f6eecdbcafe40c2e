// Builds the pages of component tests like the app, once for all of them.
import { fileURLToPath } from 'node:url'
import { test } from '@playwright/test'
import { build } from 'vite'
import { builtPage } from './componentPage'

const project = fileURLToPath(new URL('../..', import.meta.url))

for (const folder of ['media', 'posts']) {
  test(`the page ${folder}`, async () => {
    test.setTimeout(180_000)
    await build({
      configFile: `${project}vite.config.ts`,
      root: `${project}tests/${folder}`,
      publicDir: `${project}public`,
      logLevel: 'error',
      build: { outDir: builtPage(folder), emptyOutDir: true },
    })
  })
}
