/*
 * Checks which gap in a case is named first and how its questions are saved.
 */
import { expect, test } from 'vitest'
import { t } from '@/i18n'
import { caseToForm, emptyCase, formToCase, missingInCase } from './caseForm'

/**
 * The empty case already brings a cover and one question, so four texts complete it.
 */
const whole = {
  ...emptyCase(),
  casename: 'Title',
  intro: 'Background',
  processContent: 'Process',
  reflectionContent: 'Thoughts',
}

test('says what is missing first', () => {
  expect(missingInCase(whole)).toBeUndefined()
  expect(missingInCase({ ...whole, intro: ' ', reflectionContent: '' })).toBe(t('app.enterbackground'))
  expect(missingInCase({ ...whole, topics: ['  '] })).toBe(t('app.answeratleastone'))
  // A record without a cover gets an empty one, not the default of a new case.
  expect(missingInCase(caseToForm({ ...whole, coverUrl: undefined }))).toBe(t('app.uploadacover'))
})

test('leaves out questions that were left blank', () => {
  expect(formToCase({ ...whole, topics: ['First ', ' ', 'Second'] }).topicList).toEqual([
    { content: 'First' },
    { content: 'Second' },
  ])
})
