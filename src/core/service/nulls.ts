/**
 * A reply without the nulls in it, in records and lists alike: what the service doesn't have isn't there. For what
 * is drawn only; some records go back to the service and stay as they came.
 */
export function dropNulls<Reply>(reply: Reply): Reply {
  const isThere = (part: unknown) => part !== null
  if (Array.isArray(reply)) return reply.filter(isThere).map(dropNulls) as Reply
  if (!(reply instanceof Object)) return reply
  const parts = Object.entries(reply).filter(([, part]) => isThere(part))
  return Object.fromEntries(parts.map(([name, part]) => [name, dropNulls(part)])) as Reply
}
