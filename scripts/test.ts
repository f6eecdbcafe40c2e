// `npm test`: types, lint, formatting, unit tests and the build side by side, then the browser tests. What a
// check has to say comes in one piece, and what failed comes last; the last line sums the tests.
import { spawn, type StdioOptions } from 'node:child_process'
import { mkdtempSync, readFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

const folder = mkdtempSync(join(tmpdir(), 'checks-'))
const unitReport = join(folder, 'unit.json')
const browserReport = join(folder, 'browser.json')

/** The time zone in which it is between ten and eleven in the morning. */
function morningZone(): string {
  const hoursAhead = ((46 - new Date().getUTCHours()) % 24) - 12
  // These zones count the other way.
  return `Etc/GMT${hoursAhead < 0 ? '+' : '-'}${Math.abs(hoursAhead)}`
}
// The tests and their browsers inherit it: no run passes midnight, when what happened today is of yesterday.
process.env.TZ = morningZone()

const CHECKS = {
  types: 'vue-tsc --noEmit',
  'types for older browsers': 'vue-tsc --noEmit -p src',
  lint: 'eslint --max-warnings 0 .',
  formatting: 'prettier --check --log-level warn "**/*.{ts,vue,js,css}"',
  'unit tests': `vitest run --reporter=minimal --reporter=json --outputFile=${unitReport}`,
  build: 'vite build --logLevel warn',
}
const BROWSER_TESTS = 'playwright test --reporter=list,json'

interface Result {
  name: string
  passes: boolean
  output: string
}

function run(name: string, command: string, stdio: StdioOptions): Promise<Result> {
  const start = Date.now()
  const env: NodeJS.ProcessEnv = { ...process.env, PLAYWRIGHT_JSON_OUTPUT_FILE: browserReport }
  // Tools that write into a pipe leave their colours out.
  if (process.stdout.isTTY) env.FORCE_COLOR ??= '1'
  const child = spawn(command, { shell: true, stdio, env })
  const pieces: Buffer[] = []
  for (const stream of [child.stdout, child.stderr]) stream?.on('data', (piece) => pieces.push(piece))
  return new Promise((resolve) => {
    child.on('close', (status) => {
      const passes = status === 0
      console.log(`${passes ? '✓' : '✗'} ${name} (${Math.round((Date.now() - start) / 1000)} s)`)
      resolve({ name, passes, output: Buffer.concat(pieces).toString().trim() })
    })
  })
}

/** A report, or undefined when its check never ran. */
function read<T>(path: string): T | undefined {
  try {
    return JSON.parse(readFileSync(path, 'utf8')) as T
  } catch {
    return undefined
  }
}

const results = await Promise.all(
  Object.entries(CHECKS).map(([name, command]) => run(name, command, ['ignore', 'pipe', 'pipe'])),
)
results.sort((one, other) => Number(other.passes) - Number(one.passes))
for (const { name, output } of results) if (output) console.log(`\n> ${name}\n${output}`)

const failures = results.filter(({ passes }) => !passes).map(({ name }) => name)
if (failures.length) console.log(`\nThe browser tests wait until these pass: ${failures.join(', ')}`)
else {
  console.log('\n> browser tests')
  const { passes, name } = await run('browser tests', BROWSER_TESTS, 'inherit')
  if (!passes) failures.push(name)
}

const unit = read<{ numPassedTests: number; numFailedTests: number }>(unitReport)
const browser = read<{ stats: { expected: number; unexpected: number } }>(browserReport)?.stats
const passed = (unit?.numPassedTests ?? 0) + (browser?.expected ?? 0)
const failed = (unit?.numFailedTests ?? 0) + (browser?.unexpected ?? 0)
console.log(`\n${passed} passed, ${failed} failed`)
process.exitCode = failures.length ? 1 : 0
