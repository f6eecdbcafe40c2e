// The pages of learning topics.
import type {
  FrontierLesson,
  TopicBase,
  TopicLesson,
  TopicSection,
} from '../../src/views/catalogue/topic/types'
import { ToolbarCode } from '../../src/core/service/kinds'
import type { VoxenTopicDetail } from '../../src/views/catalogue/voxen/types'
import { type Call, cover, defineArea, found, newcomer, positionsOf, ResultCode } from '../area'
import { caseGroupOf } from '../groups'
import { countPosts, findLesson, hasFinished, topicNameOf } from '../learning'

/**
 * Builds the pages of learning topics from stored stories, which hold lesson codes, and fills in
 * the current lesson data, comment counts and progress on request. A shared helper turns a code
 * into a lesson for the sections, the articles from other topics and the subscription topics
 * alike. Setup adds the topics' themes and posts to the common lists, so that feeds and counts
 * elsewhere include them. Subscribing is a switch: the same request turns it on and off.
 */
const TOPIC = '/v2/c/topic'
const YES = 1
const NO = 2
const UPDATES = 6

export default defineArea((service) => {
  const { catalogue, lessons, topicIntros, posts, themes } = service.data
  const {
    topicStories,
    topicCommunities,
    topicThemes,
    topicPosts,
    voxenLessons,
    voxenTopics,
    voxenStories,
    subscriptions,
  } = service.data
  themes.push(...topicThemes)
  posts.push(...topicPosts)

  // A topic without a story of its own uses the one stored under 'other', so that entry has to
  // exist.
  const storyOf = (call: Call) => topicStories[call.text('topicExtId')] ?? topicStories.other!

  service.get(`${TOPIC}/getTopicBase`, (call): TopicBase => {
    const topicExtId = call.text('topicExtId')
    // The general introduction steps in only when the story has none, which matters for topics
    // that share the 'other' story.
    const { introduction = topicIntros[topicExtId], colorH5, descriptions, video } = storyOf(call)
    const topicMunityId = topicCommunities[topicExtId]
    return {
      topic: {
        topicExtId,
        name: found(topicNameOf(service, topicExtId)),
        introduction,
        colorH5,
        descriptions,
        ossImage: cover(topicExtId),
        ossImageSh: cover(topicExtId),
        miniImageUrl: cover(topicExtId),
      },
      video,
      myPositions: positionsOf(call).map((positionId) => ({ positionId })),
      topicMunityId,
      topicMunitySwitch: topicMunityId ? YES : NO,
      joinStatus: call.user.userId === newcomer.userId ? NO : YES,
      twCreater: YES,
    }
  })

  // An unknown code fails the whole request, so the codes in stories have to match existing
  // lessons. Finishing is counted by records in the done list.
  const showLesson = (call: Call, code: string): { lesson: TopicLesson } => {
    const { lessonCode, name, introduction, adviceTime } = found(findLesson(service, code))
    return {
      lesson: {
        lessonExtId: lessonCode,
        lessonCode,
        versionId: '1',
        name,
        introduction,
        adviceTime,
        ossImagePc: cover(lessonCode),
        commentNum: countPosts(service, lessonCode),
        isFinish: hasFinished(service, call, code) ? YES : NO,
        finishUserCount: service.data.done.filter(({ id }) => id === code).length,
      },
    }
  }
  // Counts people, not places: those in the seminar's discussions and case groups go into one set
  // of user ids. With a and b in a discussion and b and c in a group, the result is 3.
  const countMembers = (id?: string) => {
    const { caseSeminars, subDiscussions } = service.data
    const parts = subDiscussions.filter(({ seminarId }) => seminarId === id).map(({ members }) => members)
    const groups = caseSeminars
      .filter(({ seminarId }) => seminarId === id)
      .map((one) => caseGroupOf(service, one))
    return new Set([...parts, ...groups].flat().map(({ userId }) => userId)).size
  }
  // The order of the sections is fixed: guides, skills, tools if there are some, then one section
  // for each part of the seminars. A topic without tools gets no empty section.
  service.get(`${TOPIC}/getTopicMain`, (call): TopicSection[] => {
    const { guides, skills, tools, seminars = [] } = storyOf(call)
    return [
      { guideLessons: guides.map((code) => showLesson(call, code)) },
      { lessons: skills.map((code) => showLesson(call, code)) },
      ...(tools ? [{ toolList: tools }] : []),
      ...seminars.map((part) => ({
        seminars: part.map((one) => ({ ...one, attendNum: countMembers(one.seminarId) })),
      })),
    ]
  })
  service.get(`${TOPIC}/getTopicAbilityInsightLessons`, (call) => {
    // Takes articles from other topics than the one on show. An article in the catalogue without a
    // lesson fails the request.
    const articles = catalogue
      .filter(({ toolbarCode }) => toolbarCode === ToolbarCode.Article)
      .map(({ resourcesExtId }) => found(findLesson(service, resourcesExtId!)))
      .filter(({ topic }) => topic.topicExtId !== call.text('topicExtId'))
    // Cut after the filter, so articles of the topic itself do not use up the places. The order is
    // that of the catalogue.
    const findList = articles.slice(0, UPDATES).map(({ lessonCode, topic }): FrontierLesson => ({
      ...showLesson(call, lessonCode),
      topic: { name: topic.topicName, topicExtId: topic.topicExtId },
    }))
    return { findList }
  })

  // Gives the position in the list, or -1 without a subscription. Position 0 is a real hit, so
  // callers test for below 0.
  const subscriptionOf = (call: Call) =>
    subscriptions.findIndex(
      ({ userId, topicExtId }) => userId === call.user.userId && topicExtId === call.text('topicExtId'),
    )
  service.get(`${TOPIC}/voxenTopicDetail`, (call): VoxenTopicDetail => {
    const topicExtId = call.text('topicExtId')
    const { name, intro, learnNum, imageUrl } = found(
      voxenTopics.find((topic) => topic.topicExtId === topicExtId),
      ResultCode.NO_ACCESS,
    )
    // The topic's own story is spread last and may replace the defaults before it, such as the
    // empty munityId. A topic without a story keeps them.
    return {
      topicExtId,
      name,
      introduction: intro,
      learnNum,
      ossImage: imageUrl,
      ossImageSh: imageUrl,
      miniImageUrl: imageUrl,
      isSubscribe: subscriptionOf(call) < 0 ? NO : YES,
      lessonList: voxenLessons.map((code) => {
        // The shared helper gives no lessonType, so it is read from the lesson list and added to
        // the result.
        const { adviceTime, lessonType } = found(lessons.find(({ lessonCode }) => lessonCode === code))
        return { ...showLesson(call, code).lesson, adviceTime, lessonType }
      }),
      topicMunitySwitch: NO,
      munityId: '',
      myPositions: positionsOf(call).map((positionId) => ({ positionId })),
      ...voxenStories[topicExtId],
    }
  })
  service.post('/v2/c/study/topicSubscribe', (call) => {
    // One request serves both ways: at -1 a subscription is added, otherwise the one found is
    // removed.
    const known = subscriptionOf(call)
    if (known < 0) subscriptions.push({ userId: call.user.userId, topicExtId: call.text('topicExtId') })
    else subscriptions.splice(known, 1)
  })
})
