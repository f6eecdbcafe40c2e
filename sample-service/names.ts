import { ResultCode } from '../src/core/service/resultCodes'
import { fail } from './call'
import { inLang, textIn } from './values'

const isSame = (one: string, other: string) => ([1, 2] as const).some((lang) => textIn(lang, one) === other)

/** Refuses the name of something new that one of the others has, in either language. */
export function refuseTaken(name: string, others: string[]): void {
  if (!others.some((other) => isSame(other, name))) return
  throw fail(ResultCode.ALREADY_EXISTS, inLang({ zh: '这个名称已经有了', en: 'This name is taken' }))
}
