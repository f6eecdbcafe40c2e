import type { VideoTheme } from '@/components/debate/types'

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
  intro?: Markup
  /** The author's introduction; without it, that of the first author stands in. */
  resume?: string
  author?: VideoAuthor[]
  transcript?: Markup
}

/** The service sends an empty record for a text that isn't there. */
export type Markup = string | Record<string, never> | null

export interface VideoAuthor {
  intro?: string
}

/** One of a video's sound tracks; each is a video of its own to the players. */
export interface VideoTrack {
  videoBaseId: string
  /** 1 as it was made, 2 with English sound, 3 dubbed in Chinese */
  vType: number
  coverImg?: string
}

/** A video as the requests of its own page have it. */
export interface VideoDetailRecord extends VideoRecord, Partial<PlayAddress> {
  videoGroupExtId?: string
  authorIntro?: VideoAuthor[]
  /** The first plays first. */
  videoBases?: VideoTrack[]
  /** 1: it asks its viewers a question, `unitTheme`. */
  enableUt?: number
  unitTheme?: VideoTheme
  miniImageUrl?: string
  /** The lesson or topic that the video belongs to. */
  sourceData?: {
    name?: string
    introduction?: string
    /** 1 English, 2 Chinese */
    lang?: number
    lessonExtId?: string
    lessonCode?: string
    versionId?: string
    ossImageUrl?: string
    ossImagePcUrl?: string
    topicExtId?: string
    badgeImgD?: string
  }
}

/** What a video belongs to: the question in a lesson's video block, a lesson, a learning topic, or a camp. */
export type VideoKind = 'theme' | 'lesson' | 'topic' | 'camp'

export type CaptionLanguage = 'zh' | 'en'

/** Where a video and its captions lie. */
export interface PlayAddress {
  playUrl: string
  playUrls?: unknown
  zhSubtitle?: string
  enSubtitle?: string
}

interface VideoSource {
  type: string
  src: string
}

/** What the page's player and the native one are given. */
export interface VideoPlayerOption {
  videoBaseId: string
  videoExtId?: string
  videoGroupExtId?: string
  lessonExtId?: string
  topicExtId?: string
  title?: string
  poster?: string
  sources: VideoSource[]
  subtitles: { language: CaptionLanguage; url: string; label: string }[]
  defaultSubtitle?: CaptionLanguage | ''
  definition: number
  playUrls?: unknown
  intro: string
  authorIntro: string | VideoAuthor[]
  transcript: string
  /** The sound track, once the viewer has chosen one. */
  vType?: number
  /** The address of the page, for the native player's own records. */
  pageLocation: string
}
