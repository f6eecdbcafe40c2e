/*
 * Holds the identity form while the learner edits it, and moves it between the profile, the upload
 * and the service. Nothing is requested until load is called; the profile's reply is then merged
 * into the form by fill, and people of a company also get their list of companies. postFile
 * changes the picture in the form, and save sends the form before it updates the session. isReady
 * follows each change of the form and of the tenant.
 */
import { computed, ref } from 'vue'
import { storeToRefs } from 'pinia'
import { getEnterpriseCompanyList } from '@/components/dialogs/companies'
import { getMyInfo, type ProfileRecord } from '@/components/profileEditor/api'
import { useSection } from '@/composables/useSection'
import { uploadFile } from '@/core/files/upload'
import { patchUserInfo } from '@/core/session/session'
import { settings } from '@/platform/settings'
import { useUserStore } from '@/store/user'
import { saveIdentity } from '../api'
import { isComplete, type IdentityForm } from './identity'

/** Who a learner is to the others of a camp: from the profile and back. It loads when it is asked for. */
export function useIdentityForm(pictureProfile: 'campAvatar' | 'signUpAvatar') {
  const { loginInfo } = storeToRefs(useUserStore())
  /** People of no company's tenant; they have no companies to choose from. */
  const isPersonal = computed(() => loginInfo.value.enterpriseId === settings.PERSONAL_TENANT_ID)

  const form = ref<IdentityForm>({
    avatar: '',
    avatarUrl: '',
    realname: '',
    company: '',
    enterpriseName: '',
    department: '',
    position: '',
    companyId: '',
  })
  function fill(profile: ProfileRecord) {
    // Has to be read before the form is replaced. A name typed before the reply arrives stays, as
    // it is spread last; a field that is still empty, or was emptied again, takes the profile's
    // value.
    const entered = Object.entries(form.value).filter(([, value]) => value)
    form.value = {
      avatar: '',
      avatarUrl: profile.avatar ?? '',
      realname: profile.realname ?? '',
      company: profile.company ?? '',
      enterpriseName: profile.enterpriseName ?? '',
      department: profile.department ?? '',
      position: profile.position ?? '',
      companyId: profile.enterpriseCompany?.companyId ?? '',
      // The learner may have been quicker.
      ...Object.fromEntries(entered),
    }
  }
  const profile = useSection(getMyInfo, fill, undefined, { loadsWhenAsked: true })
  const companies = useSection(
    () => getEnterpriseCompanyList(loginInfo.value.enterpriseUserId),
    (records) => records,
    [],
    { loadsWhenAsked: true },
  )
  function load() {
    // What has been answered isn't requested again, so load can be called each time the form
    // opens.
    if (!profile.hasReply) void profile.reload()
    if (!companies.hasReply && !isPersonal.value) void companies.reload()
  }

  async function postFile(file: File) {
    const stored = await uploadFile(file, pictureProfile)
    // Both members change together, so the name that is sent belongs to the picture on show.
    // Without a stored file the old picture stays.
    if (stored) Object.assign(form.value, { avatar: stored.fileName, avatarUrl: stored.uploadUrl })
  }

  async function save() {
    await saveIdentity(form.value)
    // Reached only once the service has taken the form; if saving fails, the session keeps its old
    // values. The session's avatar is the picture's address, not the name in storage.
    const { avatarUrl: avatar, realname, company, position, department } = form.value
    patchUserInfo({ avatar, realname, company, position, department })
  }

  const isReady = computed(() => isComplete(form.value, isPersonal.value))
  return { form, companies, isPersonal, isReady, load, postFile, save }
}

export type Identity = ReturnType<typeof useIdentityForm>
