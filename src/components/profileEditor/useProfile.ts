import { computed, onScopeDispose, ref, watch, type Ref } from 'vue'
import { useBusy } from '@/composables/useBusy'
import { useLatest } from '@/composables/useLatest'
import { useWriting } from '@/composables/useWriting'
import { uploadFile } from '@/core/files/upload'
import { toast } from '@/core/page/feedback'
import { isThere } from '@/core/service/nulls'
import { showFailure, type ApiEnvelope } from '@/core/service/results'
import { patchUserInfo, readUserInfo } from '@/core/session/session'
import { t } from '@/i18n'
import { getMyInfo, getUserAddress, saveUserAddress, updateMyInfo } from './api'
import { addressState, fillForm, lengthVerification, nameRefusal, visibleParts } from './form'

/**
 * The profile while it is edited: from the service and back. In the settings it loads with the screen, elsewhere
 * each time the editor opens.
 */
export function useProfile(isOpen: Ref<boolean>, inSettings: boolean) {
  const form = ref(fillForm())
  /** Address of the picture on show. */
  const url = ref('')
  const gender = ref<string>()
  /** Only what has come from the service can be saved: an empty form would empty the profile. */
  const isLoaded = ref(false)
  const profile = computed({
    get: () => ({ ...form.value, url: url.value, sex: gender.value }),
    set({ url: picture, sex, ...fields }) {
      form.value = fields
      url.value = picture
      gender.value = sex
    },
  })
  const { begin: edit, settle } = useWriting({
    name: 'profile',
    form: profile,
    // In the settings the form is there as long as they are.
    isOpen: () => isLoaded.value && (isOpen.value || inSettings),
    together: [
      ['avatar', 'url'],
      ['company', 'companyId'],
      ['provinceCode', 'cityCode', 'areaCode', 'cityDetail', 'addressDetail'],
    ],
  })

  watch([() => form.value.username, () => form.value.realname], ([username, realname]) => {
    form.value.username = lengthVerification(username)
    form.value.realname = lengthVerification(realname)
  })

  const profileLoading = ref(false)
  const begin = useLatest()
  onScopeDispose(begin)

  async function init() {
    const isNewest = begin()
    profileLoading.value = true
    isLoaded.value = false
    try {
      const [info, addresses] = await Promise.all([getMyInfo(), getUserAddress().catch(() => [])])
      if (!isNewest()) return
      edit({
        ...fillForm(info ?? {}, addresses?.find(isThere)),
        url: info?.avatar || readUserInfo().avatar || '',
        sex: info?.sex ? String(info.sex) : undefined,
      })
      isLoaded.value = true
    } catch (error) {
      if (!isNewest()) return
      isOpen.value = false
      showFailure(error, t('app.failed_4'))
    }
    profileLoading.value = false
  }

  /** Saving was tried: from then on, what an address lacks is marked. */
  const submitBtn = ref(false)
  const isAddressPartial = computed(() => submitBtn.value && addressState(form.value) === 'partial')

  if (inSettings) void init()
  watch(isOpen, (isShown) => {
    if (!isShown) return
    if (!inSettings) submitBtn.value = false
    if (!inSettings || !(isLoaded.value || profileLoading.value)) void init()
  })

  const { isBusy: uploading, run: runUpload } = useBusy()
  const { isBusy: saving, run: runSave } = useBusy()
  const isBusy = computed(() => saving.value || uploading.value)

  /** Forgets what was changed. */
  function cancel() {
    if (isBusy.value) return
    isOpen.value = false
    void init()
  }

  const postFile = (file: File) =>
    runUpload(async () => {
      const stored = await uploadFile(file, 'profileAvatar')
      if (!stored) return
      form.value.avatar = stored.fileName
      url.value = stored.uploadUrl
    })

  async function updateInfo() {
    const sex = gender.value ?? ''
    const { realname, signature, introduce, birthday, education, industry } = form.value
    const { username, company, companyId, position, department } = form.value
    await updateMyInfo({ ...form.value, sex })
    patchUserInfo({
      avatar: url.value,
      userName: username,
      realname,
      signature,
      introduce,
      birthday,
      education,
      industry,
      company,
      companyId,
      position,
      department,
      sex,
    })
    settle(profile.value, { ...profile.value, avatar: '' })
    submitBtn.value = false
    isOpen.value = false
    toast(t('app.succeeded2'), 'success')
  }

  async function save() {
    submitBtn.value = true
    // An address that isn't on show takes no part.
    const isShown = visibleParts(readUserInfo()).profileExtraVisible
    const address = isShown ? addressState(form.value) : 'empty'
    if (address === 'partial') return toast('请完善信息！')
    const refusal = nameRefusal(form.value)
    // In the settings the address is kept also when a name is refused.
    if (refusal && !inSettings) return toast(refusal)
    if (address === 'complete') await saveUserAddress(form.value)
    if (refusal) return toast(refusal)
    await updateInfo()
  }

  async function submit() {
    if (!isLoaded.value || uploading.value) return
    try {
      await runSave(save)
    } catch (error) {
      const { code, message } = (error ?? {}) as Partial<ApiEnvelope>
      showFailure(error, (code === 0 && message) || t('app.failed_4'))
    }
  }

  return {
    ...{ form, url, gender, profileLoading, isLoaded, isAddressPartial, isBusy },
    ...{ cancel, postFile, submit },
  }
}
