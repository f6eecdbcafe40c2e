// The app's pages as a host serves them: files as they are, the start page for every other path, so that
// public links work.
import { serveStatic } from '@hono/node-server/serve-static'
import type { Context, Env, Hono } from 'hono'
import { etag } from 'hono/etag'
import { proxy } from 'hono/proxy'

/** No foreign page frames the app: it would be signed in there, and its buttons could lie under others. */
const FRAMING = "frame-ancestors 'self'"

/** Names of built files change with their contents; everything else is asked for again. */
function setCaching(file: string, context: Context): void {
  const isFixed = file.includes('/assets/')
  context.header('Cache-Control', isFixed ? 'public, max-age=31536000, immutable' : 'no-cache')
}

/** `pages` is the folder of the built app, or the address of a server that builds while one works. */
export function servePages<E extends Env>(app: Hono<E>, pages: string): void {
  app.get('*', async (context, next) => {
    await next()
    context.header('Content-Security-Policy', FRAMING)
  })
  if (pages.startsWith('http')) {
    app.get('*', ({ req }) => proxy(pages + req.path + new URL(req.url).search, { raw: req.raw }))
    return
  }
  const shared = { precompressed: true, onFound: setCaching }
  const startPage = serveStatic<E>({ ...shared, path: `${pages}/index.html` })
  app.get('*', etag(), serveStatic<E>({ ...shared, root: pages }))
  app.get('*', async (context, next) => (/\.\w+$/.test(context.req.path) ? next() : startPage(context, next)))
}
