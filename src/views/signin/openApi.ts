// Plain calls of the pages on which users arrive from outside: no session, no app headers, no cleaning.
import { request, type RequestOptions } from '@/core/service/request'
import { EmptyReplyError, type ApiEnvelope } from '@/core/service/results'
import { settings } from '@/platform/settings'

const TIMEOUT_MS = 60_000

/** Resolves with the envelope's `data`; a reply without one rejects. */
export async function plainCall<T>(options: RequestOptions): Promise<T> {
  const envelope = await request<ApiEnvelope<T> | undefined>({ timeoutMs: TIMEOUT_MS, ...options })
  if (!envelope?.data) throw new EmptyReplyError('The open API refused')
  return envelope.data
}

export const openApiGet = <T>(path: string, params: object) =>
  plainCall<T>({ url: settings.OPENAPI_BASE_URL + path, params })

export const openApiPost = <T>(path: string, data: object, headers?: Record<string, string>) =>
  plainCall<T>({ method: 'post', url: settings.OPENAPI_BASE_URL + path, data, headers })
