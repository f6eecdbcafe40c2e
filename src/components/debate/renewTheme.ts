import { nextTick } from 'vue'

/** Gets a theme anew after an answer. The answers load with it; where it doesn't come, they load alone. */
export async function renewTheme(
  getTheme: () => object,
  reload: () => Promise<void>,
  reloadAnswers: () => unknown,
): Promise<void> {
  const before = getTheme()
  await reload()
  await nextTick()
  if (getTheme() === before) void reloadAnswers()
}
