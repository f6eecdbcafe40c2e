import { onBeforeUnmount, onMounted, readonly, ref } from 'vue'

const REST_MS = 1000

/** Tells whether something has been on the screen for a while: its reader may want it next. */
export function useRest(getElement: () => Element | null | undefined) {
  const isResting = ref(false)
  let timer: ReturnType<typeof setTimeout> | undefined
  const observer = new IntersectionObserver((entries) => {
    clearTimeout(timer)
    if (entries.pop()!.isIntersecting) timer = setTimeout(() => (isResting.value = true), REST_MS)
    else isResting.value = false
  })
  onMounted(() => {
    const element = getElement()
    if (element) observer.observe(element)
  })
  onBeforeUnmount(() => {
    clearTimeout(timer)
    observer.disconnect()
  })
  return readonly(isResting)
}
