import type { SharePayload } from '@/core/links/share'
import { getXapiActor, TYPES, VERBS } from '@/core/service/xapi'

interface SharedPage {
  title?: string
  intro?: string
  /** The cover */
  avatar?: string
  miniImageUrl?: string
}

/** What the native shells share of a page about a seminar or a case. */
export function sharePayload(page: SharedPage, link: string): SharePayload {
  const { title = '', intro: desc = '', avatar: imgUrl = '', miniImageUrl } = page
  return {
    ...{ title, desc, link, imgUrl, miniImageUrl },
    xapi: {
      ...getXapiActor(),
      verb: VERBS.forwarded,
      object: link,
      objectType: TYPES.category,
      objectNameCN: title,
      objectDescriptionsCN: desc,
    },
  }
}
