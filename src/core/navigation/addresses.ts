// What an address is: on the web, one of ours, one that carries a session, or a file that comes with the app.
import { settings } from '@/platform/settings'

export const isWebAddress = (address: string) => /^(https?:)?\/\/[^/]/i.test(address)

function parseAddress(address: string): URL | undefined {
  try {
    return new URL(address, location.href)
  } catch {
    return undefined
  }
}

export function originOf(address: string): string | undefined {
  const url = parseAddress(address)
  return url && /^https?:$/.test(url.protocol) ? url.origin : undefined
}

export function isOwnAddress(address: string): boolean {
  const { H5_BASE_URL, WEB_BASE_URL, RETURN_ORIGINS } = settings
  const origin = originOf(address)
  return (
    !!origin && [location.origin, H5_BASE_URL, WEB_BASE_URL, ...RETURN_ORIGINS].map(originOf).includes(origin)
  )
}

/** Does the service keep this file, and no other site? */
export function isStoredFile(address: string): boolean {
  const { STORAGE_PUBLIC_BASE_URL, PUBLIC_FILE_BASE_URL } = settings
  const href = parseAddress(address)?.href
  return [STORAGE_PUBLIC_BASE_URL, PUBLIC_FILE_BASE_URL].some((base) =>
    href?.startsWith(`${new URL(base, location.href).href.replace(/\/$/, '')}/`),
  )
}

/** One of our addresses without the keys that would sign in whoever opens it; others as they stand. */
export function withoutSession(address: string): string {
  if (!/token=|userInfo=/.test(address) || !isOwnAddress(address)) return address
  // There may be two queries, before the fragment and in it.
  return address.replace(/\?([^#]*)/g, (_, query: string) => {
    const kept = query.split('&').filter((pair) => !/^(token|x-token|userInfo)=/.test(pair))
    return kept.length ? `?${kept.join('&')}` : ''
  })
}

/** A file of `public/`, wherever the app is served. */
export function relativeAssetPath(path: string): string {
  return path.startsWith('/') ? `.${path}` : `./${path}`
}
