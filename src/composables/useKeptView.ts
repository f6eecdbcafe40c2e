import {
  getCurrentInstance,
  onActivated,
  onBeforeUnmount,
  onDeactivated,
  onMounted,
  readonly,
  ref,
} from 'vue'

interface ViewLife {
  /** The view is on show: when it is mounted and whenever the view cache brings it back. */
  onShow?: () => void
  /** The view goes out of sight: into the cache or for good. */
  onHide?: () => void
}

/** Late replies may draw a part in a view that has gone into the cache: it is on show when that is. */
function isInCache(): boolean {
  let view = getCurrentInstance()
  while (view && !view.isDeactivated) view = view.parent
  return !!view
}

/** The life of a view that the cache may keep: what it starts on show, it stops when hidden. */
export function useKeptView({ onShow, onHide }: ViewLife = {}) {
  const isShown = ref(false)

  function show() {
    if (isShown.value) return
    isShown.value = true
    onShow?.()
  }
  function hide() {
    if (!isShown.value) return
    isShown.value = false
    onHide?.()
  }

  if (!isInCache()) onMounted(show)
  onActivated(show)
  onDeactivated(hide)
  onBeforeUnmount(hide)

  return { isShown: readonly(isShown) }
}
