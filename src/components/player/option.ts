import { settings } from '@/core/settings'
import { buildQueryString, parseQueryString } from '@/core/utils'
import { currentCode } from '@/i18n'
import type { CaptionLanguage, PlayAddress, VideoPlayerOption, VideoRecord } from './types'

export const DEFINITION = 1

/** The page's own address, without a session that came with it. */
function pageLocation(): string {
  const query = { ...parseQueryString(location.search), token: undefined, userInfo: undefined }
  return settings.H5_BASE_URL + location.pathname + buildQueryString(query)
}

export function buildOption(detail: VideoRecord, address: PlayAddress): VideoPlayerOption {
  const captions = [
    { language: 'en', url: address.enSubtitle, label: 'EN' },
    { language: 'zh', url: address.zhSubtitle, label: '中文' },
  ] as const
  return {
    videoBaseId: detail.videoBaseId ?? '',
    title: detail.title || detail.name,
    poster: detail.coverImg || detail.poster,
    sources: [{ type: 'application/x-mpegURL', src: address.playUrl }],
    subtitles: captions.flatMap(({ url, ...track }) => (url ? { ...track, url } : [])),
    defaultSubtitle: detail.defaultSubtitle,
    definition: DEFINITION,
    playUrls: address.playUrls,
    intro: detail.intro || '',
    authorIntro: detail.resume || detail.author?.[0]?.intro || '',
    transcript: detail.transcript || '',
    pageLocation: pageLocation(),
  }
}

/** Do these captions show without being asked for? */
export const isDefaultCaption = (
  language: CaptionLanguage,
  { defaultSubtitle }: Pick<VideoPlayerOption, 'defaultSubtitle'>,
) => language === (defaultSubtitle || currentCode)
