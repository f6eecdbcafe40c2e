/*
 * Follows course themes from the call to the answer: drafts, sides taken with or without a reason,
 * sharing, and a closed theme. Addresses name a theme and, except for the closed one, a planPathId
 * or code, which shapes what the page sends later. Sides are numbers in request bodies and strings
 * in queries, where 1 is blue and 2 is red.
 */
import { expect, lin, test } from './support/fixtures'

const FUTURE = '/v2/operation/communityFuture'
const VOTE = '/v2/operation/community/debateVote'
const DEBATE = '/coursetopics?themeId=theme-delegate&planPathId=path-1'

test('who is called answers from a draft, and then sees what the others say', async ({
  app,
  page,
  service,
}) => {
  // The content is changed before the page asks for it. Tags go and paragraphs are joined by a
  // space, so the two paragraphs read as one line in the exact match below.
  const theme = service.data.courseThemes.find(({ themeId }) => themeId === 'theme-role')!
  theme.content = '<p>写下一件事。</p><p>为什么是它？</p>'
  await app.open('/coursetopics?themeId=theme-role&planPathId=path-1', { signedInAs: lin })
  await expect(page.getByText('写下一件事。 为什么是它？', { exact: true })).toBeVisible()
  await expect(page.getByRole('button', { name: /林一，你被王瑾RazuVida了/ })).toBeVisible()
  await expect(page.getByText('发言后可查看其他同学发言')).toBeVisible()
  const box = page.getByRole('textbox', { name: '快来分享你的想法' })
  await expect(page.getByRole('button', { name: '提交' })).toBeDisabled()
  await box.fill('我不再自己改方案了。')
  await page.getByRole('button', { name: '保存草稿' }).click()
  await expect(page.getByText('保存草稿成功')).toBeVisible()
  expect(service.requestsTo(`${FUTURE}/themeCommentDraftSave`)[0]!.body).toEqual({
    themeId: 'theme-role',
    comment: '我不再自己改方案了。',
    onlyCurrent: 2,
  })

  // A reload empties the page's memory, so the text can only come back from the saved draft.
  await page.reload()
  await expect(box).toHaveValue('我不再自己改方案了。')
  // A refused send must keep the text in the box, as the next step sends the same words again.
  service.reply(`${FUTURE}/themeCommentSave`, { code: 10023, message: '请稍后再试' })
  await page.getByRole('button', { name: '提交' }).click()
  await expect(page.getByText('请稍后再试')).toBeVisible()
  await expect(box).toHaveValue('我不再自己改方案了。')
  await page.getByRole('button', { name: '提交' }).dblclick()
  await expect(page.getByRole('button', { name: '再次发言' })).toBeVisible()
  await expect(box).toHaveValue('')
  await expect(page.locator('article.post').first()).toContainText('我不再自己改方案了。')
  await expect(page.getByText('发言后可查看其他同学发言')).toBeHidden()
  const sent = service.requestsTo(`${FUTURE}/themeCommentSave`)
  // Three taps, two requests: the refused one and a single one from the double tap.
  expect(sent).toHaveLength(2)
  // toEqual fixes the types too: sourceType is a string here, onlyCurrent a number. draftId ties
  // the answer to its draft.
  expect(sent[1]!.body).toEqual({
    themeId: 'theme-role',
    comment: '我不再自己改方案了。',
    sourceType: '1601',
    onlyCurrent: 2,
    activityId: 'camp-managers',
    planPathId: 'path-1',
    draftId: 'draft-theme-role',
  })
})

test('a side is taken, changed and followed in the answers', async ({ app, page, service }) => {
  await app.open(DEBATE, { signedInAs: lin })
  await page.getByRole('button', { name: '支持蓝方' }).click()
  await expect(page.getByText('投票成功')).toBeVisible()
  await expect(page.getByText('14人已选择')).toBeVisible()
  expect(service.requestsTo(VOTE)[0]!.body).toEqual({
    type: 19,
    sourceType: 1601,
    planPathId: 'path-1',
    debateId: 'debate-delegate',
    sideType: 1,
  })
  // After the reload the page has to learn of the vote again; 重新选择 shows that it did.
  await page.reload()
  await page.getByRole('button', { name: '重新选择' }).click()
  await page.getByRole('button', { name: '支持红方' }).click()
  await expect(page.getByText('25人已选择')).toBeVisible()

  await page.getByRole('tab', { name: '红方' }).click()
  await expect(page.locator('article.post')).toHaveCount(2)
  expect(service.requestsTo(`${FUTURE}/themeUgcList`).at(-1)!.query).toEqual({
    page: '1',
    limit: '20',
    oneId: 'theme-delegate',
    selectType: '1',
    sideType: '2',
    sort: '1',
    onlyCurrent: '2',
    activityId: 'camp-managers',
  })
  await page.getByRole('tab', { name: '我的', exact: true }).click()
  await expect(page.getByRole('tab', { name: '红方' })).toBeHidden()

  await page.getByRole('button', { name: '已关注' }).click()
  await expect(page.getByRole('button', { name: '已关注' })).toBeHidden()
})

test('where a reason is asked for, side and answer go out together, thin ones after a question', async ({
  app,
  page,
  service,
}) => {
  await app.open('/coursetopics?themeId=theme-praise&code=lesson-feedback', { signedInAs: lin })
  // The sheet below brings a textbox of its own, so the draft box is looked for in main.
  const box = page.locator('main').getByRole('textbox').first()
  await box.fill('还没想完')
  await page.getByRole('button', { name: '保存草稿' }).click()
  await expect(page.getByText('保存草稿成功')).toBeVisible()
  await page.getByRole('button', { name: '支持红方' }).click()
  const sheet = page.getByRole('dialog', { name: '发言' })
  await expect(sheet).toContainText('私下说，更真诚')
  // Red was tapped, but the switch turns the answer to blue; that is why sideType is 1 in the
  // request below.
  await sheet.getByRole('button', { name: '切换' }).click()
  await expect(sheet).toContainText('当众说，大家都看见')

  const chooser = page.waitForEvent('filechooser')
  await sheet.getByLabel('图片').click()
  const picture = await page.screenshot()
  await (await chooser).setFiles({ name: 'team.png', mimeType: 'image/png', buffer: picture })
  await expect(sheet.getByRole('button', { name: '删除' })).toBeVisible()
  await expect(sheet.locator('input[type=file]').last()).toBeDisabled()

  // Three times the same character is thin enough for a question. Thinking again keeps the text;
  // going on sends it.
  await sheet.getByRole('textbox').fill('好好好')
  await sheet.getByRole('button', { name: '发布' }).click()
  await page.getByRole('button', { name: '再想想' }).click()
  await expect(sheet.getByRole('textbox')).toHaveValue('好好好')
  await sheet.getByRole('button', { name: '发布' }).click()
  await page.getByRole('button', { name: '继续发布' }).click()
  await expect(sheet).toBeHidden()
  await expect(page.getByText('24人已选择')).toBeVisible()
  // With the answer the service has dropped the draft.
  await expect(box).toHaveValue('还没想完')
  // Where a reason is needed, the side travels inside the answer, so no separate vote may go out.
  expect(service.requestsTo(VOTE)).toEqual([])
  // Opened by code, the theme sends sourceType 1401 as a number; the answer from the planPathId
  // address above sent '1601'.
  expect(service.requestsTo(`${FUTURE}/themeCommentSave`)[0]!.body).toMatchObject({
    comment: '好好好',
    sideType: 1,
    uploaderType: 1,
    sourceType: 1401,
    toThemeCommentId: 'ugc-theme-praise',
    onlyCurrent: 2,
  })
  expect(service.requestsTo(`${FUTURE}/themeAddWater`)[0]!.query).toMatchObject({
    type: '19',
    sourceType: '1601',
  })
})

test('a course theme is shared by its own link, and stays closed to those without the right', async ({
  app,
  context,
  page,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await app.open(`${DEBATE}&lFId=frame-1`, { signedInAs: lin })
  await page.getByRole('button', { name: '分享', exact: true }).click()
  await expect(page.getByText('链接已复制')).toBeVisible()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(
    /\/coursetopics\?themeId=theme-delegate&planPathId=path-1&lFId=frame-1$/,
  )
  await app.open(DEBATE, { signedInAs: lin, shell: 'android' })
  await page.getByRole('button', { name: '分享', exact: true }).click()
  const link = expect.stringMatching(/\/coursetopics\?themeId=theme-delegate&planPathId=path-1$/)
  // The call to the shell is recorded some time after the tap, so it is polled: until it comes,
  // find gives undefined and the match is tried again. One matcher serves both places that hold
  // the link.
  await expect
    .poll(() => app.shellCalls.find(({ method }) => method === 'share')?.data)
    .toMatchObject({ link, xapi: { object: link } })

  await app.open('/coursetopics?themeId=theme-closed')
  await expect(page.getByText('你暂未开通学习权限，请联系管理员')).toBeVisible()
  // The message is awaited first, since a page still loading has no textbox either.
  await expect(page.getByRole('textbox')).toHaveCount(0)
})
