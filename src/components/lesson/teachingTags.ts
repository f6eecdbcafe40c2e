import { settings } from '@/platform/settings'

export interface TaggedItem {
  /** `isShow` 1: the tags may be shown. */
  teaching?: { isShow?: number } | null
  tags?: { teachingTagId: string; name: string }[] | null
}

/** The tags that the app knows, each with its look. */
export function teachingTags({ teaching, tags }: TaggedItem) {
  if (teaching?.isShow !== 1) return []
  return (tags ?? []).flatMap(({ teachingTagId, name }) => {
    const look = settings.TEACHING_TAG_STYLES[teachingTagId]
    return look ? [{ name, look }] : []
  })
}
