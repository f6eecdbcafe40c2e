import { httpGet } from '@/core/service/http'
import type { DoneItem } from '../blocks/cards/types'
import type { PictureRecord } from '../blocks/pictures/types'
import type { VideoItem } from '../blocks/videos/types'

const LEARNING = '/v2/user/learning'

/** An item of a guide; which members it has depends on its kind. */
export type GuideItem = { guideWorkshopId: string; toolbarCode: number } & PictureRecord &
  Partial<Omit<VideoItem, 'toolbarCode' | 'name'> & Omit<DoneItem, 'toolbarCode'>> & {
    /** Markup */
    content?: string
    /** The ground of a title. */
    bgColor?: string
  }

export interface GuideSection {
  name?: string
  /** 2: the catalogue lists it. */
  isHide: number
}

/** A short instruction, such as for a week of a camp. */
export interface GuideDetail {
  guideId: string
  name: string
  /** Markup */
  intro?: string
  ossImage?: string
  lessonExtId?: string
  sections?: (GuideSection & { content?: GuideItem[] })[]
}

export const getGuideDetail = (guideCode: string, planExtId?: string) =>
  httpGet<GuideDetail>(`${LEARNING}/getGuideDetail`, { guideCode, planExtId })
export const guideSectionList = (guideCode: string) =>
  httpGet<GuideSection[]>(`${LEARNING}/guideSectionList`, { guideCode })
