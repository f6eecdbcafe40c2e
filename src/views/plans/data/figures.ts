// How the statistics of a plan are put. Their texts are Chinese in both languages.
import { dropNulls } from '@/core/service/nulls'
import { showTime } from '@/core/texts/dates'
import type { PlanContentDetail, PlanFunnel, PlanLearnerDetail } from './api'

export const isSome = (count?: number): count is number => !!count && count > 0
export const showCount = (count?: number) => (isSome(count) ? String(count) : '--')

export interface FunnelStep {
  name: string
  count: number
  /** It takes the full width. */
  isWhole: boolean
}

/** The steps of the funnel; one that nobody has left is as wide as the first. */
export function funnelSteps({ userCount = 0, useStartCount = 0, finishCount = 0 }: PlanFunnel): FunnelStep[] {
  return [
    { name: '已加入计划', count: userCount, isWhole: true },
    { name: '已开始学习', count: useStartCount, isWhole: useStartCount === userCount },
    { name: '全部完成', count: finishCount, isWhole: finishCount === userCount },
  ]
}

interface DetailRow {
  picture?: string
  name?: string
  note?: string
}

/** What one learner has finished, or who has finished one content. */
export interface Detail {
  title: string
  picture?: string
  /** The detail is of a learner, and lists contents; else the other way round. */
  isOfLearner: boolean
  finished: DetailRow[]
  unfinished: DetailRow[]
  hasUnfinished: boolean
}

export function learnerDetail(reply: PlanLearnerDetail | null): Detail {
  const detail = dropNulls(reply ?? {})
  const rowOf = ({ ossImage, name }: { ossImage?: string; name?: string }) => ({ picture: ossImage, name })
  return {
    title: `${detail.realname ?? ''}内容完成情况`,
    picture: detail.avatarUrl,
    isOfLearner: true,
    finished: (detail.finishList ?? []).map(rowOf),
    unfinished: (detail.unFinishList ?? []).map(rowOf),
    hasUnfinished: detail.unFinishNum !== 0,
  }
}

const UNDER_WAY = 2
const NOT_STARTED = 3

/** Percent of the units */
export function progressOf(units: number, finishStatus = 0, finishNum = 0): number {
  if (finishStatus !== UNDER_WAY || units <= 0) return 0
  return Math.round(Math.min(1, finishNum / units) * 100)
}

export function contentDetail(reply: PlanContentDetail | null): Detail {
  const { name = '', ossImage, unitNum, finishList = [], unFinishList = [] } = dropNulls(reply ?? {})
  const units = Number(unitNum) || 0
  return {
    title: name,
    picture: ossImage,
    isOfLearner: false,
    finished: finishList.map(({ avatarUrl, realname, finishTime }) => ({
      picture: avatarUrl,
      name: realname,
      note: `${showTime(finishTime, 'YYYY/MM/DD HH:mm') || '--'} 完成`,
    })),
    unfinished: unFinishList.map(({ avatarUrl, realname, finishStatus, finishNum }) => ({
      picture: avatarUrl,
      name: realname,
      note:
        finishStatus === NOT_STARTED ? '未开始' : `完成进度: ${progressOf(units, finishStatus, finishNum)}%`,
    })),
    hasUnfinished: unFinishList.length > 0,
  }
}

/** One at sign, with something before it and an inner full stop after it. */
export const isValidEmail = (text: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text)
