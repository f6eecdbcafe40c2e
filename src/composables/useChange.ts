import { onScopeDispose } from 'vue'

/**
 * What somebody does on one screen while others, which the view cache keeps, show the same record. These change
 * theirs in place: nothing loads again for it.
 */
interface Changes {
  /** The viewer has given a post an Aha. */
  aha: { ugcId: string }
  /** The viewer has edited a post of theirs. */
  edit: { ugcId: string; shareContent?: string; editTime?: string }
  /** The viewer follows somebody from now on, or doesn't any more. */
  follow: { userId: string; isFollowed: boolean }
  /** The viewer has answered a theme, which has several ids, and may have taken a side with it. */
  answer: { themeIds: (string | undefined)[]; sideType?: number }
  /** A topic or a debate was deleted. */
  themeDeletion: { themeId: string }
}
type Kind = keyof Changes
type Listener<K extends Kind> = (change: Changes[K]) => void

const listeners: { [K in Kind]: Set<Listener<K>> } = {
  aha: new Set(),
  edit: new Set(),
  follow: new Set(),
  answer: new Set(),
  themeDeletion: new Set(),
}

export function tellChange<K extends Kind>(kind: K, change: Changes[K]): void {
  for (const listener of listeners[kind]) listener(change)
}

/** Hears of such changes as long as the component lives, also while the cache keeps it. */
export function useChange<K extends Kind>(kind: K, listener: Listener<K>): void {
  listeners[kind].add(listener)
  onScopeDispose(() => listeners[kind].delete(listener))
}
