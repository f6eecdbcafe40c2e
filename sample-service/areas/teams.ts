// Teams: who is in them, what they do together, and the members' answers.
import { UgcPostType } from '../../src/components/post/postKinds'
import type { PostResources } from '../../src/components/post/types'
import type { TeamActionAnswer, TeamDetail } from '../../src/views/teams/api'
import {
  type Call,
  card,
  defineArea,
  fail,
  found,
  inLang,
  newId,
  newPost,
  personOf,
  positionsOf,
  ResultCode,
  textIn,
} from '../area'
import { tenant } from '../data/people'
import { campusesOf } from '../themes'

/**
 * Keeps the teams, which are themes of one type, with their stories: description, members, review
 * state and current action. Members join and read, while changes to the team, its action and its
 * invitation are held back for the owner. Handing in an answer to the action also publishes it as
 * a post, which stands in both the team and its community. The team rows are added to the shared
 * theme lists at setup, and handlers change the stored theme and story objects directly, so later
 * requests see the edits.
 */
const FUTURE = '/v2/operation/communityFuture'
const SEMINAR = '/v2/operation/seminar'
const TEAM = 3
const HANDED_IN = 2
const ANSWER = ['name', 'job', 'contentHow', 'contentUtilize', 'contentResult', 'contentAdvice']

export default defineArea((service) => {
  const { hiddenThemes, hiddenTeams, posts, teamAnswers, teams, teamStories, themes } = service.data
  themes.push(...teams)
  hiddenThemes.push(...hiddenTeams)

  // Looks through visible themes first, then hidden ones. A team without a story gets one with its
  // owner as member, and the assignment stores it, so a join or an edit made on the returned story
  // is kept.
  const findTeam = (call: Call) => {
    const themeId = call.text('themeId')
    const row = found(
      [...themes, ...hiddenThemes].find(({ theme }) => theme.type === TEAM && theme.themeId === themeId),
      ResultCode.TOPIC_DELETED,
    )
    const story = (teamStories[themeId] ??= { describes: '', members: [row.userId] })
    // The copy is shallow: theme and story are still the stored objects and may be changed through
    // it, but setting a field such as userId on the result would not reach the store.
    return { ...row, story }
  }
  // The guard for the owner's actions. It fails before the caller changes anything.
  const ownTeam = (call: Call) => {
    const team = findTeam(call)
    if (team.userId !== call.user.userId) throw fail(ResultCode.NO_ACCESS)
    return team
  }

  service.get(`${FUTURE}/munityTeamDetail`, (call) => {
    const { theme, munityId, userId, story } = findTeam(call)
    const { themeId } = theme
    const { displayName: name, avatar, studentId, enterpriseUserId } = personOf(service, userId)
    const detail: TeamDetail = {
      theme: {
        isAnonymous: 2,
        ...theme,
        oneId: `one-${themeId}`,
        munityId,
        enterpriseId: tenant.enterpriseId,
        userId,
        status: 1,
        describes: story.describes,
      },
      user: { name, avatar, studentId, enterpriseUserId },
      action: story.action ?? {},
      isJoin: story.members.includes(call.user.userId) ? 1 : 2,
      activeNum: story.members.length,
      commentNum: posts.filter(({ places, rootUgcId }) => !rootUgcId && places.includes(themeId)).length,
      myPositions: positionsOf(call),
    }
    // The detail travels with the error, so the page can still be shown during review. A review
    // value other than 'pending' counts as failed, and a team without one gets the plain answer.
    if (story.review === 'pending') throw fail(ResultCode.UNDER_REVIEW, '', detail)
    if (story.review) throw fail(ResultCode.FAILED_REVIEW, '', { ...detail, reason: story.reason })
    return detail
  })
  service.get(`${FUTURE}/joinTeam`, (call) => {
    const { members } = findTeam(call).story
    // Joining again changes nothing, which keeps the member count right.
    if (!members.includes(call.user.userId)) members.push(call.user.userId)
  })
  service.post(`${FUTURE}/editTeam`, (call) => {
    const { theme, story } = ownTeam(call)
    theme.themename = call.edited('themename', theme.themename)
    story.describes = call.edited('describes', story.describes).trim()
    // An edit sends a team that has a review state back to pending, also after a failed review. A
    // team without a review state stays open.
    if (story.review) story.review = 'pending'
  })
  service.post(`${FUTURE}/publishTeamAction`, (call) => {
    const { theme, story, userId } = ownTeam(call)
    // The action is replaced as a whole but keeps its ctaId. Answers are found by that id, so a
    // new one would cut members off from what they already wrote.
    story.action = {
      themeId: theme.themeId,
      userId,
      ctaId: story.action?.ctaId ?? newId(),
      intro: call.text('intro'),
      endTime: call.text('endTime'),
    }
  })
  /** A post of the team; it stands in a community, too. */
  function publish(call: Call, type: number, munityId: string, more: PostResources = {}): string {
    const { theme } = findTeam(call)
    const post = newPost(service, call.account, {
      ...{ type, places: [munityId, theme.themeId], shareContent: '' },
      finalResourcesInfo: { munityTheme: theme, ...more },
    })
    posts.push(post)
    return post.ugcId
  }
  service.post(`${FUTURE}/themeUgcSave`, (call) => {
    // Needed for the owner check alone; the post finds the team again by itself.
    ownTeam(call)
    publish(call, UgcPostType.TeamInvitation, found(campusesOf(call)[0]).munityId)
  })
  service.get(`${FUTURE}/getTeamInvitePic`, (call) => {
    const invitation = inLang({ zh: '邀请你加入', en: 'Come and join us' })
    const lines = [findTeam(call).theme.themename, invitation].map((text) => textIn(call.lang, text))
    return call.origin + card(...lines)
  })

  // An answer belongs to one person and one action, so these two ids together act as its key.
  const answerOf = (call: Call) =>
    teamAnswers.find((one) => one.userId === call.user.userId && one.ctaId === call.text('ctaId'))
  service.get(`${SEMINAR}/userActionTaskDetail`, (call) => answerOf(call) ?? {})
  service.post(`${SEMINAR}/themeActionSave`, (call) => {
    const { userId } = call.user
    // Copies just the listed fields from the request, so ids such as utaId and userId cannot be
    // overwritten by what is sent.
    const texts: Partial<TeamActionAnswer> = Object.fromEntries(
      ANSWER.map((field) => [field, call.text(field)]),
    )
    const known = answerOf(call)
    // A known answer is changed in place, which is why it is pushed only when new. A draft saved
    // after handing in changes the answer but leaves the published post as it was.
    const answer = Object.assign(known ?? { utaId: newId(), ctaId: call.text('ctaId'), userId }, texts)
    if (!known) teamAnswers.push(answer)
    if (call.number('isTemp') === HANDED_IN) {
      // The first hand-in finds no post, publishes one and keeps its ugcId on the answer. A second
      // hand-in finds that post and replaces its texts, so the team sees one post and not two.
      const post = posts.find(({ ugcId }) => ugcId === answer.ugcId)
      if (post) post.finalResourcesInfo!.userThemeAction = texts
      else
        answer.ugcId = publish(call, UgcPostType.TeamActionAnswer, findTeam(call).munityId, {
          userThemeAction: texts,
        })
    }
    return { utaId: answer.utaId }
  })
})
