interface SharedPage {
  title?: string
  intro?: string
  /** The cover */
  avatar?: string
  miniImageUrl?: string
}

/** What the native shells show of a page about a seminar or a case. */
export const shareCard = ({ title, intro: desc, avatar: imgUrl, miniImageUrl }: SharedPage) => ({
  title,
  desc,
  imgUrl,
  miniImageUrl,
})
