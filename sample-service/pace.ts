/** How fast those learn who have no account here: from 0, not begun, to 1, all done; each always the same. */
export function paceOf(userId: string): number {
  const sum = Array.from(userId).reduce((total, sign) => (total * 37 + sign.codePointAt(0)!) % 9973, 298)
  return Math.min(Math.max((sum % 120) / 100 - 0.1, 0), 1)
}
