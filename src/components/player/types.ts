// A video as its screen holds it, and as a player takes it.
export interface VideoRecord {
  videoBaseId?: string
  videoExtId?: string
  title?: string
  name?: string
  coverImg?: string
  poster?: string
  /** Which captions show by themselves; else those in the page's language. */
  defaultSubtitle?: CaptionLanguage | ''
  intro?: string
  /** The author's introduction; without it, that of the first author stands in. */
  resume?: string
  author?: { intro?: string }[]
  transcript?: string
}

export type CaptionLanguage = 'zh' | 'en'

/** Where a video and its captions lie. */
export interface PlayAddress {
  playUrl: string
  playUrls?: unknown
  zhSubtitle?: string
  enSubtitle?: string
}

export interface VideoSource {
  type: string
  src: string
}

/** What the page's player and the native one are given. */
export interface VideoPlayerOption {
  videoBaseId: string
  title?: string
  poster?: string
  sources: VideoSource[]
  subtitles: { language: CaptionLanguage; url: string; label: string }[]
  defaultSubtitle?: CaptionLanguage | ''
  definition: number
  playUrls?: unknown
  intro: string
  authorIntro: string
  transcript: string
  /** The address of the page, for the native player's own records. */
  pageLocation: string
}
