// Tenants whose lessons look different, as the settings name them.
import { readUserInfo } from '@/core/session/session'
import { settings } from '@/platform/settings'

/**
 * Reads the tenant anew at each call; a result already held doesn't follow a later change.
 * Discussion needs both checks to fail, the other parts hang on one.
 */
export function lessonRules() {
  const tenant = readUserInfo().enterpriseId ?? ''
  const isBare = tenant === settings.BARE_LESSON_TENANT_ID
  const isSaml = settings.SAML_TENANT_IDS.includes(tenant)
  return {
    hasHeader: !isBare,
    hasTopicTag: !isBare,
    hasDiscussion: !isBare && !isSaml,
    hasLanguageLink: !isSaml,
    isEmbedded: settings.EMBED_TENANT_IDS.includes(tenant),
  }
}
