// Browsers read most functions of a script twice: lightly at first, and again when they are called. Of the files with
// which nearly every visit begins they read all functions at once, if a line asks them to.
import { fileURLToPath } from 'node:url'
import type { Plugin, Rolldown } from 'vite'

const TODAY = fileURLToPath(new URL('../src/views/home/Today.vue', import.meta.url))
const READ_AHEAD = '//# allFunctionsCalledOnLoad\n'

export function readAhead(): Plugin {
  return {
    name: 'read-ahead',
    apply: 'build',
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        const marked = new Set<string>()
        function mark(chunk: Rolldown.OutputAsset | Rolldown.OutputChunk | undefined) {
          if (chunk?.type !== 'chunk' || marked.has(chunk.fileName)) return
          marked.add(chunk.fileName)
          chunk.code = READ_AHEAD + chunk.code
          chunk.imports.forEach((name) => mark(bundle[name]))
        }
        mark(Object.values(bundle).find((chunk) => chunk.type === 'chunk' && chunk.facadeModuleId === TODAY))
      },
    },
  }
}
