export const clamp = (value: number, low: number, high: number) => Math.min(high, Math.max(low, value))

/** The remainder that is never negative. */
export const fold = (value: number, length: number) => ((value % length) + length) % length

export function smoothstep(from: number, to: number, value: number): number {
  const x = clamp((value - from) / (to - from), 0, 1)
  return x * x * (3 - 2 * x)
}

/** From 0 to 1 without a jerk at either end. */
export function ease(value: number): number {
  const x = clamp(value, 0, 1)
  return clamp(x * x * x * (x * (6 * x - 15) + 10), 0, 1)
}

/** Rises from `start` on, stays at 1 and falls again; 0 outside. */
export function envelope(time: number, start: number, rise: number, hold: number, fall: number): number {
  const t = time - start
  if (t < 0 || t > rise + hold + fall) return 0
  if (t < rise) return ease(t / rise)
  if (t < rise + hold) return 1
  return 1 - ease((t - rise - hold) / fall)
}
