import { onScopeDispose } from 'vue'

/**
 * What somebody does on one screen while others, which the view cache keeps, show the same record. These change
 * theirs in place, and load again only what the service alone knows.
 */
interface Changes {
  /** The viewer has given a post an Aha. */
  aha: { ugcId: string }
  /** The viewer has edited a post of theirs. */
  edit: { ugcId: string; shareContent?: string; editTime?: string }
  /** The viewer has recommended a post, or doesn't any more. */
  feature: { ugcId: string; isEssence: number }
  /** The viewer has replied to a post, or to a reply below it. */
  reply: { ugcId: string }
  postDeletion: { ugcId: string }
  /** The viewer follows somebody from now on, or doesn't any more. */
  follow: { userId: string; isFollowed: boolean }
  /** The viewer has answered a theme, which has several ids, and may have taken a side with it. */
  answer: { themeIds: (string | undefined)[]; sideType?: number }
  /** The viewer has taken a side in a debate by a tap. */
  vote: { debateId?: string; sideType: number }
  /** A topic or a debate was deleted. */
  themeDeletion: { themeId: string }
  /** The viewer has joined a camp or a plan, or left it. */
  membership: { id: string }
}
type Kind = keyof Changes
type Listener<K extends Kind> = (change: Changes[K]) => void

const listeners: { [K in Kind]: Set<Listener<K>> } = {
  aha: new Set(),
  edit: new Set(),
  feature: new Set(),
  reply: new Set(),
  postDeletion: new Set(),
  follow: new Set(),
  answer: new Set(),
  vote: new Set(),
  themeDeletion: new Set(),
  membership: new Set(),
}

export function tellChange<K extends Kind>(kind: K, change: Changes[K]): void {
  for (const listener of listeners[kind]) listener(change)
}

/** Hears of such changes as long as the component lives, also while the cache keeps it. */
export function useChange<K extends Kind>(kind: K, listener: Listener<K>): void {
  listeners[kind].add(listener)
  onScopeDispose(() => listeners[kind].delete(listener))
}
