// The things to do on a path: which screen each opens.
import type { LocationQueryRaw } from 'vue-router'
import * as paths from '@/core/navigation/paths'
import { ToolbarCode } from '@/core/service/kinds'
import type { CampRecord, PathItem, PlanBase } from '../types'

/** Where an item stands. */
export interface PathPlace {
  /**
   * Supplies the activityId and munityId that go into the queries.
   */
  camp: CampRecord
  plan: PlanBase
  planPathId: string
  /** As the path itself has it */
  planExtId: string | undefined
}

interface Screen {
  path: string
  query: LocationQueryRaw
}

/** The screen of an item; links have none of ours, and videos play where they stand. */
export function itemScreen(
  item: PathItem,
  { camp, plan, planPathId, ...path }: PathPlace,
): Screen | undefined {
  // Two planExtIds meet here. The bare name is the plan's, while the path's own stays behind
  // path.planExtId, so that neither shadows the other.
  const { planExtId } = plan
  const { activityId, munityId } = camp
  // Read before the kind is known, so they are undefined for items that don't have them; the
  // router leaves undefined values out of the address.
  const { seminarId, themeId, oneId } = item
  switch (item.toolbarCode) {
    case ToolbarCode.Lesson: {
      const { lessonCode: code, versionId } = item
      // Plan 'plan' gives 'learningPlan#plan'.
      const from = `learningPlan#${planExtId}`
      return { path: paths.Lesson, query: { code, versionId, planExtId, from, activityId } }
    }
    case ToolbarCode.Guide:
      return { path: paths.Guide, query: { code: item.guideCode, planExtId } }
    // Both kinds open the same screen with the same query.
    case ToolbarCode.Seminar:
    case ToolbarCode.GroupSeminar:
      return { path: paths.GroupTeamActionDiscussDetail, query: { seminarId, activityId, planExtId } }
    case ToolbarCode.ToolTask:
      return { path: paths.ToolTaskDetail, query: { ttId: item.ttId, activityId, planExtId } }
    case ToolbarCode.TeamCase:
      return { path: paths.TeamCase, query: { onecaseId: item.onecaseId, activityId, munityId, planExtId } }
    case ToolbarCode.CaseGroupSeminar:
      return { path: paths.CaseGroupTeamActionDiscussDetail, query: { seminarId, activityId } }
    case ToolbarCode.SkillAssessment:
      return { path: paths.SkillAssessmentDetail, query: { shortAnswerId: item.shortAnswerId } }
    case ToolbarCode.TaskText:
      // The one screen that gets the path's own planExtId: 'path-plan' in the tests, where the
      // other screens get 'plan'.
      return { path: paths.DiyTaskDetail, query: { dtId: item.dtId, planPathId, planExtId: path.planExtId } }
    case ToolbarCode.CommunityTheme:
      // Leaves out oneId even if the item has one, unlike the case below.
      return { path: paths.Theme, query: { themeId, activityId, planPathId } }
    case ToolbarCode.CampusDebate:
      return { path: paths.CampusCoursetopics, query: { themeId, oneId, activityId, planPathId } }
    default:
      // Any kind without a case ends here, also one that is added to the codes later, so callers
      // have to cope with undefined.
      return undefined
  }
}
