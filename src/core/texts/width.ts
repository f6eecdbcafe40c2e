/** Width in half-width units: a Chinese character counts two. */
export function displayWidth(text: string): number {
  const isNarrow = (code: number) => (code >= 1 && code <= 126) || (code >= 65376 && code <= 65439)
  return Array.from({ length: text.length }, (_, i) => (isNarrow(text.charCodeAt(i)) ? 1 : 2)).reduce<number>(
    (sum, width) => sum + width,
    0,
  )
}
