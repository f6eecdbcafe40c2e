import {
  getCurrentInstance,
  onActivated,
  onBeforeUnmount,
  onDeactivated,
  onMounted,
  readonly,
  ref,
} from 'vue'
import { getStoredToken } from '@/core/session/session'

interface ViewLife {
  /** The view is on show: when it is mounted and whenever the view cache brings it back. */
  onShow?: () => void
  /** The view goes out of sight: into the cache or for good. */
  onHide?: () => void
  /**
   * The user comes back to what may have changed: from another screen, or after the phone or the browser slept. Who has
   * no session comes back from its sign-in, and isn't to be asked again.
   */
  onReturn?: () => void
}

const WAKES: [EventTarget, string][] = [
  [document, 'visibilitychange'],
  [window, 'pageshow'],
]

/** Late replies may draw a part in a view that has gone into the cache: it is on show when that is. */
export function isInCache(part = getCurrentInstance()): boolean {
  let view = part
  while (view && !view.isDeactivated) view = view.parent
  return !!view
}

/** The life of a view that the cache may keep: what it starts on show, it stops when hidden. */
export function useKeptView({ onShow, onHide, onReturn }: ViewLife = {}) {
  const isShown = ref(false)
  let wasShown = false

  function comeBack() {
    if (getStoredToken()) onReturn?.()
  }
  function wake(event: Event) {
    if (event.type === 'pageshow' ? (event as PageTransitionEvent).persisted : !document.hidden) comeBack()
  }
  function show() {
    if (isShown.value) return
    isShown.value = true
    onShow?.()
    if (!onReturn) return
    if (wasShown) comeBack()
    wasShown = true
    WAKES.forEach(([target, type]) => target.addEventListener(type, wake))
  }
  function hide() {
    if (!isShown.value) return
    isShown.value = false
    WAKES.forEach(([target, type]) => target.removeEventListener(type, wake))
    onHide?.()
  }

  if (!isInCache()) onMounted(show)
  onActivated(show)
  onDeactivated(hide)
  onBeforeUnmount(hide)

  return { isShown: readonly(isShown) }
}
