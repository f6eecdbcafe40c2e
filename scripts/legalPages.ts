// The legal texts are written once, in Markdown. The screens import them as markup, and the build adds pages
// without script that app stores and other sites can link to: about/private and about/service.
import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import MarkdownIt from 'markdown-it'
import type { Plugin } from 'vite'

const PAGES = {
  private: { zh: '澜屿知行隐私声明', en: 'Privacy Statement' },
  service: { zh: '澜屿知行服务协议', en: 'Terms of Service' },
}
const STYLES = `
  body { max-width: 720px; margin: 0 auto; padding: 16px; color: #263238; font: 15px/1.8 sans-serif }
  h1 { font-size: 24px } h2 { font-size: 20px } h3 { font-size: 17px } h4 { font-size: 15px }
  table { display: block; overflow-x: auto; border-collapse: collapse }
  th, td { min-width: 6em; padding: 4px 8px; border: 1px solid #e9ecee; text-align: left }
  th { background: #f1f3f4 }
  a { color: #a41034 }`

const markdown = new MarkdownIt({ html: true })

const textOf = (name: string) =>
  markdown.render(
    readFileSync(fileURLToPath(new URL(`../src/views/settings/legal/${name}.md`, import.meta.url)), 'utf8'),
  )

/** Both languages on one page, since it has no script to choose. */
const pageOf = (name: string, { zh, en }: { zh: string; en: string }) => `<!doctype html>
<html lang="zh-CN">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${zh}</title>
<style>${STYLES}
</style>
</head>
<body>
<p><a href="#en" lang="en">English</a></p>
<h1>${zh}</h1>
${textOf(name)}
<section id="en" lang="en">
<h1>${en}</h1>
${textOf(`${name}.en`)}</section>
</body>
</html>
`

export function legalPages(): Plugin {
  return {
    name: 'legal-pages',
    load(id) {
      if (!id.endsWith('.md')) return undefined
      this.addWatchFile(id)
      const html = markdown.render(readFileSync(id, 'utf8'))
      return { code: `export default ${JSON.stringify(html)}`, moduleType: 'js' }
    },
    generateBundle() {
      for (const [name, titles] of Object.entries(PAGES)) {
        this.emitFile({ type: 'asset', fileName: `about/${name}/index.html`, source: pageOf(name, titles) })
      }
    },
  }
}
