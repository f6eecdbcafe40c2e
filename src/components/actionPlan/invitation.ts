// The words in which a learner asks somebody for feedback on an action plan.
import type { SharePayload } from '@/core/links/share'
import * as paths from '@/core/navigation/paths'
import { forwarded, getXapiActor, TYPES } from '@/core/service/xapi'
import { readUserInfo } from '@/core/session/session'
import { t, tIn, type CatalogKey } from '@/i18n'
import { settings } from '@/platform/settings'
import type { FeedbackForm, PlanPlace } from './types'

interface Relation {
  /** What the invited person is to the learner. */
  label: CatalogKey
  /** What the learner is to that person, where it isn't the same. */
  learner?: CatalogKey
}

const RELATIONS: Relation[] = [
  { label: 'app.leader2', learner: 'app.directreport' },
  { label: 'app.colleague' },
  { label: 'app.mentor_2', learner: 'app.learner' },
  { label: 'app.friend' },
  { label: 'app.qVXClassmate' },
  { label: 'app.other' },
]

export const relations = RELATIONS.map(({ label }, i) => ({ value: i + 1, name: t(label) }))

export const relationLabel = (relation: number | string) =>
  relations.find(({ value }) => value === Number(relation))?.name ?? ''

const SHARED_REQUEST = 3
/** The lines after the first are set in. */
const LINE = `\n${' '.repeat(12)}`

/** What is copied, and what the native shells share. `usaId` names the request. */
export function invitationOf(
  { relation, toName }: FeedbackForm,
  usaId: string | undefined,
  place: PlanPlace,
) {
  const { realname, userName, studentId } = readUserInfo()
  const senderName = realname || userName || studentId || ''
  const { label, learner } = RELATIONS[relation! - 1]!
  const isPage = place === 'page'
  // The page speaks Chinese to the invited person, whatever the learner reads.
  const role = learner && isPage ? tIn('zh', learner) : t(learner ?? label)
  const link = `${settings.H5_BASE_URL}${paths.Feedback}?uaaId=${usaId}`
  const asks = '诚挚邀请你对他/她的行动计划进行反馈'

  const text = isPage
    ? [`${toName}，`, '你好！你的', role, senderName, `${asks}，请点此链接进入：`, link].join(LINE)
    : t('app.hiYourinvitesyourfeedbackontheiractionplan', {
        name: toName,
        relation: role,
        senderName,
        link,
      })

  const payload: SharePayload = {
    title: isPage
      ? `${toName}，你好！${senderName}${asks}`
      : t('app.hiinvitesyourfeedbackontheiractionplan', { name: toName, senderName }),
    desc: t(
      'app.x1HelloYourx2x3sincerelyinvitesyoutoprovidefeedbackonhisheractionplanPleaseclickthislinktoprovidefeedback',
      { x1: toName, x2: role, x3: senderName },
    ),
    link,
    ...(isPage
      ? { imgUrl: settings.ACTION_SHARE_IMAGE_URL, miniImageUrl: settings.ACTION_SHARE_IMAGE_URL }
      : { imgUrl: settings.FEEDBACK_SHARE_IMAGE_URL }),
    sharetype: SHARED_REQUEST,
    xapi: { ...getXapiActor(), ...forwarded(link, TYPES.category, '', '') },
  }
  return { text, payload }
}
