/*
 * Carries out what has to happen once a learner has answered a question inside a lesson. The
 * composable listens for answers given elsewhere and returns a function for those given here. Both
 * ways end in the same completion step; the function also reports the answer and renews the item's
 * debate and task.
 */
import { tellAnswer } from '@/components/community/participation'
import { renewDebate, renewTask } from '@/components/debate/followUp'
import type { LessonDetail } from '@/components/lesson/types'
import type { CreatedPost } from '@/components/post/api'
import { useChange } from '@/composables/useChange'
import * as paths from '@/core/navigation/paths'
import { pageObject, sendStatement, TYPES, VERBS, type XapiStatement } from '@/core/service/xapi'
import { useLesson } from '../../lessonRecord'
import type { TopicConversationItem } from './types'

function commentedStatement(
  { lessonCode, versionId, name, introduction, extension: { topic } }: LessonDetail,
  { ugcId, type }: CreatedPost,
  response: string,
): XapiStatement {
  return {
    verb: VERBS.commented,
    object: pageObject(paths.Lesson, { ugcId, type }),
    response,
    objectType: TYPES.discussion,
    objectNameCN: name,
    objectDescriptionsCN: introduction,
    parent: pageObject(paths.Lesson, { code: lessonCode, versionId }),
    parentType: TYPES.lesson,
    parentNameCN: name,
    parentDescriptionsCN: introduction,
    ...(topic && {
      grouping: pageObject(paths.Topic, { id: topic.topicExtId }),
      groupingType: TYPES.category,
      groupingNameCN: topic.topicName,
      groupingDescriptionsCN: topic.introduction,
    }),
    commentId: ugcId,
  }
}

/** What follows an answer to an item of the lesson. Groups keep to themselves what is complete in them. */
export function useAnswered(item: TopicConversationItem, isInGroup: boolean) {
  const lesson = useLesson()
  function complete() {
    // In a group only the item itself is marked; completing it for the lesson is left to the
    // group.
    if (isInGroup) item.isUnitFinish = 1
    else lesson.completeItem(item)
  }
  // The question has a page of its own, too.
  useChange('answer', ({ themeIds }) => {
    // The change can be about other themes, which must not complete this item.
    if (!themeIds.includes(item.themeId)) return
    item.isComment = 1
    complete()
  })

  return (created: CreatedPost = {}, comment: string, wasHeld: boolean) => {
    const { themeId } = item
    tellAnswer(themeId)
    // The lesson has to be loaded by now: its fields are read at once, and a missing record would
    // throw before the item is completed.
    sendStatement(commentedStatement(lesson.lessonDetail!, created, comment))
    complete()
    // Who has answered may vote, also before the theme has come anew.
    if (item.debate) item.debate.isComment = 1
    if (!wasHeld) lesson.reportStay()
    // Neither renewal is awaited, so the caller goes on before they are through.
    void renewDebate(item, themeId)
    void renewTask(item, themeId, lesson.query, false)
  }
}
