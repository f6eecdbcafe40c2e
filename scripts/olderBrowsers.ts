// Finds syntax that the oldest browsers refuse to read, and a whole file with it. It mostly comes with libraries,
// and the build's target, a year of the standard, lets it pass.
import type { Plugin } from 'vite'

const TOO_NEW: [name: string, pattern: RegExp][] = [
  ['a look-behind', /\(\?<[=!].{0,60}/],
  ["a class's static block", /\bstatic\s*\{.{0,60}/],
  ['a search for a private field', /#[a-z_$][\w$]* in\b.{0,60}/i],
]

export function olderBrowsers(): Plugin {
  return {
    name: 'older-browsers',
    generateBundle(_, bundle) {
      for (const file of Object.values(bundle))
        for (const [name, pattern] of TOO_NEW) {
          const found = file.type === 'chunk' && pattern.exec(file.code)
          if (found)
            this.error(`${file.fileName} has ${name}, which Chromium 88 or Safari 15 can't read: ${found[0]}`)
        }
    },
  }
}
