import { shareByHost, type FeishuCard } from '@/core/links/share'
import { getXapiActor, TYPES, VERBS } from '@/core/service/xapi'

interface SharedTopic {
  name?: string
  intro?: string
  /** What the shells share, and what is copied in browsers. */
  link: string
  copiedLink: string
  picture: string
  /** For mini programs, where the shell hands one on. */
  miniPicture?: string
  feishuCard: FeishuCard
}

/** Shares a topic or a debate the way of the host. */
export function shareTopic(topic: SharedTopic): void {
  const { name = '', intro: desc = '', link, picture, miniPicture, copiedLink, feishuCard } = topic
  const title = topicTitle(name)
  void shareByHost({
    feishuCard,
    payload: {
      title,
      desc,
      sharetype: 2,
      link,
      imgUrl: picture,
      miniImageUrl: miniPicture,
      xapi: {
        ...getXapiActor(),
        verb: VERBS.forwarded,
        object: link,
        objectType: TYPES.category,
        objectNameCN: title,
        objectDescriptionsCN: desc,
      },
    },
    link: copiedLink,
  })
}

/** What a shared topic is called. */
export const topicTitle = (name = '') => `发现了一个有意思的话题：${name}`
