/*
 * Turns a sub-discussion into a link whose query carries its title and its times in Unix seconds.
 */
import dayjs from 'dayjs'
import { buildQueryString } from '@/core/texts/query'
import { settings } from '@/platform/settings'
import type { UserSeminarRecord } from './types'

/**
 * Without this check a missing start or end would become the present moment, which is what
 * dayjs(undefined) gives.
 */
const seconds = (time: string | undefined) => (time ? dayjs(time).unix() : undefined)

/** Opens Feishu's calendar with a new entry for the sub-discussion. */
export function calendarAddress({ title = '', startTime, endTime }: UserSeminarRecord): string {
  const query = {
    summary: encodeURIComponent(title),
    startTime: seconds(startTime),
    endTime: seconds(endTime),
  }
  return `${settings.FEISHU_APPLINK_BASE}/client/calendar/event/create${buildQueryString(query)}`
}
