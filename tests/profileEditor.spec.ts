/*
 * Fills in, saves and cancels the profile dialog as a user would, then checks what reached the
 * service, what the app stored and what the shell was told. Two of the tests run from both screens
 * that open the dialog; the others cover the company search, a profile without an address, and the
 * keyboard. The service's answers fill the fields and the fields fill the save requests, so an
 * answer must be prepared or held before the step that asks for it.
 */
import type { Page } from '@playwright/test'
import { settings } from '../src/platform/settings'
import { expect, lin, newcomer, test } from './support/fixtures'

const LOAD = '/v2/c/myInfo/getMyInfo'
const SAVE = '/v2/c/myInfo/updateMyInfo'
const SAVE_ADDRESS = '/v2/c/homepage/saveUserAddress'

const HOSTS = [
  { route: '/userInfo', opener: '编辑个人资料' },
  { route: '/setting', opener: '个人信息' },
]
/**
 * A locator is looked up anew at each use, so this one may be made before the dialog opens and
 * still works after it is closed and reopened.
 */
const editorOf = (page: Page) => page.getByRole('dialog', { name: '编辑个人信息' })

for (const { route, opener } of HOSTS) {
  test(`${route}: a profile with picture, company, birthday and region is saved`, async ({
    app,
    page,
    service,
  }) => {
    await app.open(route, { signedInAs: newcomer, shell: 'android' })
    await page.getByRole('button', { name: opener }).click()
    const editor = editorOf(page)
    await editor.getByLabel('昵称').fill('嘉')
    const picture = Buffer.from(
      'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
      'base64',
    )
    await editor
      .getByLabel('编辑头像')
      .setInputFiles({ name: 'me.png', mimeType: 'image/png', buffer: picture })
    // Choosing the file is enough to change the address. Waiting for it keeps the save below from
    // going out before there is an avatar to send.
    await expect(editor.getByAltText('我的头像')).toHaveAttribute('src', /storage\/user/)

    await editor.getByRole('button', { name: '女', exact: true }).click()
    await editor.getByRole('button', { name: '学历' }).click()
    await page.getByRole('dialog', { name: '学历' }).getByRole('button', { name: '确认' }).click()
    // Confirming an untouched list takes the option it stands on, here 专科, which is sent below as
    // the number 2, while sex is sent as the string '2'.
    await expect(editor.getByText('专科')).toBeVisible()
    await editor.getByRole('button', { name: '出生日期' }).click()
    await page.getByRole('dialog', { name: '选择年月日' }).getByRole('button', { name: '确认' }).click()

    await editor.getByLabel('收货人').fill('许嘉')
    await editor.getByRole('button', { name: '保存' }).click()
    await expect(page.getByText('请完善信息！')).toBeVisible()
    await editor.getByLabel('手机号码').fill('13800000005')
    await editor.getByLabel('详细地址').fill('滨江路 1 号')
    await editor.getByRole('listitem').filter({ hasText: '地区' }).click()
    const region = page.getByRole('dialog', { name: '各个省-市-区域' })
    for (const name of ['浙江省', '杭州市', '西湖区']) await region.getByText(name, { exact: true }).click()
    await editor.getByRole('button', { name: '保存' }).click()
    await expect(page.getByText('保存成功')).toBeVisible()
    await expect(editor).toBeHidden()

    // Index 0 is the first request. Had the refused save already sent its half address, this would
    // read that one and fail.
    expect(service.requestsTo(SAVE_ADDRESS)[0]!.body).toMatchObject({
      cityDetail: '浙江省,杭州市,西湖区',
      areaCode: '330106',
    })
    const { body } = service.requestsTo(SAVE)[0]!
    expect(body).toMatchObject({
      username: '嘉',
      sex: '2',
      education: 2,
      avatar: expect.stringMatching(/^user/),
    })
    // The request says username, the stored profile userName. The stored avatar need only contain
    // the path that was sent, as it may be a whole address.
    const changed = { userName: '嘉', avatar: expect.stringContaining(String(body.avatar)) }
    expect(await app.stored('userInfo')).toMatchObject(changed)
    expect(app.shellCalls.filter(({ method }) => method === 'setUserInfo').at(-1)?.data).toMatchObject(
      changed,
    )
  })

  test(`${route}: a profile that didn't load can't be saved, and a cancelled change is forgotten`, async ({
    app,
    page,
    service,
  }) => {
    service.reply(LOAD, { code: 10002 })
    await app.open(route, { signedInAs: lin })
    const open = () => page.getByRole('button', { name: opener }).click()
    const editor = editorOf(page)
    // On /setting the profile is loaded with the page, so the failure shows without a click; on
    // /userInfo the click starts the load.
    if (route === '/userInfo') await open()
    await expect(page.getByText('操作失败')).toBeVisible()
    await expect(editor).toBeHidden()

    // Holding the answer keeps the dialog in its unloaded state long enough to check the disabled
    // button. The failure prepared above is used up by now.
    const release = service.hold(LOAD)
    await open()
    await expect(editor.getByRole('button', { name: '保存' })).toBeDisabled()
    release()
    await expect(editor.getByLabel('昵称')).toHaveValue('linyi')
    await editor.getByLabel('昵称').fill('somebody')
    await editor.getByRole('button', { name: '取消' }).click()
    await open()
    await expect(editor.getByLabel('昵称')).toHaveValue('linyi')

    await editor.getByLabel('签名').fill('新的签名')
    // A refusal with a message shows that message, where the bare code 10002 above gave the
    // general 操作失败. The dialog keeps the typed text for another try.
    service.reply(SAVE, { code: 0, message: '签名含有敏感词' })
    await editor.getByRole('button', { name: '保存' }).click()
    await expect(page.getByText('签名含有敏感词')).toBeVisible()
    await expect(editor.getByLabel('签名')).toHaveValue('新的签名')
  })
}

test('a company is found by its letters, and a tenant with a short profile hides the address', async ({
  app,
  page,
  service,
}) => {
  const nameless = { companyId: 'nameless', name: null }
  const hangzhou = { companyId: 'company-hangzhou', name: 'Lanyu Hangzhou' }
  // A search that read the name of the null entry, or changed the case of the null name, would
  // throw before reaching the third company.
  service.reply('/v2/c/homepage/getEnterpriseCompanyList', { data: [null, nameless, hangzhou] })
  await app.open('/userInfo', { signedInAs: lin, lang: 1 })
  await page.getByRole('button', { name: '编辑个人资料' }).click()
  const editor = page.getByRole('dialog', { name: 'Edit Profile' })
  await editor.getByRole('button', { name: 'Company' }).click()
  await page.getByRole('searchbox').fill('lanyu h')
  await page.getByRole('button', { name: 'Lanyu Hangzhou' }).click()
  await expect(editor.getByText('Lanyu Hangzhou')).toBeVisible()

  // Half an address, which the user can't see, is no reason to refuse.
  service.data.addresses[lin.userId]!.phone = ''
  const user = service.data.people.find(({ userId }) => userId === lin.userId)!
  user.enterpriseId = settings.DEMORA_ENTERPRISE_ID
  await app.open('/userInfo', { signedInAs: lin, lang: 1 })
  await page.getByRole('button', { name: '编辑个人资料' }).click()
  // Wait for the loaded name first: toBeHidden also passes while nothing has been drawn yet.
  await expect(editor.getByLabel('Username')).toHaveValue('linyi')
  await expect(editor.getByText('Shipping Address')).toBeHidden()
  await editor.getByRole('button', { name: 'Save' }).click()
  await expect(page.getByText('SUCCEEDED')).toBeVisible()
  expect(service.requestsTo(SAVE_ADDRESS)).toHaveLength(0)
})

test('by keyboard: birthday, education and region are chosen with arrows', async ({ app, page }) => {
  const { keyboard } = page
  await app.open('/setting', { signedInAs: newcomer })
  await page.getByRole('button', { name: '个人信息' }).click()
  const editor = editorOf(page)

  await editor.getByRole('button', { name: '出生日期' }).press('Enter')
  // Both buttons of the bar, then the years
  for (const key of ['Tab', 'Tab', 'Tab', 'Home', 'ArrowDown', 'Tab', 'Home', 'Tab', 'End'])
    await keyboard.press(key)
  await keyboard.press('Enter')
  // Home and ArrowDown lead to the second year, 1941, Home in the months to 01, and End in the
  // days to January's last, 31.
  await expect(editor.getByText('1941-01-31')).toBeVisible()

  await editor.getByRole('button', { name: '学历' }).press('Enter')
  for (const key of ['Tab', 'Tab', 'Tab', 'ArrowDown', 'Enter']) await keyboard.press(key)
  await expect(editor.getByText('本科')).toBeVisible()

  await editor.getByRole('button', { name: '各个省' }).press('Enter')
  const region = page.getByRole('dialog', { name: '各个省-市-区域' })
  const option = (name: string) => region.getByRole('option', { name })
  await option('北京市').focus()
  await keyboard.press('ArrowDown')
  // 天津市 comes twice because it is listed as province and again as city; last() takes the later one
  // if both are present. After Enter the focus moves on to the next level without an arrow key.
  for (const name of ['天津市', '天津市', '和平区']) {
    await expect(option(name).last()).toBeFocused()
    await keyboard.press('Enter')
  }
  await expect(region).toBeHidden()
  await expect(editor.getByLabel('地区')).toHaveValue(/^天津市,天津市,/)
  // Focus must be back on the button that opened the dialog, as the next Enter relies on it.
  await expect(editor.getByRole('button', { name: /^地区|各个省/ })).toBeFocused()

  // Opened again, each of its tabs marks what was chosen there.
  await keyboard.press('Enter')
  const tabs = region.getByRole('tab')
  // Waiting for the count matters because all() takes the tabs present at that moment and doesn't
  // wait.
  await expect(tabs).toHaveCount(3)
  for (const tab of await tabs.all()) {
    await tab.click()
    await expect(region.getByRole('option', { selected: true })).toHaveText((await tab.textContent())!)
  }
})
