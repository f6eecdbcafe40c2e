// The start's script only finds out which screen comes first when it runs. A few lines in the page see it from
// the address, and the screen's files load beside the script.
import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import type { Plugin, Rolldown } from 'vite'
import * as paths from '../src/core/navigation/paths.ts'

const ROUTES = fileURLToPath(new URL('../src/app/routes.ts', import.meta.url))
const SOURCE = fileURLToPath(new URL('../src/', import.meta.url))
const MORE_ICONS = `${SOURCE}styles/icons/more.ts`

/** Where visits begin beside the sign-in, which the start holds: on a tab, or with a link that somebody shared. */
const FIRST_SCREENS: string[] = [
  paths.Register,
  paths.Today,
  paths.Campus,
  paths.Class,
  paths.Activity,
  paths.User,
  paths.AiMentor,
  paths.Lesson,
  paths.Theme,
  paths.CommentDetail,
  paths.SignUp,
]

/** Browsers that know this line read all functions of a file while it loads. */
const READ_AHEAD = '//# allFunctionsCalledOnLoad\n'

type Bundle = Rolldown.OutputBundle

/** The paths of these screens and the files of their components, as the table of routes names them. */
function readScreens(): [path: string, file: string][] {
  const rows = readFileSync(ROUTES, 'utf8').matchAll(/\[\s*paths\.(\w+),[^[\]]*?import\('@\/([^']+)'\)/g)
  return Array.from(rows, ([, name, file]): [string, string] => [
    paths[name as keyof typeof paths],
    SOURCE + file!,
  ]).filter(([path]) => FIRST_SCREENS.includes(path))
}

/** A module's chunk with all that it imports, and their style sheets. */
function filesOf(bundle: Bundle, module: string): string[] {
  const files = new Set<string>()
  const add = (name: string) => {
    const chunk = bundle[name]
    if (chunk?.type !== 'chunk' || files.has(name)) return
    files.add(name)
    chunk.viteMetadata?.importedCss.forEach((sheet) => files.add(sheet))
    chunk.imports.forEach(add)
  }
  Object.values(bundle)
    .filter((chunk) => chunk.type === 'chunk' && chunk.facadeModuleId === module)
    .forEach(({ fileName }) => add(fileName))
  return [...files]
}

/** Runs in the page. `screens` holds for each path the places of its files in `files`. */
const script = (files: string[], screens: Record<string, number[]>) => `{
  const files = ${JSON.stringify(files)}
  const screens = ${JSON.stringify(screens)}
  const { hash, pathname } = location
  let [path] = (hash.startsWith('#/') ? hash.slice(1) : pathname).split('?')
  if (path === '/') path = '${paths.Register}'
  try {
    if (['${paths.Login}', '${paths.Register}'].includes(path) && localStorage.token) path = '${paths.Today}'
  } catch {}
  for (const i of screens[path] ?? []) {
    const isStyle = files[i].endsWith('.css')
    const link = { rel: isStyle ? 'stylesheet' : 'modulepreload', crossOrigin: '', href: './' + files[i] }
    document.head.append(Object.assign(document.createElement('link'), link))
  }
}`

export function firstScreen(): Plugin {
  return {
    name: 'first-screen',
    apply: 'build',
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        // By far the most visits
        const [, today] = readScreens().find(([path]) => path === paths.Today)!
        for (const file of filesOf(bundle, today)) {
          const chunk = bundle[file]
          if (chunk?.type === 'chunk') chunk.code = READ_AHEAD + chunk.code
        }
      },
    },
    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle, chunk: start }) {
        if (!bundle || !start) return html
        const known = new Set(filesOf(bundle, start.facadeModuleId!))
        const files: string[] = []
        const placeOf = (file: string) => {
          if (!files.includes(file)) files.push(file)
          return files.indexOf(file)
        }
        const screens = readScreens().map(([path, module]) => {
          const icons = path === paths.Register ? [] : filesOf(bundle, MORE_ICONS)
          const needed = [...filesOf(bundle, module), ...icons]
          return [path, needed.filter((file) => !known.has(file)).map(placeOf)]
        })
        // Before the first style sheet, for which scripts wait. Without a screen there is nothing to paint yet.
        return html
          .replace('</title>', `</title>\n<script>${script(files, Object.fromEntries(screens))}</script>`)
          .replace('<script type="module"', '<script type="module" blocking="render"')
      },
    },
  }
}
