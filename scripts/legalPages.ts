// The legal texts are written once, in Markdown. The screens import them as markup, and the build adds pages
// without script that app stores and other sites can link to: about/private and about/service.
import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import MarkdownIt from 'markdown-it'
import type { Plugin } from 'vite'

const PAGES = { private: '澜屿知行隐私声明', service: '澜屿知行服务协议' }
const STYLES = `
  body { max-width: 720px; margin: 0 auto; padding: 16px; color: #263238; font: 15px/1.8 sans-serif }
  h1 { font-size: 24px } h2 { font-size: 20px } h3 { font-size: 17px } h4 { font-size: 15px }
  table { display: block; overflow-x: auto; border-collapse: collapse }
  th, td { min-width: 6em; padding: 4px 8px; border: 1px solid #e9ecee; text-align: left }
  th { background: #f1f3f4 }
  a { color: #a41034 }`

const markdown = new MarkdownIt({ html: true })

const pageOf = (title: string, text: string) => `<!doctype html>
<html lang="zh-CN">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>${STYLES}
</style>
</head>
<body>
<h1>${title}</h1>
${markdown.render(text)}</body>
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
      for (const [name, title] of Object.entries(PAGES)) {
        const file = fileURLToPath(new URL(`../src/views/settings/legal/${name}.md`, import.meta.url))
        const source = pageOf(title, readFileSync(file, 'utf8'))
        this.emitFile({ type: 'asset', fileName: `about/${name}/index.html`, source })
      }
    },
  }
}
