import { httpGet } from './http'
import { dropNulls } from './nulls'

/** Asks for what is only shown: without nulls, however deep, it is what its type says. Null: there is nothing. */
export const getShown = async <Reply>(path: string, params?: object): Promise<Reply | null> =>
  dropNulls(await httpGet<Reply>(path, params))
