import { settings } from '@/platform/settings'

export interface TaggedItem {
  /** `isShow` 1: the tags may be shown. */
  teaching?: { isShow?: number } | null
  tags?: ({ teachingTagId: string; name?: string | null } | null)[] | null
}

/** The tags that the app knows, each with its look. */
export function teachingTags({ teaching, tags }: TaggedItem) {
  if (teaching?.isShow !== 1) return []
  return (tags ?? []).flatMap((tag) => {
    const look = tag && settings.TEACHING_TAG_STYLES[tag.teachingTagId]
    return look && tag.name ? [{ name: tag.name, look }] : []
  })
}
