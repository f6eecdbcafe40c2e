// Browser storage. Values are kept as JSON; a browser that refuses to store keeps them for this page.
import type { Stored } from './stored'

const unsaved = new Map<string, string>()

/** Does this page hold values that it would lose by a reload? */
export const hasUnsaved = () => unsaved.size > 0

/** What may fail where the browser refuses to store. */
function attempt<T>(use: () => T): T | undefined {
  try {
    return use()
  } catch {
    return undefined
  }
}

/** What finds no room any more stays for as long as the tab is open, which outlives a reload. */
const places = [() => sessionStorage, () => localStorage]

/** Texts as they stand, for the few keys that are not JSON. */
export const rawStorage = {
  get(key: string): string | null {
    const [late, kept] = places.map((getPlace) => attempt(() => getPlace().getItem(key)))
    return unsaved.get(key) ?? late ?? kept ?? null
  },
  set(key: string, text: string): void {
    const isStored = (getPlace: () => Storage) => attempt(() => (getPlace().setItem(key, text), true))
    if (isStored(() => localStorage)) attempt(() => sessionStorage.removeItem(key))
    else if (!isStored(() => sessionStorage)) return void unsaved.set(key, text)
    unsaved.delete(key)
  },
  remove(key: string): void {
    unsaved.delete(key)
    for (const getPlace of places) attempt(() => getPlace().removeItem(key))
  },
  keys: (): string[] => [
    ...unsaved.keys(),
    ...places.flatMap((getPlace) => attempt(() => Object.keys(getPlace())) ?? []),
  ],
  clear(isKept: (key: string) => boolean = () => false): void {
    for (const key of rawStorage.keys()) if (!isKept(key)) rawStorage.remove(key)
  },
}

// What another tab has stored since is newer than what found no room here.
window.addEventListener('storage', ({ key }) => {
  if (!key) return
  unsaved.delete(key)
  attempt(() => sessionStorage.removeItem(key))
})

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
    keys: rawStorage.keys,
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
