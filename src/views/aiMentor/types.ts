// The mentor's conversations, as the service returns them and as the screen shows them.

interface MentorCourse {
  courseName?: string
  lessonExtId?: string
  lessonCode?: string
  versionId?: string
}

/** Lessons that belong to an answer. */
export interface MentorCourseCard {
  /** "source": the answer draws on them; "advice" and "asked": it recommends them. */
  kind?: string
  courses?: MentorCourse[] | null
}

/** A skill that the learner has shown; its texts are Markdown. */
export interface ReportSkillEvidence {
  skill_name?: string
  evidence?: string
  course_recommendation?: string
  /** Counts only together with a recommendation. */
  lesson_ext_id?: string
}

/** A skill that the conversation didn't touch. */
export interface ReportUninvolvedSkill {
  skill_name?: string
  /** When the skill matters. */
  scene_name?: string
  lesson_ext_id?: string
  lesson_sort?: number | string | null
}

export interface ReportCapability {
  capability_name?: string
  definition?: string
  overall_judgment?: string
  /** Stands in for a missing judgment. */
  unrated_reason?: string
  level?: number | null
  involved_skills?: { skill_name?: string; result?: string }[]
  skill_evidence?: ReportSkillEvidence[]
  uninvolved_skills?: ReportUninvolvedSkill[]
}

/** What a review ends with. */
export interface AssessmentReport {
  strengths?: string
  capabilities?: ReportCapability[]
  /** The first one is the quote. */
  user_experience?: (string | { text?: string; comment?: string; closing?: string })[]
  resources?: { tool_ext_id?: string }[]
}

export interface AssessmentPhase {
  code: string
  status: 'PENDING' | 'RUNNING' | 'SUCCEEDED' | 'FAILED'
  name?: string
  summary?: string
}

/** A report turn while the service works on it. */
export interface AssessmentTurnRecord {
  artifact?: {
    content?: string | null
    payload?: { report?: AssessmentReport | null } | null
    evaluation_phase_status?: { status?: string; message?: string; phases?: AssessmentPhase[] | null } | null
  } | null
}

export interface MentorTurn extends AssessmentTurnRecord {
  turnId: string
  /** "user"; any other is the mentor. */
  role: string
  /** "artifact": an assessment report */
  kind?: string | null
  content?: string | null
  text?: string | null
  courseCard?: MentorCourseCard | null
  favoriteId?: string | null
  /** 1 given, 2 not given */
  isAha?: number | null
  ahaId?: string | null
  payload?: { report?: AssessmentReport | null } | null
}

export interface MentorMessage {
  key: string
  /** "out" comes from the user, "in" from the mentor. */
  flow: 'in' | 'out'
  /** Of an answer, what has been typed so far. */
  text: string
  /** An answer that has no text yet. */
  thinking: boolean
  /** False while the answer arrives and is typed, and for good when it has failed. */
  streamReplyComplete: boolean
  streamReplyFailed: boolean
  /** Empty until the service has told it. */
  turnId: string
  /** The id that the stream gives an answer. */
  assistantTurnId: string
  turnKind: string
  courseCard: MentorCourseCard | null
  favoriteId: string | null
  isAha: number
  ahaId: string | null

  // Of a report turn; one of these four looks applies: it is waited for, …
  assessmentReportLoading: boolean
  assessmentReportPhases: AssessmentPhase[]
  /** … the wait has failed, … */
  assessmentReportError: string
  /** … it has ended with a closing text only, … */
  assessmentReportProcessVisible: boolean
  assessmentReportProcessIntro: string
  /** … or the report is there. */
  assessmentReportVisible: boolean
  assessmentReportData: AssessmentReport
  /** The report as plain text. */
  assessmentReportContent: string
}

export interface MentorConversation {
  conversationId: string
  topic?: string
  updatedAt?: string
  createdAt?: string
}

/** A lesson as the mentor's service returns it. */
export interface MentorLesson {
  lessonExtId?: string
  lesson_ext_id?: string
  name?: string
  courseName?: string
  ossImagePc?: string
  topic?: { name?: string; type?: number; topicExtId?: string } | null
  adviceTime?: number
  commentNum?: number
  /** 2: an article */
  lessonType?: number
  type?: number
  lessonCode?: string
  versionId?: string
}

export interface MentorTool {
  toolExtId?: string
  lessonExtId?: string
  name?: string
  category?: number
  lang?: number
  avatar?: string
}

/** An answer that the user has kept; bookmarks and Aha marks name two of the fields differently. */
export interface KeptAnswer {
  favoriteId?: string
  ahaId?: string
  favoriteType?: string
  ahaType?: string
  title?: string
  content?: string
  /** Milliseconds since 1970. */
  addTime?: number | string
  conversationId?: string
  turnId?: string
}
