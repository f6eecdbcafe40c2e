// Tests of components that no screen shows yet. Their page, a folder of tests/ with an index.html, is built
// like the app and takes its place in the sample service.
import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { build } from 'vite'
import { createSampleService } from '../../sample-service/index'
import { test } from './fixtures'

const project = fileURLToPath(new URL('../..', import.meta.url))

export const testOnPage = (folder: string) =>
  test.extend<object, { pages: string }>({
    pages: [
      async ({}, use) => {
        const outDir = await mkdtemp(join(tmpdir(), 'pages-'))
        await build({
          configFile: join(project, 'vite.config.ts'),
          root: join(project, 'tests', folder),
          publicDir: join(project, 'public'),
          logLevel: 'error',
          build: { outDir, emptyOutDir: true },
        })
        await use(outDir)
        await rm(outDir, { recursive: true })
      },
      { scope: 'worker' },
    ],
    service: async ({ pages }, use) => {
      const service = createSampleService({ pages: process.env.PAGES ?? pages })
      await service.listen()
      await use(service)
      await service.close()
    },
  })
