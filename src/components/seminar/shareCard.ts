interface SharedPage {
  title?: string | null
  intro?: string | null
  /** The cover */
  avatar?: string | null
  miniImageUrl?: string | null
}

/** What the native shells show of a page about a seminar or a case. */
export const shareCard = ({ title, intro: desc, avatar: imgUrl, miniImageUrl }: SharedPage) => ({
  title,
  desc,
  imgUrl,
  miniImageUrl,
})
