/** Where the storage host keeps a file, whatever signs its name holds. */
export const storedAt = (key: string) => `/storage/${key.split('/').map(encodeURIComponent).join('/')}`

/** The file, or the part of it that a player asks for. */
export function sendFile(file: File, range: string | null): Response {
  const headers = new Headers({
    'Content-Type': file.type || 'application/octet-stream',
    'Accept-Ranges': 'bytes',
    // Uploaded pages and drawings must not run scripts beside the app.
    'Content-Security-Policy': "script-src 'none'",
    'X-Content-Type-Options': 'nosniff',
  })
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(range ?? '') ?? []
  if (!from) return new Response(file, { headers })
  const end = Math.min(Number(to || Infinity), file.size - 1)
  headers.set('Content-Range', `bytes ${from}-${end}/${file.size}`)
  return new Response(file.slice(Number(from), end + 1), { status: 206, headers })
}
