// The records of videos for the pages of their own. How a video plays is in `media.ts`.
import type { VideoDetailRecord } from '../../src/components/player/types'
import { badge, type Call, cover, defineArea, fail, found, inLang, ResultCode } from '../area'
import { showVideoTheme } from '../themes'
import { findVideo } from '../videos'
import { findLesson } from '../learning'

const LEARNING = '/v2/user/learning'

export default defineArea((service) => {
  const { lessons, closedVideos } = service.data

  // A closed id is refused before the lookup, so the answer is NO_ACCESS whether or not a record
  // with that id exists.
  function find(call: Call) {
    const id = call.text('videoExtId')
    if (closedVideos.includes(id))
      throw fail(ResultCode.NO_ACCESS, inLang({ zh: '没有权限', en: 'No access' }))
    return findVideo(service, id)
  }

  function show(call: Call): VideoDetailRecord {
    // The fallback to the first base's cover applies only when the record's own `coverImg` is
    // undefined. `videoBases` must stand first in the pattern, because the default reads it.
    const { videoBases, coverImg = videoBases?.[0]?.coverImg, ...video } = find(call)
    const theme = 'uTheme' in video ? video.uTheme?.themeId : undefined
    return {
      videoBaseId: videoBases?.[0]?.videoBaseId ?? video.videoExtId,
      videoExtId: video.videoExtId,
      videoGroupExtId: video.videoGroupExtId,
      title: video.title ?? video.name,
      intro: video.intro ?? {},
      resume: video.resume,
      authorIntro: video.authorIntro,
      transcript: video.transcript,
      videoBases,
      coverImg,
      miniImageUrl: coverImg,
      enableUt: theme ? 1 : 2,
      unitTheme: theme ? showVideoTheme(service, call, theme) : undefined,
    }
  }

  // Needs `videoExtId` beside the lesson's parameters, since `show` reads the video from the same
  // call. An unknown lesson is refused before the video is looked up.
  function showInLesson(call: Call): VideoDetailRecord {
    const [lessonCode, versionId] = [call.text('lessonCode'), call.text('versionId')]
    const { name, introduction } = found(findLesson(service, lessonCode))
    const ossImageUrl = cover(lessonCode)
    const source = { lessonExtId: lessonCode, lessonCode, versionId, name, introduction, ossImageUrl }
    return {
      ...show(call),
      sourceData: { ...source, lang: call.lang },
      playUrl: '/storage/media/talk.m3u8',
      playUrls: [],
      zhSubtitle: '/storage/media/talk.zh.vtt',
      enSubtitle: '/storage/media/talk.en.vtt',
    }
  }
  service.get(`${LEARNING}/getVideoDetail`, showInLesson)
  service.get(`${LEARNING}/getVideoUthemeDetail`, showInLesson)

  service.get(`${LEARNING}/getOneVideoDetail`, (call) => {
    const topicExtId = call.text('topicExtId')
    // An unknown topic is not refused, unlike an unknown lesson above: `topic` and `source` stay
    // undefined, and the video is answered with an undefined `sourceData`.
    const topic = lessons.find((lesson) => lesson.topic.topicExtId === topicExtId)?.topic
    const source = topic && { topicExtId, name: topic.topicName, badgeImgD: badge(topicExtId) }
    return { ...show(call), sourceData: source && { ...source, lang: call.lang } }
  })
})
