import { useRouter, type RouteLocationRaw } from 'vue-router'
import { useKeptView } from '@/composables/useKeptView'

/** Puts the next step in place of this one, unless the user has turned back while the service was busy. */
export function useNextStep() {
  const router = useRouter()
  const { isShown } = useKeptView()
  return (next: RouteLocationRaw) => {
    if (isShown.value) void router.replace(next)
  }
}
