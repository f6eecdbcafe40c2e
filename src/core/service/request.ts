// One HTTP request. It is part of the first script that a phone reads, and a screen sends many at once: what a
// whole client library would cost here can be felt.

export interface RequestOptions {
  method?: 'get' | 'post'
  url: string
  params?: object
  /** Texts and forms go out as they are, all else as JSON. */
  data?: unknown
  headers?: Record<string, string>
  timeoutMs?: number
  signal?: AbortSignal
  /** Hears which part of `data` has gone out, from 0 to 1. */
  onUpload?: (part: number) => void
}

/** Without a status no answer came at all. */
export class RequestError extends Error {
  constructor(readonly status?: number) {
    super(status ? `The service answered with ${status}` : 'The service did not answer')
  }
}

/** Ends the requests of a controller. The signals of older browsers keep no reason by themselves. */
export function abortFor(reason: unknown, controller: AbortController): void {
  if (!('reason' in controller.signal)) Object.assign(controller.signal, { reason })
  controller.abort(reason)
}

/** Lists go out as the service reads them: `ids[]=1&ids[]=2`. */
function withParams(url: string, params: object = {}): string {
  const pairs = Object.entries(params).flatMap(([name, value]) =>
    Array.isArray(value) ? value.map((part) => [`${name}[]`, part]) : [[name, value]],
  )
  const query = new URLSearchParams(pairs.filter(([, value]) => value !== undefined && value !== null))
  return [url, String(query)].filter(Boolean).join(url.includes('?') ? '&' : '?')
}

function readReply(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

/** Resolves with the reply, read if it is JSON; rejects with a RequestError or with the reason of `signal`. */
export function request<T>({ method = 'get', url, params, data, ...options }: RequestOptions): Promise<T> {
  const { headers = {}, timeoutMs = 0, signal, onUpload } = options
  const isJson = data !== undefined && typeof data !== 'string' && !(data instanceof FormData)

  return new Promise((resolve, reject) => {
    if (signal?.aborted) return reject(signal.reason)
    const call = new XMLHttpRequest()
    call.open(method.toUpperCase(), withParams(url, params))
    call.timeout = timeoutMs
    call.setRequestHeader('Accept', 'application/json, text/plain, */*')
    const sent = isJson ? { 'Content-Type': 'application/json', ...headers } : headers
    for (const [name, value] of Object.entries(sent)) call.setRequestHeader(name, value)

    const abort = () => call.abort()
    signal?.addEventListener('abort', abort)
    if (onUpload) call.upload.onprogress = ({ loaded, total }) => onUpload(total && loaded / total)
    call.onloadend = () => {
      signal?.removeEventListener('abort', abort)
      if (signal?.aborted) reject(signal.reason)
      else if (call.status >= 200 && call.status < 300) resolve(readReply(call.responseText) as T)
      else reject(new RequestError(call.status || undefined))
    }
    call.send(isJson ? JSON.stringify(data) : (data as string | FormData | undefined))
  })
}
