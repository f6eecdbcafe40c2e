// `npm start`: the built app and the sample service on one address; builds the app unless that is done.
// `npm run dev`: the same, but the pages come from Vite and follow every change.
import { existsSync, readdirSync, statSync } from 'node:fs'
import { build, createServer } from 'vite'
import { lin, PASSWORD } from '../sample-service/data/people'
import { createSampleService } from '../sample-service/index'

const SOURCES = ['index.html', 'package-lock.json', 'vite.config.ts', 'public', 'scripts', 'src']
const port = Number(process.env.PORT) || 8080

function lastChange(path: string): number {
  const state = statSync(path)
  const inside = state.isDirectory() ? readdirSync(path).map((name) => lastChange(`${path}/${name}`)) : []
  return Math.max(state.mtimeMs, ...inside)
}

const isBuilt = () =>
  existsSync('dist/index.html') && lastChange('dist/index.html') > Math.max(...SOURCES.map(lastChange))

function createService(pages?: string) {
  const service = createSampleService({ pages })
  service.onCode = ({ contact, code }) => console.log(`One-time code for ${contact}: ${code}`)
  return service
}

async function startBuilt(): Promise<string> {
  if (!isBuilt()) await build({ logLevel: 'warn' })
  const service = createService('dist')
  // The port may be taken; any other does as well.
  return service.listen(port).catch(() => service.listen())
}

async function startDev(): Promise<string> {
  const target = await createService().listen()
  const vite = await createServer({
    // The service gives out addresses under the host that it was asked by: the pages' own.
    server: { port, proxy: { '^/(api|openapi|xapi|storage)/': { target, changeOrigin: false } } },
    // Several such servers can run side by side.
    cacheDir: `node_modules/.vite/${port}`,
  })
  await vite.listen()
  return vite.resolvedUrls!.local[0]!
}

const address = await (process.argv.includes('--dev') ? startDev() : startBuilt())
console.log(`\n  ${address}\n  user ${lin.userName}, password ${PASSWORD}\n`)
