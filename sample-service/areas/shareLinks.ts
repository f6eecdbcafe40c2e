// Shared links: their visits, and what guests see of the items.
import type { PreviewRecord } from '../../src/views/message/types'
import { type Call, cover, defineArea, found, inLang, newId } from '../area'
import { findVideo } from '../videos'
import { findLesson, topicNameOf } from '../learning'

const FOOTHOLD = '/v2/shareFoothold'

/** Videos may hold a record in place of a text. */
const textOf = (markup: unknown) => (typeof markup === 'string' ? markup : undefined)

export default defineArea((service) => {
  const { people, seminars, tools, topicIntros, topicStories } = service.data
  const { voxenLessons, voxenStories, voxenTopics } = service.data

  service.post(`${FOOTHOLD}/visitRecord`, newId)

  // Registers one GET route whose answer joins the preview with the person who shared the link. A
  // preview returns undefined when its item doesn't exist and leaves that case to `found`. The
  // spread builds a new object, so adding `shareUser` doesn't write into a stored record such as a
  // seminar.
  function show(path: string, preview: (call: Call) => PreviewRecord | undefined) {
    service.get(`${FOOTHOLD}/${path}`, (call) => {
      // The link carries the sharer's `enterpriseUserId`, not the `userId`. When nobody matches,
      // `shareUser` is undefined and the item is still shown.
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

  show('topicFoothold', (call) => {
    const id = call.text('topicExtId')
    const name = topicNameOf(service, id)
    // The introduction from a story wins over the one in `topicIntros`. Both may be missing; the
    // name alone decides whether the topic exists.
    const introduction = topicStories[id]?.introduction ?? topicIntros[id]
    return name ? { topic: { name, introduction, ossImage: cover(id) } } : undefined
  })
  // Whoever sees it is a guest: nothing of it is finished or subscribed.
  show('voxenFoothold', (call) => {
    const topic = voxenTopics.find(({ topicExtId }) => topicExtId === call.text('topicExtId'))
    if (!topic) return undefined
    const { topicExtId, name, intro } = topic
    // Each code in `voxenLessons` must belong to a known lesson: the `!` only silences the
    // compiler, and destructuring undefined would throw. The inner `name` and `introduction` are
    // the lesson's and hide the topic's.
    const lessonList = voxenLessons.map((code) => {
      const { name, introduction, adviceTime } = findLesson(service, code)!
      return { name, introduction, adviceTime, ossImagePc: cover(code) }
    })
    const introduction = voxenStories[topicExtId]?.introduction ?? intro
    return { topic: { name, introduction, ossImage: cover(topicExtId), lessonList } }
  })

  show('videoFoothold', (call) => {
    // `intro` and `transcript` pass through `textOf`, which turns a record into undefined. The
    // video's own cover comes first, then that of its first entry in `videoBases`.
    const { coverImg, videoBases, intro, resume, authorIntro, transcript } = findVideo(
      service,
      call.text('videoExtId'),
    )
    // The lesson is optional here: a video opened without a known lesson is answered with
    // `sourceData` undefined rather than refused.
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
  // Both paths look up the same seminar by `seminarId` and hand over its whole record, unlike the
  // previews above, which pick fields.
  for (const path of ['seminarFoothold', 'seminarGroupFoothold'])
    show(path, (call) => seminars.find(({ seminarId }) => seminarId === call.text('seminarId')))
})
