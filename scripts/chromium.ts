// Finds the browser for the browser tests, and gets one where there is none.
import { execFileSync } from 'node:child_process'
import { accessSync, constants, existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { chromium } from '@playwright/test'

const NAMES = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome']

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

function run(command: string, ...args: string[]): void {
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' }
  execFileSync(command, args, { stdio: ['ignore', 'ignore', 'inherit'], env })
}

function install(): void {
  try {
    if (process.getuid?.() === 0 && onPath('apt-get')) {
      console.log('Installing Chromium with apt-get')
      run('apt-get', 'update', '-qq')
      run('apt-get', 'install', '-y', '-qq', '--no-install-recommends', 'chromium', 'fonts-noto-cjk')
    } else {
      run('npx', 'playwright', 'install', 'chromium')
    }
  } catch {
    throw new Error('The browser tests need Chromium: install it, or name its program in CHROMIUM_PATH.')
  }
}

const find = () =>
  process.env.CHROMIUM_PATH ||
  onPath(...NAMES) ||
  (existsSync(chromium.executablePath()) ? chromium.executablePath() : undefined)

/** The path of a Chromium; installs one if need be. */
export function chromiumPath(): string {
  if (!find()) install()
  return find()!
}
