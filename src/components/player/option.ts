import { buildQueryString, parseQueryString } from '@/core/texts/query'
import { currentCode } from '@/i18n'
import { settings } from '@/platform/settings'
import type {
  CaptionLanguage,
  Markup,
  PlayAddress,
  VideoDetailRecord,
  VideoKind,
  VideoPlayerOption,
  VideoRecord,
} from './types'

export const DEFINITION = 1
const ENGLISH = 1

/** The page's own address, without a session that came with it. */
function pageLocation(): string {
  const query = { ...parseQueryString(location.search), token: undefined, userInfo: undefined }
  return settings.H5_BASE_URL + location.pathname + buildQueryString(query)
}

export const markupOf = (text: Markup | undefined): string => (typeof text === 'string' ? text : '')

/** The page that shows a video by itself. */
interface VideoPage {
  kind: VideoKind
  /** A native player plays it. */
  isNative: boolean
  topicExtId?: string
}

/** What the native players want to know of a video's own page. */
function pageOption(detail: VideoDetailRecord, { kind, isNative, topicExtId }: VideoPage) {
  const { sourceData, resume, authorIntro } = detail
  const isInLesson = kind === 'lesson' || kind === 'theme'
  const contentLanguage = sourceData?.lang === ENGLISH ? 'en' : 'zh'
  return {
    videoExtId: detail.videoExtId ?? '',
    ...(isInLesson && {
      lessonExtId: sourceData?.lessonExtId,
      videoGroupExtId: detail.videoGroupExtId ?? '',
    }),
    ...(kind === 'topic' && !isNative && { topicExtId }),
    defaultSubtitle: kind === 'camp' ? currentCode : contentLanguage,
    authorIntro: resume || (isNative ? (authorIntro?.[0]?.intro ?? '') : (authorIntro ?? [])),
  } satisfies Partial<VideoPlayerOption>
}

/** `page` is given where a video has a page of its own, whose players want to know more. */
export function buildOption(
  detail: VideoRecord & VideoDetailRecord,
  address: PlayAddress,
  page?: VideoPage,
): VideoPlayerOption {
  const captions = [
    { language: 'en', url: address.enSubtitle, label: 'EN' },
    { language: 'zh', url: address.zhSubtitle, label: '中文' },
  ] as const
  return {
    videoBaseId: detail.videoBaseId ?? '',
    title: detail.title || detail.name,
    poster: detail.coverImg || detail.poster,
    sources: [{ type: 'application/x-mpegURL', src: address.playUrl }],
    subtitles: (page ? [...captions].reverse() : captions).flatMap(({ url, ...track }) =>
      url ? { ...track, url } : [],
    ),
    defaultSubtitle: detail.defaultSubtitle,
    definition: DEFINITION,
    playUrls: address.playUrls,
    intro: markupOf(detail.intro),
    authorIntro: detail.resume || detail.author?.[0]?.intro || '',
    transcript: markupOf(detail.transcript),
    pageLocation: pageLocation(),
    ...(page && pageOption(detail, page)),
  }
}

/** Do these captions show without being asked for? */
export const isDefaultCaption = (
  language: CaptionLanguage,
  { defaultSubtitle }: Pick<VideoPlayerOption, 'defaultSubtitle'>,
) => language === (defaultSubtitle || currentCode)
