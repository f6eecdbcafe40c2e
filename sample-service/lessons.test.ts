// @vitest-environment node
// Lessons, their exercises and figures, and what Today makes of them.
import { expect, test, vi } from 'vitest'
import type { LessonItem } from '../src/components/lesson/types'
import type { AbilityEntry } from '../src/views/catalogue/types'
import type { LessonReply } from '../src/views/lesson/api'
import { chen, lin, newcomer, wang, zhou, type Person } from './data/people'
import { as, service } from './testing'
import { day } from './values'

/**
 * The second test swaps the v2 in this for v1, so the prefix has to keep that text.
 */
const LEARNING = '/v2/user/learning'

/** A lesson as this person finds it, with the items of all its frames. */
async function open(person: Person, code: string, versionId = 1) {
  // The frame list and each frame are asked for with the same lesson and version; a mix would join
  // frames of different versions.
  const lesson = `lessonCode=${code}&versionId=${versionId}`
  const frames: { lessonFrameId: string }[] = await as(person)(`/v2/c/study/lessonFrameList?${lesson}`)
  const replies: LessonReply[] = []
  // One request at a time, in the order of the list, which makes `replies[0]` the first frame.
  // Opening also counts as a visit: tests below call this just to leave a trace in the history or
  // to begin a new visit.
  for (const { lessonFrameId } of frames)
    replies.push(await as(person)(`${LEARNING}/getLessonMain?${lesson}&lessonFrameId=${lessonFrameId}`))
  const items = replies.flatMap(({ content }) => content!.sections!.flatMap((section) => section.content!))
  // Finds the first item that has the member, whatever its value. If there is none the result is
  // undefined in spite of the cast, and a test that destructures it stops there.
  const itemWith = <Member extends string>(member: Member) =>
    items.find((item) => member in item) as LessonItem & Record<Member, string> & Record<string, unknown>
  // What concerns the whole lesson, such as `collected`, `lessonIsFinish` and `isRead`, is taken
  // from the reply for the first frame.
  return { ...replies[0]!, itemWith }
}

test('a saved lesson is saved in every version, and another tap takes it off', async () => {
  const saved = async () => (await as(lin)('/v2/user/account/getMyCollected?type=1401')).items.length
  expect([(await open(lin, 'lesson-one-on-one')).collected, await saved()]).toEqual([{ status: 1 }, 1])
  const tap = { type: '1401', lessonType: 1, oneId: 'lesson-one-on-one' }
  // The lesson starts out saved, so the first tap gives 2 (off) and the second 1 (on again). The
  // list then holds 2 - 2 = 0 and 2 - 1 = 1 lessons.
  for (const status of [2, 1]) {
    expect(await as(lin)(`${LEARNING}/collect`, tap)).toEqual({ status })
    // The tap names no version. Looking at version 2 here, after version 1 above, shows that the
    // mark belongs to the lesson.
    expect((await open(lin, tap.oneId, 2)).collected).toEqual({ status })
    expect(await saved()).toBe(2 - status)
  }
})

test('what is done in one lesson isn’t done in another with the same exercises', async () => {
  const answerAll = async (code: string) => {
    const { qgId, questionList } = (await open(newcomer, code)).itemWith('qgId')
    // Builds the right answers from the questions themselves. A sequence is the place of the
    // option counted from one: a right option at index 2 is sent as 3.
    const us = (questionList as unknown as { radioId: string; options: { isAnswer: string }[] }[]).map(
      ({ radioId, options }) => ({
        oneQuestionId: radioId,
        sequence: options.findIndex(({ isAnswer }) => isAnswer === '1') + 1,
      }),
    )
    await as(newcomer)(`${LEARNING.replace('v2', 'v1')}/questionGroupSaveAll`, { qgId, us })
    // Opened anew, because the reply from before the answers still has the old state.
    return (await open(newcomer, code)).lessonIsFinish
  }
  expect(await answerAll('feedback-1')).toBe(1)
  // These have to be checked before the next call of `answerAll`, which finishes one of them.
  for (const code of ['lesson-feedback', 'coaching-1', 'article-listening'])
    expect((await open(newcomer, code)).lessonIsFinish).toBe(2)
  expect(await answerAll('lesson-feedback')).toBe(1)
  // Who has finished it finds it done.
  expect((await open(chen, 'lesson-feedback')).itemWith('qgId').isUnitFinish).toBe(1)
})

// `isDone` opens the lesson, so each check also begins another visit. The order of checks and
// answers is what this test is about.
test('a wrong answer from an earlier visit counts, one of this visit doesn’t', async () => {
  const isDone = async () => (await open(newcomer, 'lesson-blocks')).itemWith('qgId').isUnitFinish === 1
  const answer = (question: string, sequence: number) =>
    as(newcomer)('/v1/user/learning/questionGroupSave?qgId=quiz-steps', {
      ...{ type: 1711, oneQuestionId: `quiz-steps-${question}`, sequence },
    })
  // Both are the second option: it is wrong for one question and right for the other two.
  const [wrong, right] = [2, 2]
  // The result doesn't matter here; the call starts the visit in which the three answers are
  // given.
  await isDone()
  await answer('effect', wrong)
  await answer('silence', right)
  await answer('end', right)
  // The wrong answer was given in the visit that ends with this check, so it doesn't count yet.
  // The check itself opens the next visit.
  expect(await isDone()).toBe(false)
  // Repeats one right answer in the new visit. The wrong one now lies in an earlier visit and no
  // longer keeps the group from being done.
  await answer('end', right)
  expect(await isDone()).toBe(true)
})

test('an answer to a topic can be the last thing in a lesson', async () => {
  const lesson = service.data.lessons.find(({ lessonCode }) => lessonCode === 'lesson-blocks')!
  const themeId = 'unit-last-feedback'
  // The frame is found by its text as JSON, which saves walking through sections and items.
  const frame = lesson.frames[2].find((one) => JSON.stringify(one).includes(themeId))!
  const [section] = frame.sections
  // Cuts the first section down to the one topic, so that the comment below is the last thing left
  // to do. The topic has to be in that section.
  section!.content = section!.content.filter((item) => 'themeId' in item && item.themeId === themeId)
  // `open` asks for version 1 while the frame came from version 2, so both get it. Later tests
  // look for other items in lesson-blocks and rely on data without this cut.
  lesson.frames = { 1: [frame], 2: [frame] }
  await open(newcomer, 'lesson-blocks')
  await as(newcomer)('/v2/operation/communityFuture/themeCommentSave', { themeId, comment: '昨天，对小许。' })
  const { items } = await as(newcomer)('/v2/user/account/userFinishLessonList')
  // `toMatchObject` compares the length of arrays too: exactly one group with exactly one lesson.
  expect(items).toMatchObject([{ items: [{ lessonCode: 'lesson-blocks' }] }])
})

test('after midnight, what was opened before stands under yesterday', async () => {
  const history = async () => {
    const { data } = await (
      await fetch(`${service.address}/xapi/v1/front/learnHistory?userId=${newcomer.userId}`)
    ).json()
    // Keeps the day and drops the time, which would differ between visits.
    return data.items.map(({ date }: { date: string }) => date.slice(0, 10))
  }
  await open(newcomer, 'article-listening')
  const days = await history()
  // Replaces just `Date`. Timers stay real, since the requests that follow still have to run.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 24 * 60 * 60_000 })
  // Moving the clock alone must not change the days of earlier visits.
  expect(await history()).toEqual(days)
  await open(newcomer, 'lesson-review')
  // `day(0)` is called after the clock has moved, so it stands for the new day, which comes first.
  expect(await history()).toEqual([day(0).slice(0, 10), ...days])
})

test('a file opens by its address, whatever its name', async () => {
  // A space, `#` and `?` mean something in an address: unless encoded, the last two would end its
  // path early.
  const name = '第 1 周 #2?.pdf'
  const ufcId = (await open(newcomer, 'lesson-blocks')).itemWith('ufcId').ufcId
  await as(newcomer)(`${LEARNING}/userFilesUp`, { ufcId, fileName: name, fileUrl: `user/xu/${name}` })
  const [file] = (await open(newcomer, 'lesson-blocks')).itemWith('userFileCollects')
    .userFileCollects as unknown as { fileUrlAddr: string }[]
  const team = { onecaseId: 'case-handover', themeId: 'team-one-on-ones' }
  const report = { ...team, taskContent: '…', isTemp: 1, files: [`diytaskAnswer/${name}`] }
  await as(lin)('/v2/operation/seminar/caseTaskSave', report)
  const { files } = await as(lin)(`/v2/operation/seminar/oneCaseUserDetail?${new URLSearchParams(team)}`)
  // `pathname` leaves out query and fragment, so a name that wasn't encoded would come out cut at
  // the `#`. Decoding then gives back the name as it was sent.
  const paths = [file!.fileUrlAddr, ...files].map((address) => decodeURIComponent(new URL(address).pathname))
  expect(paths).toEqual([`/storage/user/xu/${name}`, `/storage/diytaskAnswer/${name}`])
})

test('once feedback on an action plan has come, the lesson leads to it', async () => {
  const { planId, isFeedback } = (await open(chen, 'lesson-review')).itemWith('planId')
  expect(isFeedback).toBe(2)
  // The plan is handed in first, because the comment refers to the `usaId` that this returns.
  const { usaId } = await as(chen)(`${LEARNING}/unitPlanSave`, {
    oneObjId: planId,
    relation: 1,
    toName: '王',
  })
  await as(wang)(`${LEARNING}/unitPlanCommentSave`, { usaId, stars: 5, comment: '写得具体' })
  expect((await open(chen, 'lesson-review')).itemWith('planId').isFeedback).toBe(1)
  // The same plan of another learner stays at 2: feedback counts for the one who received it.
  expect((await open(zhou, 'lesson-review')).itemWith('planId').isFeedback).toBe(2)
})

test('the figures of a lesson count what people have done', async () => {
  const debate = service.data.debates.find(({ themeId }) => themeId === 'unit-score-first')!
  // Voting comes before the first count, so the difference measured below is due to the comment
  // alone.
  await as(zhou)('/v2/operation/community/debateVote', { debateId: debate.debateId, sideType: 1 })
  const comment = { themeId: debate.themeId, comment: '先谈分数，再谈原因。' }
  const countAnswers = async () => {
    const page = await as(lin)(
      `${LEARNING}/getLessonMain?lessonCode=lesson-blocks&versionId=1&lessonFrameId=items-themes`,
    )
    // Reads one frame directly and just its first section, so the debate has to stay there.
    const items = page.content.sections[0].content
    return items.find(({ themeId }: { themeId?: string }) => themeId === debate.themeId).joinNum
  }
  const before = await countAnswers()
  expect(before).toBeLessThan(5)
  await as(newcomer)('/v2/operation/communityFuture/themeCommentSave', comment)
  expect(await countAnswers()).toBe(before + 1)

  const vote = { questionnaireExtId: 'survey-feedback', qqmId: 'survey-feedback-often', sequence: 4 }
  const { count } = await as(newcomer)(`${LEARNING}/commitQuestionnaireAnswer`, vote)
  // Lin's vote comes second, so the total is one more than newcomer was told.
  const result = await as(lin)(`${LEARNING}/commitQuestionnaireAnswer`, { ...vote, sequence: 1 })
  expect(result).toMatchObject({ userChoose: 1, count: count + 1 })
  // Sequence 4 is at index 3. The one vote there is newcomer's, which holds while nobody in the
  // sample data has chosen it.
  expect(result.sequences[3].count).toBe(1)

  const button = (await open(lin, 'lesson-one-on-one')).itemWith('buttonId')
  await as(newcomer)(`${LEARNING}/buttonViewFinish`, { buttonId: button.buttonId })
  const { buttonFinishCount } = (await open(lin, 'lesson-one-on-one')).itemWith('buttonId')
  // Lin sees the figure rise through what somebody else did. `Number` is needed because `itemWith`
  // leaves other members untyped.
  expect(buttonFinishCount).toBe(Number(button.buttonFinishCount) + 1)
})

test('a debate says how many take part, and a tap lists them', async () => {
  const { userNum } = await as(lin)('/v2/operation/communityFuture/getThemeDetail?themeId=theme-delegate')
  const { count } = await as(lin)('/v2/operation/communityAnnounce/userListPro?oneMagId=theme-delegate')
  expect(count).toBe(userNum)
})

test('a lesson congratulates at its end, and not before', async () => {
  // 2 means that the congratulation is due, 1 that it isn't, be it too early or already seen.
  const markOf = async (code: string) => (await open(newcomer, code)).isRead
  // The page doesn't wait for the steps at work: it would congratulate at once.
  expect(await markOf('lesson-one-on-one')).toBe(1)
  const { frames } = service.data.lessons.find(({ lessonCode }) => lessonCode === 'lesson-one-on-one')!
  // Does each step that has a button, after which the lesson counts as finished.
  for (const item of frames[2].flatMap(({ sections }) => sections.flatMap(({ content }) => content)))
    if ('buttonId' in item) await as(newcomer)(`${LEARNING}/buttonViewFinish`, { buttonId: item.buttonId })
  expect(await markOf('lesson-one-on-one')).toBe(2)
  // Reports the congratulation as seen, which takes the mark from 2 back to 1.
  await as(newcomer)(`${LEARNING}/userFinishLessonRead?lessonExtId=lesson-one-on-one`)
  expect(await markOf('lesson-one-on-one')).toBe(1)
  // One of nine frames, and the only one
  expect(await markOf('lesson-blocks')).toBe(1)
  expect(await markOf('lesson-review')).toBe(2)
})

test('an ability plan shows what the learner has done', async () => {
  const marksOf = async (person: Person) => {
    const { path } = await as(person)(`${LEARNING}/getAbilityPlanBase?planCode=path-new-managers`)
    const { pathInfo } = await as(person)(`${LEARNING}/getAbilityMain?planPathId=${path[0].planPathId}`)
    // An entry is either a group with lessons in `content` or a lesson itself; both end up in one
    // flat list, in the order of the plan.
    const lessons: AbilityEntry[] = pathInfo.content.flatMap((entry: AbilityEntry) => entry.content ?? entry)
    return lessons.map(({ abilityFinish }) => abilityFinish)
  }
  expect(await marksOf(newcomer)).toEqual([0, 0, 0, 0, 0])
  await open(newcomer, 'article-listening')
  await open(newcomer, 'lesson-review')
  // The two visits leave different marks, 1 and 2, and the other three lessons stay at 0.
  expect(await marksOf(newcomer)).toEqual([0, 0, 1, 0, 2])
  expect(await marksOf(chen)).toEqual([1, 1, 0, 1, 0])
})

test('somebody’s points are those of the list', async () => {
  for (const { userId, enterpriseUserId } of [lin, chen, zhou, wang]) {
    const ids = `userId=${userId}&enterpriseUserId=${enterpriseUserId}`
    const { leadershipScore } = await as(newcomer)(`/v2/c/homepage/getAchieveData?${ids}`)
    // The limit has to be at least the number of entries, or the sum would fall short of the
    // score.
    const { items } = await as(newcomer)(`/v2/c/homepage/leadershipScoreLogDetailList?${ids}&limit=99`)
    const points: number[] = items.map(({ numValue }: { numValue: number }) => numValue)
    expect(points.reduce((sum, one) => sum + one, 0)).toBe(leadershipScore)
  }
})

test('what was planned in a lesson can be changed among the actions', async () => {
  const { planId } = (await open(newcomer, 'lesson-review')).itemWith('planId')
  await as(newcomer)(`${LEARNING}/actionEdit`, { planId, lessonExtId: 'lesson-review', content: '先听' })
  const listActions = async () => (await as(newcomer)(`${LEARNING}/abilityActionList`)).items
  const [action] = await listActions()
  // Sends the whole action back with another text, so its id goes along. The list must then still
  // hold one action, not two.
  await as(newcomer)(`${LEARNING}/abilityActionSave`, { ...action, content: '先听，再说' })
  expect(await listActions()).toMatchObject([{ planId, content: '先听，再说' }])
})

test('Today counts the replies of others, and the abilities of a finished lesson', async () => {
  const gains = (person: Person) => as(person)('/v2/c/homepage/getSevenDayGains')
  const FUTURE = '/v2/operation/communityFuture'
  const { ugcId } = await as(newcomer)(`${FUTURE}/addDynamic`, { oneMagId: 'munity-east', content: '大家好' })
  // Two replies, but the author's own doesn't count, hence 1 below.
  for (const person of [newcomer, lin])
    await as(person)(`${FUTURE}/replayDynamic`, { toUgcId: ugcId, content: '你好' })
  await open(newcomer, 'article-listening')
  expect(await gains(newcomer)).toMatchObject({ abilityTagCount: 1, ugcReplyCount: 1 })
  // Who has begun to learn gets what the others get.
  expect(await as(newcomer)('/v2/c/squares/getEverydayDebate')).toHaveProperty('debateId')
})
