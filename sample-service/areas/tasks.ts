// The tasks of camps with their answers. A mentor grades an answer a minute after it was handed in.
import { UgcPostType } from '../../src/components/post/postKinds'
import type { PostResources } from '../../src/components/post/types'
import type { AnswerState } from '../../src/components/task/types'
import type { DiyTask, ToolTask, ToolTaskQuestion } from '../../src/views/practice/task/types'
import {
  type Call,
  defineArea,
  fail,
  found,
  inLang,
  newPost,
  notify,
  now,
  ResultCode,
  Tab,
  wang,
  withFullAddresses,
} from '../area'
import type { Company } from '../data/people'
import type { StoredAnswer } from '../data/tasks'
import { finish } from '../finish'
import { dueOf, itemsOf, pathWith } from '../camps/paths'
import { storedAt } from '../files'
import { GRADING_MS, PASSED } from '../grading'

const LEARNING = '/v2/user/learning'
const SUBMITTED = 2
/** The kinds of the message about a grade */
const ASSIGNMENT = 157
const TOOL_TASK = 159
/** Signs of an answer that a mentor likes, and of one that passes */
const EXCELLENT = 200
/**
 * The lower bounds for the score worked out in `stateOf`: below 30 gives status 2, from 30 up to
 * 199 status 3, and from 200 status 4.
 */
const ENOUGH = 30

const WORDS = {
  2: inLang({
    zh: '再具体一点：谁，什么时候，原话是什么？',
    en: 'Be more concrete: who, when, in which words?',
  }),
  3: inLang({ zh: '写得清楚，下次试着少说一半。', en: 'Clear. Next time, try to say half of it.' }),
  4: inLang({ zh: '很好，我想把它念给下一期听。', en: 'Very good. May I read it to the next class?' }),
}

export default defineArea((service) => {
  const { camps, people, posts, tools, toolTasks, diyTasks, usualTask, taskAnswers } = service.data

  // `save` removes the former answer before adding a new one, so a learner has one answer per task
  // and the first match is enough.
  const find = (call: Call, taskId: string) => call.own(taskAnswers).find((one) => one.taskId === taskId)

  function save(
    call: Call,
    taskId: string,
    isCheck: number,
    answer: Pick<StoredAnswer, 'dtqId' | 'texts' | 'files'>,
  ): void {
    const known = find(call, taskId)
    const isTemp = call.number('isTemp')
    // Once handed in, an answer can't be replaced by a draft, but it may be handed in again.
    if (known?.isTemp === SUBMITTED && isTemp !== SUBMITTED) throw fail(ResultCode.INPUT_MISSING)
    const { userId } = call.user
    // Builds a new object instead of editing the known one. Grade and reason are left out, so a
    // new submission is graded afresh, while `checkNum` carries on counting. The new identity also
    // lets the timer below notice that an answer was replaced.
    const saved: StoredAnswer = {
      ...answer,
      taskId,
      userId,
      isTemp,
      savedAt: Date.now(),
      upTime: now(),
      checkNum: known?.checkNum ?? 0,
    }
    if (known) taskAnswers.splice(taskAnswers.indexOf(known), 1)
    taskAnswers.push(saved)
    // Drafts end here: they are stored but neither published nor counted as finished.
    if (isTemp !== SUBMITTED) return
    publish(saved, call.company)
    // Tasks without a mentor are done at once. For the others, the timer calls `stateOf` just for
    // its effects. The extra millisecond is needed because `stateOf` wants strictly more than
    // `GRADING_MS` to have passed. An answer replaced meanwhile is skipped, and `unref` keeps the
    // timer from holding the process open.
    if (isCheck !== 1) finish(service, userId, taskId)
    else setTimeout(() => taskAnswers.includes(saved) && stateOf(saved, isCheck), GRADING_MS + 1).unref()
  }

  /** How the answer stands, for tasks that a mentor grades or that are done once they are handed in. */
  function stateOf(answer: StoredAnswer, isCheck: number): AnswerState & { checkNum: number } {
    const isDue = answer.isTemp === SUBMITTED && Date.now() - answer.savedAt > GRADING_MS
    // Grading happens on whichever comes first, the timer or a read after the minute. The status
    // set here closes the branch, so finishing and the message happen once per submission.
    if (!answer.checkStatus && isCheck === 1 && isDue) {
      // Each file counts as 100 characters. Ten characters with two files score 210 and get 4; one
      // file without text scores 100 and gets 3; 25 characters alone get 2. The result must be a
      // key of `WORDS`.
      const length = answer.texts.join('').length + 100 * Object.values(answer.files).flat().length
      const checkStatus = length < ENOUGH ? 2 : length < EXCELLENT ? 3 : 4
      Object.assign(answer, { checkStatus, reason: WORDS[checkStatus], checkNum: answer.checkNum + 1 })
      if (checkStatus >= PASSED) finish(service, answer.userId, answer.taskId)
      tellGrade(answer)
    }
    const { isTemp, checkStatus, reason = '', checkNum } = answer
    if (isTemp !== SUBMITTED) return { isTemp, checkStatus: 0, reason, checkNum }
    // Before the grade is there, a task with a mentor shows 1, and one without shows 3 straight
    // away.
    return { isTemp, checkStatus: checkStatus ?? (isCheck === 1 ? 1 : 3), reason, checkNum }
  }
  // Either part may be undefined: the task may lie on no path, and the path's activity may have no
  // camp. Callers have to allow for both.
  const campWith = (taskId: string) => {
    const path = pathWith(service, taskId)
    return { path, camp: camps.find(({ activityId }) => activityId === path?.activityId) }
  }
  function tellGrade({ userId, taskId, dtqId, reason }: StoredAnswer): void {
    const { path, camp } = campWith(taskId)
    // `dtqId` tells the two kinds apart: assignments answer one question and carry it, while
    // answers to tool tasks don't.
    notify(service, userId, Tab.Learning, wang, {
      type: dtqId ? ASSIGNMENT : TOOL_TASK,
      oneId: taskId,
      title: inLang({ zh: '导师点评了你的作业', en: 'Your homework has been graded' }),
      intro: reason,
      ...{ activityId: path?.activityId, planPathId: path?.planPathId, planExtId: camp?.plan?.planCode },
    })
  }
  const addresses = (keys: string[]) => keys.map(storedAt)

  /** Many tasks differ only in what their camp calls them. */
  function nameOnPath(taskId: string): { title?: string } {
    const item = itemsOf(service.data.campPaths).find(({ itemId }) => itemId === taskId)
    // Returns an empty object when the task is on no path, so that spreading it leaves the default
    // title in place instead of overwriting it with undefined.
    return item ? { title: item.title ?? item.name } : {}
  }
  // An unknown id borrows the first tool task, then takes the title from the path and the
  // requested id. The spread order matters: later parts override the borrowed ones.
  const toolTaskOf = (ttId: string) =>
    toolTasks.find((one) => one.ttId === ttId) ?? { ...toolTasks[0]!, ...nameOnPath(ttId), ttId }
  const diyTaskOf = (dtId: string) => diyTasks[dtId] ?? { ...usualTask, ...nameOnPath(dtId) }

  function resourcesOf({ taskId, dtqId, texts, files }: StoredAnswer): PostResources {
    if (dtqId) {
      // The order of this list must match the names on the left, since the three groups are told
      // apart by position alone.
      const [imagesUrl, videosUrl, filesUrl] = [files.images, files.videos, files.files].map(addresses)
      return { diytask: { title: diyTaskOf(taskId).title, answer: texts[0], imagesUrl, videosUrl, filesUrl } }
    }
    const { iconName, questions } = toolTaskOf(taskId)
    const { camp } = campWith(taskId)
    // Answers are matched to questions by index, so `texts` has to follow the order of the task's
    // questions.
    return {
      ...{ ttId: taskId, iconName, tool: tools[0]!.toolExtModel },
      ...{ activityId: camp?.activityId, planExtId: camp?.plan?.planCode },
      questions: questions!.map(({ title }, i) => ({ title, answer: texts[i] })),
      userData: { ttId: taskId, fileUrls: addresses(files.files) },
    }
  }
  /** Assignments are read in the camp's community, answers to a tool task below the task. */
  function publish(answer: StoredAnswer, company?: Company): void {
    const { userId, taskId, dtqId, upTime: addTime } = answer
    const finalResourcesInfo = resourcesOf(answer)
    // Looks for the learner's own top-level post about this task, skipping replies. Handing in
    // again then updates that post, which keeps its time and place, rather than adding a second
    // one.
    const known = posts.find((post) => post.userId === userId && post.oneId === taskId && !post.rootUgcId)
    if (known) return void Object.assign(known, { finalResourcesInfo })
    const [type, place] = dtqId
      ? [UgcPostType.Homework, campWith(taskId).camp?.munityId]
      : [UgcPostType.ToolTaskAnswer, taskId]
    // Without a company from the call, the name comes from the person's record, so the writer of a
    // stored answer must exist in `people`.
    const { enterpriseName } = company ?? people.find((one) => one.userId === userId)!
    const details = { type, oneId: taskId, places: place ? [place] : [], addTime, finalResourcesInfo }
    posts.push(newPost(service, { userId, enterpriseName }, details))
  }
  // Gives the stored sample answers their posts when the area is set up. It has to stay below
  // `addresses`, `toolTaskOf` and `diyTaskOf`: these are constants, and calling `publish` before
  // they are initialized would throw.
  taskAnswers.forEach((answer) => publish(answer))

  service.get(`${LEARNING}/getToolTaskDetail`, (call): ToolTask => {
    const ttId = call.text('ttId')
    if (!ttId) throw fail(0, 'No access')
    const task = toolTaskOf(ttId)
    const answer = find(call, ttId)
    const tool = tools[0]!
    // Reading can change data: `stateOf` may grade an answer that has become due. Without an
    // answer, the texts are empty and `userData` is undefined.
    return withFullAddresses(call, {
      ...task,
      tool: tool.toolExtModel,
      sourceDatas: tool.sourceDatas,
      questions: task.questions!.map((question, i) => ({ ...question, answer: answer?.texts[i] ?? '' })),
      userData: answer && {
        ...stateOf(answer, task.isCheck),
        fileUrls: addresses(answer.files.files),
      },
    })
  })
  service.post(`${LEARNING}/userToolTaskSave`, (call) => {
    const texts = call.list<ToolTaskQuestion>('questions').map(({ answer = '' }) => answer)
    const ttId = call.text('ttId')
    // Tool tasks take plain files only, but the empty lists are needed because a stored answer has
    // all three groups.
    const files = { images: [], videos: [], files: call.list('files') }
    save(call, ttId, toolTaskOf(ttId).isCheck, { texts, files })
  })

  service.get(`${LEARNING}/getDiytaskDetail`, (call): DiyTask => {
    const dtId = call.text('dtId')
    const task = diyTaskOf(dtId)
    const answer = find(call, dtId)
    // Only the question the learner chose gets the answer, found by its `dtqId`; the others are
    // passed on unchanged. With no answer, `userData` is an empty object, not undefined as for
    // tool tasks.
    return withFullAddresses(call, {
      ...task,
      deadline: dueOf(service, found(pathWith(service, dtId))),
      questions: task.questions!.map((question) =>
        question.dtqId === answer?.dtqId
          ? {
              ...question,
              answer: {
                answer: answer.texts[0],
                images: addresses(answer.files.images),
                videos: addresses(answer.files.videos),
                files: addresses(answer.files.files),
                upTime: answer.upTime,
              },
            }
          : question,
      ),
      userData: answer ? { ...stateOf(answer, task.isCheck), dtqId: answer.dtqId } : {},
    })
  })
  // An assignment has a single text, stored as a list of one so that both kinds of task can share
  // `save`. `resourcesOf` and the detail route read it back as `texts[0]`.
  service.post(`${LEARNING}/userDiytaskSave`, (call) =>
    save(call, call.text('dtId'), diyTaskOf(call.text('dtId')).isCheck, {
      dtqId: call.text('dtqId'),
      texts: [call.text('answer')],
      files: { images: call.list('images'), videos: call.list('videos'), files: call.list('files') },
    }),
  )
  service.get(`${LEARNING}/userDiyTaskSync`, () => undefined)
})
