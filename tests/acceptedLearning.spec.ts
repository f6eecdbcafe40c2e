// What the service has accepted is on show, also when the reload after it fails: a second tap would undo it or do it
// twice.
import { Buffer } from 'node:buffer'
import type { Page } from '@playwright/test'
import { expect, lin, test } from './support/fixtures'

const USER_SEMINAR = '/v2/operation/userSeminar'
const IN_TOPIC = 'topicExtId=topic-feedback'
const IN_CAMP = 'activityId=camp-managers'

/**
 * Unlike a tap that settles for the first match, one that finds several buttons of this name
 * fails, so names must be unique on the screen.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
const tap = async (page: Page, ...names: (string | RegExp)[]) => {
  for (const name of names) await button(page, name).click()
}

/** Somebody does something on a screen and looks at what it says then. */
type Act = (page: Page) => Promise<unknown>

/**
 * Each record is the path whose reload is made to fail; the act must see its result all the same.
 */
const actions: [name: string, address: string, record: string, act: Act][] = [
  [
    'a sign-up that waits for its review, and its withdrawal',
    '/signUp?activityId=camp-speaking',
    '/v2/operation/community/activityDetail',
    async (page) => {
      // The pattern finds the pending sign-up by part of its label, and tapping that takes the
      // sign-up back.
      await tap(page, '报名加入', '保存并报名', /报名审核中/)
      await expect(page.getByText('取消报名成功')).toBeVisible()
      await expect(button(page, '报名加入')).toBeVisible()
    },
  ],
  [
    'leave from a discussion',
    `/groupTeamActionSubDiscussDetail?usId=sub-delegation-1&${IN_CAMP}`,
    `${USER_SEMINAR}/userSeminarGroupDetail`,
    async (page) => {
      await tap(page, '请假', '确认')
      // The button stays in place but can't be used a second time.
      await expect(button(page, '已请假')).toBeDisabled()
      await expect(page.getByText('本次研讨你已请假，无需进行反馈')).toBeVisible()
    },
  ],
  [
    'leave from a case seminar',
    `/caseGroupTeamActionDiscussDetail?seminarId=seminar-case&${IN_CAMP}`,
    '/v2/operation/seminar/oneCaseSeminarDetail',
    async (page) => {
      await tap(page, '我要请假', '确认')
      await expect(button(page, '已请假')).toBeDisabled()
    },
  ],
  [
    'the minutes of a discussion, and who was there,',
    `/teamActionSubDiscussDetail?usId=sub-newcomers-2&${IN_TOPIC}`,
    `${USER_SEMINAR}/userSeminarDetail`,
    async (page) => {
      const text = page.getByRole('textbox')
      await tap(page, '上传研讨记录')
      await text.fill('每个人都带来了一个真实例子。')
      // Saving swaps the upload button for the edit button; tapping that shows whether the saved
      // text is kept.
      await tap(page, '提交', '编辑 研讨记录')
      await expect(text).toHaveValue('每个人都带来了一个真实例子。')
      // Closes the form, so that the list of members can be reached.
      await tap(page, '取消')
      const member = page.getByRole('checkbox', { name: '周晓' })
      await member.click()
      // A ticked box is locked, so the presence can't be sent twice.
      await expect(member).toBeDisabled()
      await expect(member).toBeChecked()
    },
  ],
  [
    'feedback on a discussion',
    `/teamActionSubDiscussDetail?usId=sub-newcomers-1&${IN_TOPIC}`,
    `${USER_SEMINAR}/userSeminarDetail`,
    async (page) => {
      await tap(page, '立即反馈')
      await page.getByRole('radio', { name: '5 / 5' }).first().check()
      // With several questions on the form, last() reaches the final one, and the differing marks
      // keep the two answers apart.
      await page.getByRole('radio', { name: '4 / 5' }).last().check()
      await page.getByRole('textbox').fill('把原因写在任务前面。')
      await tap(page, '提交')
      await expect(page.getByText('把原因写在任务前面。')).toBeVisible()
      await expect(button(page, '立即反馈')).toBeHidden()
    },
  ],
  [
    'a file for a lesson',
    '/lesson?code=lesson-blocks&versionId=1&lFId=items-writing',
    '/v2/user/learning/getLessonMain',
    async (page) => {
      // A thousand zero bytes serve as the content; the check is on the name alone.
      const file = { name: '准备表.docx', mimeType: '', buffer: Buffer.alloc(1000) }
      await page.getByLabel('上传文件').setInputFiles(file)
      await expect(page.getByText('准备表.docx')).toBeVisible()
    },
  ],
  [
    'a changed action',
    '/actionPlan',
    '/v2/user/learning/abilityActionList',
    async (page) => {
      const text = page.getByRole('textbox')
      // Looked up again at the second click, so it still works if the list was drawn anew after
      // saving.
      const first = button(page, '查看行动计划详情').first()
      await first.click()
      await tap(page, '编辑计划')
      await text.fill('周五前和小许谈两次')
      await tap(page, '保存')
      await expect(text).toBeHidden()
      await first.click()
      await expect(page.getByRole('dialog')).toContainText('周五前和小许谈两次')
    },
  ],
]

for (const [name, address, record, act] of actions) {
  test(`${name} stands`, async ({ app, page, service }) => {
    // Announces the errors that the failing reload causes, as this test brings them about on
    // purpose.
    app.expectError(/502/)
    await app.open(address, { signedInAs: lin })
    // The first load must be over before replies start to fail, or the page would have nothing to
    // show.
    await page.waitForLoadState('networkidle')
    expect(service.requestsTo(record)).toHaveLength(1)
    service.reply(record, { status: 502 }, { always: true })
    await act(page)
    // The opening accounts for one request, so a count above one proves that a reload was tried.
    // Polling allows for its coming after the act.
    await expect.poll(() => service.requestsTo(record).length).toBeGreaterThan(1)
    // The failed reload mustn't be reported, since the user's own action went through.
    await expect(page.getByText('网络异常')).toBeHidden()
  })
}
