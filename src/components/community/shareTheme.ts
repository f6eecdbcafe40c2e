type Text = string | null | undefined

/** What a shared topic is called. */
export const themeTitle = (name: Text) => `发现了一个有意思的话题：${name ?? ''}`

const SHARED_THEME = 2

/** What the native shells show of a topic, a debate or a team. */
export const themeCard = (name: Text, desc: Text, imgUrl: string) => ({
  title: themeTitle(name),
  desc,
  imgUrl,
  sharetype: SHARED_THEME,
})
