// The UI kit brings the font of its icons inside its style sheet. As a file of its own it loads when the
// first of these icons is drawn, not before the sign-in.
import { mkdirSync, writeFileSync } from 'node:fs'
import { dirname, relative } from 'node:path'
import { fileURLToPath } from 'node:url'
import type { Plugin } from 'vite'

const FONT = fileURLToPath(new URL('../node_modules/.cache/kit-icons.woff2', import.meta.url))
const SOURCES = /src:url\(data:font\/woff2[^,]*,([^)]+)\)[^;}]*/

export function kitIcons(): Plugin {
  return {
    name: 'kit-icons',
    enforce: 'pre',
    transform(css, id) {
      if (!id.endsWith('vant/es/icon/index.css')) return undefined
      const data = SOURCES.exec(css)?.[1]
      if (!data) throw new Error('The UI kit no longer brings its icon font in its style sheet')
      mkdirSync(dirname(FONT), { recursive: true })
      writeFileSync(FONT, Buffer.from(data, 'base64'))
      return css.replace(SOURCES, `src:url("${relative(dirname(id), FONT)}") format("woff2")`)
    },
  }
}
