/** The service sends null where it has nothing. */
export const isThere = <Value>(value: Value): value is NonNullable<Value> =>
  value !== null && value !== undefined

/**
 * A record without the nulls in it, however deep: what the service doesn't have is absent then, as the record's
 * type says. For what is only shown, not for what goes back to the service as it came.
 */
export function dropNulls<Value>(value: Value): Value {
  if (typeof value !== 'object' || value === null) return value
  if (Array.isArray(value)) return value.filter((row) => row !== null).map(dropNulls) as Value
  const parts = Object.entries(value).filter(([, part]) => part !== null)
  return Object.fromEntries(parts.map(([name, part]) => [name, dropNulls(part)])) as Value
}
