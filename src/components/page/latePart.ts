import { defineComponent, h, shallowRef, type Component } from 'vue'
import { useLoading } from '@/composables/useLoading'
import TryAgain from './TryAgain.vue'

/**
 * A part of a screen whose code comes when it is first drawn. Should that fail, it is loaded as everything else is:
 * again when the network is back, or at a tap on the button in its place.
 *
 *   const LivePosts = latePart(() => import('./LivePosts.vue'))
 *
 * What opens at a tap is a `lazySheet`.
 */
export function latePart<Part extends Component>(loader: () => Promise<{ default: Part }>): Part {
  return defineComponent({
    inheritAttrs: false,
    setup(_, { attrs, slots }) {
      const part = shallowRef<Part>()
      const { error, isLoading, retry } = useLoading(loader, (code) => (part.value = code.default))
      return () => {
        if (part.value) return h(part.value, attrs, slots)
        return error.value && !isLoading.value ? h(TryAgain, { onRetry: retry }) : undefined
      }
    },
  }) as Component as Part
}
