// The form in which a case is written, and what must be in it before it goes out.
import { t } from '@/i18n'
import { settings } from '@/platform/settings'
import type { PersonalCase } from './types'

export const MAX_TOPICS = 5

interface CaseForm {
  lcaseId: string
  casename: string
  intro: string
  processContent: string
  reflectionContent: string
  coverUrl: string
  /** The questions to the readers. */
  topics: string[]
}

const firstTopic = () => [t('app.whatdidyoulearn')]

export const emptyCase = (): CaseForm => ({
  lcaseId: '',
  casename: '',
  intro: '',
  processContent: '',
  reflectionContent: '',
  coverUrl: settings.DEFAULT_CASE_COVER,
  topics: firstTopic(),
})

export const caseToForm = (record: PersonalCase): CaseForm => ({
  lcaseId: record.lcaseId ?? '',
  casename: record.casename ?? '',
  intro: record.intro ?? '',
  processContent: record.processContent ?? '',
  reflectionContent: record.reflectionContent ?? '',
  coverUrl: record.coverUrl ?? '',
  topics: record.topicList?.length ? record.topicList.map(({ content }) => content ?? '') : firstTopic(),
})

const filledTopics = ({ topics }: CaseForm) => topics.map((topic) => topic.trim()).filter(Boolean)

/** What is missing first, as it is said to the writer. */
export function missingInCase(form: CaseForm): string | undefined {
  if (!form.casename.trim()) return t('app.pleaseEnteraTitle')
  if (!form.intro.trim()) return t('app.enterbackground')
  if (!form.processContent.trim()) return t('app.enterprocess')
  if (!form.reflectionContent.trim()) return t('app.enterreflection')
  if (!form.coverUrl) return t('app.uploadacover')
  return filledTopics(form).length ? undefined : t('app.answeratleastone')
}

export const formToCase = ({ topics, ...form }: CaseForm): PersonalCase => ({
  ...form,
  topicList: filledTopics({ topics, ...form }).map((content) => ({ content })),
})

/** What was saved, with the questions that others answer under their ids. */
export const withTopicsOf = ({ topicList }: PersonalCase, saved: PersonalCase): PersonalCase => ({
  ...saved,
  topicList: saved.topicList?.map((topic, i) => ({ ...topicList?.[i], ...topic })),
})
