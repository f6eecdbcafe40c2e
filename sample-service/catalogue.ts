// What learners can search: all that other screens show, by its title there, and the catalogue.
import type { CatalogueRow } from '../src/components/cards/catalogue'
import { ToolbarCode } from '../src/core/service/kinds'
import type { SampleService } from './service'
import { cover } from './values'

/**
 * Builds the rows for searching out of lessons, topics, videos and tools, followed by the stored
 * catalogue. Small helpers bring each kind into the same row shape, and catalogueRows joins them
 * and drops repeated ids. The first row with an id wins, so the order of the sources decides which
 * title is shown.
 */
const ARTICLE = 2

const topic = (topicType: number, id: string, name?: string, intro?: string): CatalogueRow => ({
  ...{ toolbarCode: ToolbarCode.Topic, resourcesType: ToolbarCode.Topic, resourcesExtId: id, topicType },
  ...{ name, intro, oosImage: cover(id) },
})
/** Tools and videos name the lesson that they belong to. */
const material = (toolbarCode: number, id: string, name?: string, category?: number): CatalogueRow => ({
  ...{ toolbarCode, resourcesType: ToolbarCode.Lesson, materialExtId: id, name, category },
  ...{ resourcesCode: 'lesson-one-on-one', resourcesExtId: 'lesson-one-on-one', versionId: '1' },
  oosImage: cover(id),
})

/**
 * The material's own id has to come first. Tools and videos all carry the same resourcesExtId, so
 * going by that one would leave a single row of them all.
 */
const idOf = ({ materialExtId, resourcesExtId }: CatalogueRow) => materialExtId ?? resourcesExtId

export function catalogueRows({ data }: SampleService): CatalogueRow[] {
  const { catalogue, lessons, passportTopics, tools, topicIntros, videos, voxenTopics } = data
  const shown = [
    ...lessons
      .filter(({ closed }) => !closed)
      .map(({ lessonCode, lessonType, name, introduction, adviceTime }): CatalogueRow => ({
        toolbarCode: lessonType === ARTICLE ? ToolbarCode.Article : ToolbarCode.Lesson,
        resourcesType: ToolbarCode.Lesson,
        ...{ resourcesCode: lessonCode, resourcesExtId: lessonCode, versionId: '1', topicType: 0 },
        ...{ name, intro: introduction, adviceTime, oosImage: cover(lessonCode) },
      })),
    ...passportTopics.map(({ topicExtId, name }) => topic(1, topicExtId, name, topicIntros[topicExtId])),
    ...lessons
      .map((lesson) => lesson.topic)
      .map((one) => topic(1, one.topicExtId, one.topicName, one.introduction)),
    ...voxenTopics.map(({ topicExtId, name, intro }) => topic(2, topicExtId, name, intro)),
    ...videos.map(({ videoExtId = '', title }) => material(ToolbarCode.Video, videoExtId, title)),
    ...tools.map(({ toolExtModel: { toolExtId, name, category } }) =>
      material(ToolbarCode.Tool, toolExtId, name, category),
    ),
  ]
  // A topic has one title, however many places name it.
  const known = new Set<string | undefined>()
  // Set.add returns the set, which is truthy: a row that passes the first test is noted and kept
  // in one go. A topic that is in passportTopics, on a lesson and in the catalogue thus keeps its
  // passport row.
  return [...shown, ...catalogue].filter((row) => !known.has(idOf(row)) && known.add(idOf(row)))
}
