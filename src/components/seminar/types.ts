/** What every page about a seminar begins with. */
export interface SeminarHead {
  title?: string
  intro?: string
  /** A label above the title: its picture and its name. */
  icon?: string
  iconName?: string
}

/** A lesson to be studied before a seminar. */
export interface SeminarLesson {
  lessonCode: string
  versionId?: string
  lessonName?: string
  /** The cover */
  ossImage?: string
}
