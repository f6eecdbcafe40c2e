// Shared links: their visits, and what guests see of the items.
import type { PreviewRecord } from '../../src/views/message/types'
import { type Call, cover, defineArea, found, inLang, newId } from '../area'
import { findVideo } from '../videos'
import { findLesson } from '../learning'

const FOOTHOLD = '/v2/shareFoothold'

/** Videos may hold a record in place of a text. */
const textOf = (markup: unknown) => (typeof markup === 'string' ? markup : undefined)

const YES = 1
const NO = 2

export default defineArea((service) => {
  const { lessons, people, seminars, tools, voxenTopics } = service.data

  service.post(`${FOOTHOLD}/visitRecord`, newId)

  function show(path: string, preview: (call: Call) => PreviewRecord | undefined) {
    service.get(`${FOOTHOLD}/${path}`, (call) => {
      const sharer = people.find(({ enterpriseUserId }) => enterpriseUserId === call.text('shareUser'))
      const { avatar, realname, userName } = sharer ?? {}
      return { ...found(preview(call)), shareUser: sharer && { avatar, realname, userName } }
    })
  }

  show('lessonFoothold', (call) => {
    const lesson = findLesson(service, call.text('lessonCode'))
    if (!lesson) return undefined
    const { name, introduction, adviceTime, author, lessonType, topic } = lesson
    return {
      ...{ name, introduction, adviceTime, author, lessonType },
      ossImage: cover(lesson.lessonCode),
      versionBind: '2',
      lang: call.lang,
      extension: { topic },
    }
  })

  const showTopic = (topicExtId: string, name: string, introduction = '', inside = lessons.slice(0, 3)) => ({
    topic: {
      ...{ name, introduction },
      ossImage: cover(topicExtId),
      isSubscribe: NO,
      lessonList: inside.map((lesson, i) => ({
        name: lesson.name,
        introduction: lesson.introduction,
        adviceTime: lesson.adviceTime,
        ossImagePc: cover(lesson.lessonCode),
        isFinish: i ? NO : YES,
      })),
    },
  })
  show('topicFoothold', (call) => {
    const id = call.text('topicExtId')
    const inside = lessons.filter(({ topic, closed }) => topic.topicExtId === id && !closed)
    return inside[0] && showTopic(id, inside[0].topic.topicName ?? '', inside[0].topic.introduction, inside)
  })
  show('voxenFoothold', (call) => {
    const topic = voxenTopics.find(({ topicExtId }) => topicExtId === call.text('topicExtId'))
    return topic && showTopic(topic.topicExtId, topic.name ?? '', topic.intro)
  })

  show('videoFoothold', (call) => {
    const { coverImg, videoBases, intro, resume, authorIntro, transcript } = findVideo(
      service,
      call.text('videoExtId'),
    )
    const lesson = findLesson(service, call.text('lessonCode'))
    return {
      ...{ intro: textOf(intro), resume, authorIntro, transcript: textOf(transcript) },
      coverImg: coverImg ?? videoBases?.[0]?.coverImg,
      sourceData: lesson && { name: lesson.name, ossImageUrl: cover(lesson.lessonCode) },
    }
  })
  show('toolFoothold', (call) => {
    const tool = tools.find(({ toolExtModel }) => toolExtModel.toolExtId === call.text('toolExtId'))
    return (
      tool && {
        icon: cover('tool'),
        iconName: inLang({ zh: '工具', en: 'Tool' }),
        toolExtModel: tool.toolExtModel,
      }
    )
  })
  for (const path of ['seminarFoothold', 'seminarGroupFoothold'])
    show(path, (call) => seminars.find(({ seminarId }) => seminarId === call.text('seminarId')))
})
