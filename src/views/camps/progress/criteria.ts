// The kinds of criteria by which learners graduate, and what the screens say of each.
import { showTime } from '@/core/texts/dates'
import { plainText } from '@/core/texts/html'
import { t, type CatalogKey } from '@/i18n'
import type { ConfigItem, PathFinishInfo, Unfinished } from './types'

export const GROUP_DISCUSSIONS = 5
export const TOPIC_STUDY = 16
/** Counts only for those who were called. */
const CALLED = 23
const MODULE = 1
const FINISHED = 1

const required = ({ countNum }: Pick<ConfigItem, 'countNum'>) => Number(countNum ?? 0)
const showDeadline = ({ configEndTime }: PathFinishInfo) => showTime(configEndTime, 'YYYY/MM/DD HH:mm')

/** What is said while the criterion isn't met. */
type Hint = (path: PathFinishInfo, criterion: ConfigItem) => string

interface Kind {
  /** "—" in place of a count while nothing is required. */
  hasDash?: true
  /** What its list of lessons is called; a kind without such a list has a hint. */
  lessons?: CatalogKey
  hint?: Hint
}

const say =
  (key: CatalogKey): Hint =>
  () =>
    t(key)

/** Names what is still open; `otherwise` stands where nothing is. */
function listing(
  list: keyof Unfinished,
  introduce: (num: number, path: PathFinishInfo, criterion: ConfigItem) => string,
  otherwise?: Hint,
): Hint {
  return (path, criterion) => {
    const open = path[list] ?? []
    if (!open.length && otherwise) return otherwise(path, criterion)
    const names = open.map((one) => ('title' in one ? one.title : 'name' in one ? one.name : undefined))
    return introduce(open.length, path, criterion) + names.filter(Boolean).join('，')
  }
}
const nothing = () => ''
const pending = () => t('app.pleasecompleteandsharewiththecommunitybeforethedeadlinePending')
const nameOf = ({ defineName }: ConfigItem) => plainText(defineName)

const answerCalls: Hint = (_, criterion) =>
  required(criterion)
    ? t(
        'app.pleasecompleteyourresponsewithintherequiredtimeforeachRazuVidaCurrentlytherearexRazuVidaspendingyourresponse',
        { x: required(criterion) - (criterion.userFinshNum ?? 0) },
      )
    : t(
        'app.YouhavenotbeencoldcalledbyyourmentoranddonotneedtocompletethislearningrequirementYoushouldrespondonceyouhavebeencoldcalledbeforetheduetime',
      )

const discussInGroup: Hint = ({ clockIn }) => {
  if (!clockIn?.length) return t('app.jointhegroupdiscussiononvideoandpostatleastoncebythedeadline')
  const discussions = clockIn.map(({ type, name, clockInName: discussionName }) =>
    t(type === MODULE ? 'app.modulegroupdiscussion' : 'app.coursegroupdiscussion', { name, discussionName }),
  )
  const introduction = t(
    'app.pleaseparticipateinallthegroupdiscussionswithinthedeadlineTherearecurrentlyxunfinishedgroupdiscussionsnamely',
    { x: clockIn.length },
  )
  return introduction + discussions.join('')
}

const takePart = (list: keyof Unfinished) =>
  listing(list, (num, _, criterion) =>
    t('app.pleaseparticipateineachwithinthedeadlineThereiscurrentlyunfinishedwhichis', {
      name: nameOf(criterion),
      num,
    }),
  )
const finishTasks = (list: keyof Unfinished) =>
  listing(list, (num, _, criterion) =>
    t('app.completebythedeadlinetasksremainunfinished', { taskName: nameOf(criterion), num }),
  )

const KINDS: Partial<Record<number, Kind>> = {
  // Aha sent to others
  [-1]: { hint: say('app.youcanstillsendAhaafterthedeadline') },
  // Courses
  1: {
    hint: listing(
      'lessonInfo',
      (num, path, { customizeContent: content }) =>
        t('app.bycoursesremainunfinished', { endTime: showDeadline(path), content, num }),
      nothing,
    ),
  },
  // Calls answered in time
  2: { hint: answerCalls },
  // Assignments
  3: { hint: listing('task', pending, say('app.completeandshareyourassignmentinthecommunitybythedeadline')) },
  // I Will
  4: { hint: say('app.completeandshareyourIWillinthecommunitybythedeadline') },
  [GROUP_DISCUSSIONS]: { hint: discussInGroup },
  // Discussions of the business and the class, live classes: at least one
  6: { hasDash: true, hint: say('app.joinatleastonebusinessdiscussionbythedeadline') },
  7: { hasDash: true, hint: say('app.joinatleastoneclassdiscussionbythedeadline') },
  8: { hasDash: true, hint: say('app.attendatleastoneliveclassbythedeadline') },
  // The same: all of them
  9: { hasDash: true, lessons: 'app.discussion5' },
  10: { hasDash: true, lessons: 'app.discussion6' },
  11: { hasDash: true, lessons: 'app.liveClass' },
  // Own tasks
  12: { hint: listing('diytask', pending, nothing) },
  // The group's icebreaker
  13: { hasDash: true, hint: say('app.completetheteamicebreakerbythedeadline') },
  // Online courses
  14: { lessons: 'app.onlineCourse' },
  // Topics with all their courses
  15: {
    hint: listing(
      'topicInfo',
      (num, path) =>
        t('app.completeallcoursesineachtopicbytopicsremainunfinished', { time: showDeadline(path), num }),
      nothing,
    ),
  },
  [TOPIC_STUDY]: { lessons: 'app.topic4' },
  // Case classes
  17: { lessons: 'app.caseClass' },
  // Events and tools, as the criterion's name says
  18: { hint: takePart('seminarInfo18') },
  19: { hint: takePart('seminarInfo19') },
  20: { hint: takePart('seminarInfo20') },
  21: { hint: takePart('seminarInfo21') },
  22: { hint: finishTasks('toolInfo') },
  [CALLED]: { hint: answerCalls },
  24: {
    hint: listing('toolTaskInfo1', (num, _, criterion) =>
      t('app.completebythedeadlinetasksremainunfinished2', { name: nameOf(criterion), num }),
    ),
  },
  25: { hint: finishTasks('toolTaskInfo2') },
}

export const isDash = (criterion: Pick<ConfigItem, 'defineType' | 'countNum'>) =>
  !!KINDS[criterion.defineType]?.hasDash && !required(criterion)
export const isMet = (criterion: ConfigItem) => criterion.finishStatus === FINISHED && !!required(criterion)
export const isOfCalls = ({ defineType }: Pick<ConfigItem, 'defineType'>) => [2, CALLED].includes(defineType)
/** What the lessons that the criterion counts are called; none where it counts something else. */
export const lessonsWord = ({ defineType }: ConfigItem) => KINDS[defineType]?.lessons
export const hintFor: Hint = (path, criterion) =>
  KINDS[criterion.defineType]?.hint?.(path, criterion).trim() ?? ''

/** How much of all criteria is met, in percent. */
export function metPercentage(paths: PathFinishInfo[]): number {
  const counted = paths
    .flatMap(({ configItems }) => configItems ?? [])
    .filter((criterion) => criterion.defineType !== CALLED || required(criterion))
  const met = counted.filter(
    ({ defineType, finishStatus, userFinshNum }) =>
      finishStatus === FINISHED && (defineType !== CALLED || userFinshNum),
  )
  return counted.length ? Math.round((met.length / counted.length) * 100) : 0
}
