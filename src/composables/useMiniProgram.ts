import { ref } from 'vue'
import { inMiniProgram } from '@/platform/host'

/** Does the page run inside the WeChat mini program? `undefined` until the host has answered. */
export function useMiniProgram() {
  const isInside = ref<boolean>()
  void inMiniProgram().then((answer) => (isInside.value = answer))
  return isInside
}
