// What the menu of a post does. The post itself is changed once the service has agreed; a refusal changes
// nothing.
import { tellChange } from '@/composables/useChange'
import { shareInHost } from '@/core/links/share'
import * as paths from '@/core/navigation/paths'
import { askConfirm, toast } from '@/core/page/feedback'
import { FeishuCardType } from '@/core/service/kinds'
import { showFailure } from '@/core/service/results'
import { forwarded, getXapiActor, pageObject, sendStatement, TYPES } from '@/core/service/xapi'
import { toServiceTime } from '@/core/texts/dates'
import { t } from '@/i18n'
import { settings } from '@/platform/settings'
import { attention, themeCommentTop, ugcEdit, ugcEssence, ugcsetDel, ugcTop, type PinPlace } from './api'
import { followed, isFollowed, type DeleteTexts } from './rights'
import type { UgcRecord } from './types'

/** The keys by which links name a post. */
export const postQuery = ({ ugcId, enterpriseId, type }: UgcRecord) => ({ ugcId, enterpriseId, type })

const THEME_ANSWERS = 2

/** Pins a post for some days, or unpins it. */
export async function pinPost(
  post: UgcRecord,
  place: PinPlace,
  targetType?: number,
  days?: number,
): Promise<void> {
  await (targetType === THEME_ANSWERS ? themeCommentTop(post.ugcId, days) : ugcTop(post.ugcId, place, days))
  post.isTop = days ? 1 : 2
  toast(days ? t('app.pinned') : t('app.unpinned'), 'success')
}

export async function featurePost(post: UgcRecord): Promise<void> {
  const isEssence = post.isEssence === 1 ? 2 : 1
  await ugcEssence(post.ugcId, isEssence)
  post.isEssence = isEssence
  tellChange('feature', { ugcId: post.ugcId, isEssence })
  toast(isEssence === 1 ? t('app.recommended2') : t('app.recommendationremoved'), 'success')
}

/** Follows the author of a post, or another user; or ends that. Whatever shows the relation hears of it. */
export async function followAuthor(author: Pick<UgcRecord, 'userId' | 'eachOther'>): Promise<void> {
  const { userId } = author
  await attention(userId)
  const follows = !isFollowed(author.eachOther)
  author.eachOther = followed(author.eachOther, follows)
  if (userId) tellChange('follow', { userId, isFollowed: follows })
  toast(t('app.succeeded'), 'success')
}

export async function editPost(post: UgcRecord, content: string): Promise<void> {
  await ugcEdit(post.ugcId, content)
  post.shareContent = content
  post.editTime = toServiceTime(new Date())
  toast(t('app.succeeded'), 'success')
}

const DELETE_TEXTS: DeleteTexts = {
  title: 'app.confirm_delete',
  confirm: 'app.ok_2',
  cancel: 'app.cancel_2',
  done: 'app.succeeded_2',
}

/** Asks, then deletes the post; true when it is gone, also from all lists that show it. */
export async function deletePost(post: UgcRecord, texts = DELETE_TEXTS): Promise<boolean> {
  const isConfirmed = await askConfirm({
    title: t(texts.title),
    confirmText: t(texts.confirm),
    cancelText: t(texts.cancel),
  })
  if (!isConfirmed) return false
  try {
    await ugcsetDel(post.ugcId)
  } catch (error) {
    showFailure(error)
    return false
  }
  tellChange('postDeletion', post)
  toast(t(texts.done), 'success')
  return true
}

const SHARED_POST = 1

/** How a link names a post. */
export type PostAddress = ReturnType<typeof postQuery> | Partial<Record<string, string>>

/**
 * Shares a post the way of the host. False in browsers, which show a popup of their own. The page of a post
 * shares its own address, and the shells record that alone.
 */
export function sharePost(post: UgcRecord, ownAddress?: PostAddress): boolean {
  if (!ownAddress) sendStatement(forwarded(`${TYPES.ugc}?ugcId=${post.ugcId}`, TYPES.ugc))
  const { ugcId, enterpriseId } = post
  const query = ownAddress ?? postQuery(post)
  const link = pageObject(paths.CommentDetail, query)
  const way = shareInHost({
    path: paths.CommentDetail,
    query,
    card: {
      title: t('app.checkoutspostandjoinin', { name: post.displayName }),
      sharetype: SHARED_POST,
      imgUrl: settings.UGC_SHARE_IMAGE_URL,
      miniImageUrl: settings.UGC_SHARE_IMAGE_URL,
      xapi: { ...getXapiActor(), ...forwarded(link, TYPES.ugc) },
    },
    feishuCard: { type: FeishuCardType.Post, ugcId, enterpriseId },
  })
  return !!way
}
