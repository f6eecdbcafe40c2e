// What can be done with a topic or a debate as a whole.
import { tellChange } from '@/composables/useChange'
import { onThisScreen } from '@/core/navigation/presence'
import { backOrToday } from '@/core/navigation/router'
import type { Question } from '@/core/page/dialogs'
import { askConfirm, tell, toast } from '@/core/page/feedback'
import { isRefusal, ResultCode, resultCode, showFailure } from '@/core/service/results'
import { t, type CatalogKey } from '@/i18n'
import { delTheme } from './api'

export type ThemeAction = 'edit' | 'delete' | 'share' | 'invite' | 'groupChat'

const NAMES: Partial<Record<ThemeAction, CatalogKey>> = {
  edit: 'app.edit',
  delete: 'app.delete',
  share: 'app.share',
  invite: 'app.invitemates',
}
export const themeActionName = (action: ThemeAction) => (NAMES[action] ? t(NAMES[action]) : '发起群聊')

interface ThemeView {
  /** The viewer started it. */
  isOwner: boolean
  /** The feed on show holds no posts. */
  isEmpty: boolean
  isAnonymous: boolean
  inMiniProgram: boolean
  inFeishu: boolean
}

/** The entries of the menu, in their order. */
export function themeActions(theme: ThemeView): ThemeAction[] {
  const mayChange = theme.isOwner && theme.isEmpty
  const entries: [ThemeAction, boolean][] = [
    ['edit', mayChange],
    ['delete', mayChange],
    ['share', !theme.inMiniProgram && !theme.isAnonymous],
    ['invite', !theme.isAnonymous],
    ['groupChat', theme.inFeishu],
  ]
  return entries.filter(([, isOffered]) => isOffered).map(([action]) => action)
}

export interface DeletionTexts extends Pick<Question, 'messageAlign'> {
  title: string
  message: string
  confirmText: string
  cancelText: string
  /** Why it stays when others have posted in it. */
  inUse: string
  back: string
}

/** Asks, deletes a topic or a debate, and leaves its page. When it is refused, that shows why: it comes anew. */
export async function deleteTheme(
  themeId: string,
  texts: DeletionTexts,
  reload: () => Promise<void>,
): Promise<void> {
  if (!(await askConfirm(texts))) return
  const isHere = onThisScreen()
  try {
    await delTheme(themeId)
    tellChange('themeDeletion', { themeId })
    if (isHere()) backOrToday()
  } catch (error) {
    if (isRefusal(error)) void reload()
    if (resultCode(error) !== ResultCode.TOPIC_IN_USE) showFailure(error)
    else if (isHere()) await tell({ title: texts.title, message: texts.inUse, confirmText: texts.back })
    else toast(texts.inUse)
  }
}
