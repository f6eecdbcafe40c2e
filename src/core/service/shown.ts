import { httpGet } from './http'
import { dropNulls } from './nulls'

/** Asks for what is only shown: without nulls, however deep, it is what its type says. Null: there is nothing. */
export async function getShown<Reply>(path: string, params?: object): Promise<Reply | null> {
  const reply = await httpGet<Reply>(path, params)
  // Sections and paged lists look for `items` and make an empty list of null.
  const isPage = reply instanceof Object && 'items' in reply
  return isPage ? Object.assign({ items: null }, dropNulls(reply)) : dropNulls(reply)
}
