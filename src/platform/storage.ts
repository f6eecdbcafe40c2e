// Browser storage. Values are kept as JSON; a browser that refuses to store keeps them for this page.
import type { Stored } from './stored'

const unsaved = new Map<string, string>()

/** Does this page hold values that it would lose by a reload? */
export const hasUnsaved = () => unsaved.size > 0

/** Texts as they stand, for the few keys that are not JSON. */
export const rawStorage = {
  get(key: string): string | null {
    const kept = unsaved.get(key)
    if (kept !== undefined) return kept
    try {
      return localStorage.getItem(key)
    } catch {
      return null
    }
  },
  set(key: string, text: string): void {
    try {
      localStorage.setItem(key, text)
      unsaved.delete(key)
    } catch {
      unsaved.set(key, text)
    }
  },
  remove(key: string): void {
    unsaved.delete(key)
    try {
      localStorage.removeItem(key)
    } catch {
      // Nothing was stored.
    }
  },
  clear(isKept: (key: string) => boolean = () => false): void {
    const keys = [...unsaved.keys()]
    try {
      keys.push(...Object.keys(localStorage))
    } catch {
      // Nothing was stored.
    }
    for (const key of keys) if (!isKept(key)) rawStorage.remove(key)
  },
}

/** Values as JSON, by the keys of `Values`. */
function jsonStorage<Values>() {
  type Key = keyof Values & string
  return {
    /** The stored value, or undefined when there is none or it is unreadable. */
    get<K extends Key>(key: K): Values[K] | undefined {
      const text = rawStorage.get(key)
      if (text === null) return undefined
      try {
        return JSON.parse(text) as Values[K]
      } catch {
        return undefined
      }
    },
    /** Stores a value; an absent one removes the key. */
    set<K extends Key>(key: K, value: Values[K] | undefined): void {
      if (value === undefined) rawStorage.remove(key)
      else rawStorage.set(key, JSON.stringify(value))
    },
    remove(...keys: Key[]): void {
      keys.forEach(rawStorage.remove)
    },
    clear: rawStorage.clear,
  }
}

export const storage = jsonStorage<Stored>()

/** Under the id of a video, how many seconds of it were watched; under that of a plan, that its visitor was asked to join. */
export const storageById = jsonStorage<Record<string, number | string>>()

export function readCookie(name: string): string | undefined {
  const prefix = `${name}=`
  const pair = document.cookie.split('; ').find((part) => part.startsWith(prefix))
  return pair?.slice(prefix.length) || undefined
}
