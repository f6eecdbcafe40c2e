// Seminars in which the groups of a camp discuss a case, as the viewer's group has them. Who was there has done
// them (done.ts).
import type { CaseSeminarRecord } from '../../src/views/seminars/case/api'
import { cover, inLang } from '../values'
import { zhou } from './people'

/**
 * The group itself isn't stored here, only its groupId, so seminarGroup is taken out of the type
 * and has to be put together from the group when a full record is needed.
 */
export interface StoredCaseSeminar extends Omit<CaseSeminarRecord, 'seminarGroup'> {
  /**
   * The item on the path in campPaths.ts and the entries of caseLeaves refer to a seminar by this
   * id.
   */
  seminarId: string
}

/**
 * Spread at the start of each seminar, so that fields written after it win. groupId is that of the
 * first group in camps.ts and has to change along with its key. demand is HTML, and the seminars
 * share one text for it.
 */
const about = {
  groupId: 'group-lighthouse',
  iconName: inLang({ zh: '案例研讨', en: 'Case discussion' }),
  avatar: cover('seminar-case'),
  demand: inLang({
    zh: '<p>先各自读案例，再一起聊<strong>四十分钟</strong>：</p><ol><li>换作是你，第一句话说什么？</li><li>哪些事今天就该做，哪些可以等？</li><li>如果他还是要走，团队要学会什么？</li></ol>',
    en: '<p>Read the case first, then talk for <strong>forty minutes</strong>:</p><ol><li>What would you say first?</li><li>What has to happen today, and what can wait?</li><li>If he leaves all the same, what does the team have to learn?</li></ol>',
  }),
  hasleave: 1,
}

/**
 * Covers a discussion with a summary and a picture, one whose summary is still empty, and one
 * without a group. The last sets groupId to undefined after the spread; without that line it would
 * keep 'group-lighthouse' from about. It also has no summary fields at all, so a reader has to
 * treat a missing summary like the empty one of 'seminar-case-next'.
 */
const caseSeminars: StoredCaseSeminar[] = [
  {
    ...about,
    seminarId: 'seminar-case',
    title: inLang({ zh: '案例研讨：最稳的人想走', en: 'Case: the steadiest one wants to leave' }),
    intro: inLang({
      zh: '团队里最可靠的同事提出了离职。你们小组会怎么谈这一次？',
      en: 'The most reliable colleague has resigned. How would your group lead this talk?',
    }),
    seminarSummary: inLang({
      zh: '<p>我们的三点共识：</p><ul><li>先听完，再谈挽留；</li><li>当天就把客户名单理出来；</li><li>以后每个客户都有第二个熟悉的人。</li></ul>',
      en: '<p>What we agree on:</p><ul><li>Listen to the end before you talk of staying.</li><li>Write down the client list the same day.</li><li>From now on, two of us know each client.</li></ul>',
    }),
    seminarSummaryFile: [
      {
        fileName: inLang({ zh: '线上研讨合影.png', en: 'All of us online.png' }),
        fileUrl: cover('case-group'),
      },
    ],
  },
  {
    ...about,
    seminarId: 'seminar-case-next',
    title: inLang({ zh: '案例研讨：两个部门，一个截止日', en: 'Case: two departments, one deadline' }),
    intro: inLang({
      zh: '两边都说自己的事更急。谁来定先后？',
      en: 'Both sides say that theirs is more urgent. Who decides?',
    }),
    seminarSummary: '',
    seminarSummaryFile: [],
  },
  {
    ...about,
    seminarId: 'seminar-case-feedback',
    title: inLang({ zh: '案例研讨：他说“我知道了”', en: 'Case: he says “I know”' }),
    intro: inLang({
      zh: '你说完了，他只回了一句“我知道了”。然后呢？',
      en: 'You have said it all, and he answers “I know”. What now?',
    }),
    seminarSummary: inLang({
      zh: '<p>我们会再问一句：“换作你，第一步做什么？”然后真的等他说完。</p>',
      en: '<p>We would ask one more question: “What would you do first?” And then wait.</p>',
    }),
    seminarSummaryFile: [
      {
        fileName: inLang({ zh: '研讨合影.png', en: 'All of us.png' }),
        fileUrl: cover('case-feedback-group'),
      },
    ],
  },
  {
    ...about,
    seminarId: 'seminar-case-alone',
    title: inLang({ zh: '案例研讨：还没有分组', en: 'Case: before the groups are formed' }),
    groupId: undefined,
  },
]

/**
 * A leave is a pair of person and seminar, apart from hasleave, which is the same for all
 * seminars. zhou is a member of the group that holds 'seminar-case', so the entry concerns
 * somebody who was expected there.
 */
export const caseSeminarsData = {
  caseSeminars,
  /** Who has taken leave. */
  caseLeaves: [{ userId: zhou.userId, seminarId: 'seminar-case' }],
}
