// Finds the browser for the browser tests, and gets one where there is none.
import { execFileSync } from 'node:child_process'
import { accessSync, constants } from 'node:fs'
import { createRequire } from 'node:module'
import { delimiter, join } from 'node:path'

/** The one without a window comes first: the tests take half the time with it. */
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome-stable',
  'google-chrome',
]

function isProgram(path: string): boolean {
  try {
    accessSync(path, constants.X_OK)
    return true
  } catch {
    return false
  }
}

function onPath(...names: string[]): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter)
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(isProgram)
}

function succeeds(command: string, ...args: string[]): boolean {
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' }
  try {
    execFileSync(command, args, { stdio: ['ignore', 'ignore', 'inherit'], env })
    return true
  } catch {
    return false
  }
}

function installPackage(): string | undefined {
  if (process.getuid?.() !== 0 || !onPath('apt-get')) return undefined
  console.log('Installing Chromium with apt-get')
  const install = (name: string) =>
    succeeds('apt-get', 'install', '-y', '-qq', '--no-install-recommends', name, 'fonts-noto-cjk')
  // Some releases have the whole browser only.
  if (succeeds('apt-get', 'update', '-qq') && !install('chromium-headless-shell')) install('chromium')
  return onPath(...NAMES)
}

/** Playwright's own, which it finds by itself; there is nothing to do when it has been here before. */
function installOwn(): void {
  const cli = createRequire(import.meta.url).resolve('@playwright/test/cli')
  if (!succeeds(process.execPath, cli, 'install', 'chromium'))
    throw new Error('The browser tests need Chromium: install it, or name its program in CHROMIUM_PATH.')
}

/** The path of a Chromium, or undefined for Playwright's own; installs one if need be. */
export function chromiumPath(): string | undefined {
  // The processes that this one starts needn't look again.
  if (process.env.CHROMIUM_PATH === undefined) {
    const path = onPath(...NAMES) ?? installPackage()
    if (!path) installOwn()
    process.env.CHROMIUM_PATH = path ?? ''
  }
  return process.env.CHROMIUM_PATH || undefined
}
