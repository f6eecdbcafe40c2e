// Shared links: their visits, and what guests see of the items.
import type { PreviewRecord } from '../../src/views/message/types'
import { type Call, cover, defineArea, found, newId } from '../area'

const FOOTHOLD = '/v2/shareFoothold'

const YES = 1
const NO = 2

export default defineArea((service) => {
  const { lessons, people, previews } = service.data

  service.post(`${FOOTHOLD}/visitRecord`, newId)

  function show(path: string, preview: (call: Call) => PreviewRecord | undefined) {
    service.get(`${FOOTHOLD}/${path}`, (call) => {
      const sharer = people.find(({ enterpriseUserId }) => enterpriseUserId === call.text('shareUser'))
      const { avatar, realname, userName } = sharer ?? {}
      return { ...found(preview(call)), shareUser: sharer && { avatar, realname, userName } }
    })
  }

  show('lessonFoothold', (call) => {
    const lesson = lessons.find(({ lessonCode }) => lessonCode === call.text('lessonCode'))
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

  const lessonsOf = (topicExtId: string) =>
    lessons.filter(({ topic, closed }) => topic.topicExtId === topicExtId && !closed)
  for (const path of ['topicFoothold', 'voxenFoothold']) {
    show(path, (call) => {
      const topicExtId = call.text('topicExtId')
      const [first, ...others] = lessonsOf(topicExtId)
      if (!first) return undefined
      const { topicName: name, introduction } = first.topic
      return {
        topic: {
          ...{ name, introduction },
          ossImage: cover(topicExtId),
          isSubscribe: NO,
          lessonList: [first, ...others].map((lesson) => ({
            name: lesson.name,
            introduction: lesson.introduction,
            adviceTime: lesson.adviceTime,
            ossImagePc: cover(lesson.lessonCode),
            isFinish: lesson === first ? YES : NO,
          })),
        },
      }
    })
  }

  show('videoFoothold', (call) => previews[call.text('videoExtId')])
  show('toolFoothold', (call) => previews[call.text('toolExtId')])
  show('seminarFoothold', (call) => previews[call.text('seminarId')])
  show('seminarGroupFoothold', (call) => previews[call.text('seminarId')])
})
