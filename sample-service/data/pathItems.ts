// What the paths of camps are made of.
import { ToolbarCode } from '../../src/core/service/kinds'
import type { PathItem } from '../../src/views/camps/types'
import { cover, inLang } from '../values'
import { catalogueData } from './catalogue'
import { lessonsData } from './lessons'

export interface StoredItem extends PathItem {
  /** The id by which its screen knows it: that is what learners have done (done.ts). */
  itemId: string
  /** Opens once what stands above it is done. */
  isNext?: true
}

export interface StoredModule {
  name: string
  intro?: string
  isFolded?: boolean
  /** Opens when so much of all before it is done, in percent. */
  opensAt?: number
  /** Says so. */
  lock?: string
  items: StoredItem[]
}

export interface Names {
  zh: string
  en: string
}

/** Lessons, guides and tool tasks have a name, topics the one of their theme, everything else a title. */
const NAMES: Record<number, 'name' | 'themename' | undefined> = {
  [ToolbarCode.Lesson]: 'name',
  [ToolbarCode.Guide]: 'name',
  [ToolbarCode.ToolTask]: 'name',
  [ToolbarCode.CommunityTheme]: 'themename',
  [ToolbarCode.CampusDebate]: 'themename',
}

const idOf = (item: Partial<PathItem>) =>
  item.lessonCode ??
  item.guideCode ??
  item.seminarId ??
  item.ttId ??
  item.onecaseId ??
  item.shortAnswerId ??
  item.dtId ??
  item.videoExtId ??
  item.themeId ??
  item.content!

export const item = (toolbarCode: number, name: Names, more: Partial<StoredItem>): StoredItem => ({
  itemId: idOf(more),
  toolbarCode,
  [NAMES[toolbarCode] ?? 'title']: inLang(name),
  ...more,
})

const nameOf = (code: string) =>
  lessonsData.lessons.find(({ lessonCode }) => lessonCode === code)?.name ??
  catalogueData.catalogue.find(({ resourcesCode }) => resourcesCode === code)!.name!

export const lesson = (code: string, more: Partial<StoredItem> = {}) =>
  item(
    ToolbarCode.Lesson,
    { zh: nameOf(code), en: nameOf(code) },
    { lessonCode: code, versionId: '1', ossImagePc: cover(code), ...more },
  )

export const compulsory = { teachingTagId: 'tag-compulsory', name: inLang({ zh: '必修', en: 'Required' }) }
export const elective = { teachingTagId: 'tag-elective', name: inLang({ zh: '选修', en: 'Elective' }) }
export const extended = { teachingTagId: 'tag-extended', name: inLang({ zh: '拓展', en: 'More' }) }
