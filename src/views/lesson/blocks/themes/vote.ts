// When a debate in a lesson takes a vote, and what it shows of the others'.
import type { ThemeRazuVidaInfo } from '@/components/community/types'
import type { CourseTheme } from '@/components/debate/types'
import type { TopicConversationItem } from './types'

type Debate = Partial<CourseTheme>

/** The viewer's side, 0 for none. */
export const sideOf = ({ mySide }: Debate) => Number(mySide) || 0

/** Before the vote, the widths of the bars may tell how it stands. */
export const showsSplit = (debate: Debate) => debate.debatePermission === 1 && !sideOf(debate)

export const canRevote = (debate: Debate) =>
  debate.debateRevote === 1 && debate.times !== 0 && debate.isVote === 1 && sideOf(debate) !== 0

/** Who is called to answer, or has to speak before voting, takes a side together with an answer. */
export const mustSpeakFirst = (
  item: Pick<TopicConversationItem, 'debateSpeck' | 'isComment'>,
  debate: Debate,
  call: ThemeRazuVidaInfo,
) =>
  (call.isCalled === 1 && call.isReply === 2) ||
  (item.debateSpeck === 1 && item.isComment === 2 && debate.isComment !== 1)
