// `npm test`: every check in turn, up to the first that fails; the last line sums the tests.
import { spawnSync } from 'node:child_process'
import { mkdtempSync, readFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

const folder = mkdtempSync(join(tmpdir(), 'checks-'))
const unitReport = join(folder, 'unit.json')
const browserReport = join(folder, 'browser.json')

const CHECKS = [
  'vue-tsc --noEmit',
  'eslint --max-warnings 0 .',
  'prettier --check --log-level warn "**/*.{ts,vue,js,css}"',
  `vitest run --reporter=default --reporter=json --outputFile=${unitReport}`,
  'vite build --logLevel warn',
  'playwright test --reporter=list,json',
]

function passes(check: string): boolean {
  console.log(`\n> ${check.split(' --')[0]}`)
  const env = { ...process.env, PLAYWRIGHT_JSON_OUTPUT_FILE: browserReport }
  return spawnSync(check, { shell: true, stdio: 'inherit', env }).status === 0
}

/** A report, or undefined when its check never ran. */
function read<T>(path: string): T | undefined {
  try {
    return JSON.parse(readFileSync(path, 'utf8')) as T
  } catch {
    return undefined
  }
}

const isFine = CHECKS.every(passes)
const unit = read<{ numPassedTests: number; numFailedTests: number }>(unitReport)
const browser = read<{ stats: { expected: number; unexpected: number } }>(browserReport)?.stats
const passed = (unit?.numPassedTests ?? 0) + (browser?.expected ?? 0)
const failed = (unit?.numFailedTests ?? 0) + (browser?.unexpected ?? 0)
console.log(`\n${passed} passed, ${failed} failed`)
process.exitCode = isFine ? 0 : 1
