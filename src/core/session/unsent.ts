// What the user has written and not sent yet. It outlives the screen and the page, until it is sent or the
// service has something newer.
import { storage } from '@/platform/storage'
import { readUserInfo } from './session'

interface Kept<Value> {
  /** What the service had when it was written. */
  base: string
  value: Value
}

/** `name` says what is written and for what, such as "tool-task 17"; `base` what the service has of it. */
export function unsent<Value>(name: string, base: unknown) {
  const key = `unsent ${name} ${readUserInfo().userId ?? ''}` as const
  const ground = JSON.stringify(base) ?? ''
  return {
    read(): Value | undefined {
      const kept = storage.get(key) as Kept<Value> | undefined
      return kept?.base === ground ? kept.value : undefined
    },
    keep: (value: Value) => storage.set(key, { base: ground, value } satisfies Kept<Value>),
    forget: () => storage.remove(key),
  }
}
