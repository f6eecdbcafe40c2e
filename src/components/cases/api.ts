import { httpPost } from '@/core/service/http'
import type { PersonalCase } from './types'

/** Saves a case, a new one without `lcaseId`; resolves with its id. */
export const caseSave = (record: PersonalCase) => httpPost<string>('/v2/c/study/caseSave', record)
