/** The service sends null where it has nothing. */
export const isThere = <Value>(value: Value): value is NonNullable<Value> =>
  value !== null && value !== undefined

/**
 * A record without the nulls in it, however deep: what the service doesn't have is absent then, as the record's
 * type says. For what is only shown, not for what goes back to the service as it came. The parts named in `whole`
 * stay as they came: lists that go together by their places.
 */
export function dropNulls<Value>(value: Value, whole: string[] = []): Value {
  if (typeof value !== 'object' || value === null) return value
  const drop = <Part>(part: Part) => dropNulls(part, whole)
  if (Array.isArray(value)) return value.filter((row) => row !== null).map(drop) as Value
  const parts = Object.entries(value).filter(([, part]) => part !== null)
  return Object.fromEntries(
    parts.map(([name, part]) => [name, whole.includes(name) ? part : drop(part)]),
  ) as Value
}

/** A reply whose list is either there or left out, but never null. */
export type Filled<Reply> = Reply extends { items?: infer Items }
  ? Omit<Reply, 'items'> & { items?: NonNullable<Items> }
  : Reply

/** A reply whose list, itself or its `items`, isn't null and holds none. What its rows hold stays as it came. */
export function withoutNulls<Reply>(reply: Reply): Filled<Reply> {
  const filter = (rows: unknown) => (Array.isArray(rows) ? rows.filter(isThere) : [])
  if (Array.isArray(reply)) return filter(reply) as Filled<Reply>
  const hasItems = typeof reply === 'object' && reply !== null && 'items' in reply
  return (hasItems ? { ...reply, items: filter(reply.items) } : reply) as Filled<Reply>
}
