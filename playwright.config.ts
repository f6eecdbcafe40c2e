import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { defineConfig } from '@playwright/test'
import { chromiumPath } from './scripts/chromium'

// Each run builds the pages of its component tests anew; the workers inherit the place.
if (!process.env.COMPONENT_PAGES) {
  const folder = (process.env.COMPONENT_PAGES = mkdtempSync(join(tmpdir(), 'pages-')))
  process.on('exit', () => rmSync(folder, { recursive: true, force: true }))
}
const COMPONENTS = /(dialogs|editor|player|posts)\.spec\.ts/
const PATIENCE_MS = 45_000

export default defineConfig({
  testDir: 'tests',
  fullyParallel: true,
  workers: '75%',
  forbidOnly: Boolean(process.env.CI),
  reporter: 'list',
  // Limits that a busy machine can meet; they cost nothing while things go well.
  timeout: 180_000,
  expect: { timeout: PATIENCE_MS },
  projects: [
    { name: 'app', testIgnore: COMPONENTS },
    { name: 'pages', testMatch: 'support/pages.setup.ts' },
    { name: 'components', testMatch: COMPONENTS, dependencies: ['pages'] },
  ],
  use: {
    actionTimeout: PATIENCE_MS,
    viewport: { width: 375, height: 812 },
    isMobile: true,
    hasTouch: true,
    locale: 'zh-CN',
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: chromiumPath(),
      args: [
        '--disable-gpu',
        '--disable-quic',
        '--no-first-run',
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-sync',
      ],
    },
  },
})
