import { useRouter, type RouteLocationRaw } from 'vue-router'
import { onThisScreen } from '@/core/navigation/presence'

/** Puts the next step in place of this one, unless the user has turned back while the service was busy. */
export function useNextStep() {
  const router = useRouter()
  const isHere = onThisScreen()
  return (next: RouteLocationRaw) => {
    if (isHere()) void router.replace(next)
  }
}
