import { readonly, ref } from 'vue'

/** Runs one action at a time: while it runs, another tap does nothing. */
export function useBusy() {
  const isBusy = ref(false)

  async function run<T>(action: () => Promise<T>): Promise<T | undefined> {
    if (isBusy.value) return undefined
    isBusy.value = true
    try {
      return await action()
    } finally {
      isBusy.value = false
    }
  }

  return { isBusy: readonly(isBusy), run }
}
