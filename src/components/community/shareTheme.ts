type Text = string | null | undefined

/** What a shared topic is called. */
export const topicTitle = (name: Text) => `发现了一个有意思的话题：${name ?? ''}`

const SHARED_TOPIC = 2

/** What the native shells show of a topic, a debate or a team. */
export const topicCard = (name: Text, desc: Text, imgUrl: string) => ({
  title: topicTitle(name),
  desc,
  imgUrl,
  sharetype: SHARED_TOPIC,
})
