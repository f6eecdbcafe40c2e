import { t } from '@/i18n'

const TOOL_TYPES = {
  1: ['Exercises', 'app.exercises'],
  2: ['Checklists', 'app.checklists'],
  3: ['Worksheets', 'app.worksheets'],
  4: ['Knowledge Cards', 'app.knowledgeCards'],
  5: ['Assessment', 'app.assessment'],
  6: ['Worksheets Examples', 'app.worksheetsExamples'],
  7: ['Practice Guides', 'app.practiceGuides'],
} as const

/** The label of a tool type; with `english` 1 the English one whatever the language. */
export function toolTypeLabel(type: unknown, english?: number): string {
  const entry = typeof type === 'number' ? TOOL_TYPES[type as keyof typeof TOOL_TYPES] : undefined
  if (!entry) return ''
  return english === 1 ? entry[0] : t(entry[1])
}
