/*
 * Reads a campus debate and saves edits to one, each through a single request whose result goes
 * back to the caller unchanged.
 */
import { httpGet, httpPost } from '@/core/service/http'
import type { CampusDebate } from './types'

const FUTURE = '/v2/operation/communityFuture'

/** The service takes the debate's `oneId` by another name. */
export const getCampusThemeDetail = (oneId: string) =>
  httpGet<CampusDebate>('/v2/operation/campus/getThemeDetail', { themeId: oneId })

export interface DebateForm {
  title: string
  content: string
  redSide: string
  blueSide: string
}
/**
 * The form's fields lie beside `themeId` in the body, not nested under a key.
 */
export const editDebateTheme = (themeId: string, debate: DebateForm) =>
  httpPost(`${FUTURE}/editDebateTheme`, { themeId, ...debate })
