// Arithmetic on whole pixels: a pixel is one signed 32-bit word, red in the lowest byte and alpha in the highest,
// with colours already multiplied by alpha. Weights are in 256ths; two channels share a multiplication.

const RED_BLUE = 0x00ff00ff
const GREEN_ALPHA = 0xff00ff00

export const weight256 = (part: number) => Math.floor(part * 256 + 0.5)

/** `weight` 0 gives the first pixel, 256 the second. */
export function blend(first: number, second: number, weight: number): number {
  if (first === second) return first
  const rest = 256 - weight
  const redBlue = Math.imul(first & RED_BLUE, rest) + Math.imul(second & RED_BLUE, weight)
  const greenAlpha = Math.imul((first >>> 8) & RED_BLUE, rest) + Math.imul((second >>> 8) & RED_BLUE, weight)
  return ((redBlue >>> 8) & RED_BLUE) | (greenAlpha & GREEN_ALPHA)
}

export const scale = (pixel: number, weight: number) => blend(0, pixel, weight)

/** Puts a pixel over another. */
export function over(top: number, below: number): number {
  const alpha = top >>> 24
  if (alpha === 255) return top
  return alpha === 0 ? below : (top + scale(below, 256 - alpha)) | 0
}

/** From the canvas's plain colours. */
export function premultiply(pixels: Int32Array): Int32Array {
  return pixels.map((pixel) => {
    const alpha = pixel >>> 24
    const channel = (shift: number) => Math.floor((((pixel >>> shift) & 255) * alpha) / 255 + 0.5) << shift
    return channel(0) | channel(8) | channel(16) | (alpha << 24)
  })
}

/** Back to the canvas's plain colours, in place. */
export function unpremultiply(pixels: Int32Array): void {
  for (let i = 0; i < pixels.length; i++) {
    const pixel = pixels[i]!
    const alpha = pixel >>> 24
    if (alpha === 0 || alpha === 255) continue
    const factor = 255 / alpha
    const red = Math.min(255, Math.floor((pixel & 255) * factor + 0.5))
    const green = Math.min(255, Math.floor(((pixel >>> 8) & 255) * factor + 0.5))
    const blue = Math.min(255, Math.floor(((pixel >>> 16) & 255) * factor + 0.5))
    pixels[i] = red | (green << 8) | (blue << 16) | (alpha << 24)
  }
}
