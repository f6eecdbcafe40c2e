import { Buffer } from 'node:buffer'
import type { Page } from '@playwright/test'
import { expect, lin, test } from './support/fixtures'

const IN_TOPIC = 'topicExtId=topic-feedback'
const IN_CAMP = 'activityId=camp-managers&planExtId=plan-managers'
const DETAIL = '/v2/operation/userSeminar/userSeminarDetail'

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
const tap = (page: Page, name: string | RegExp) => button(page, name).click()

/** What the service accepts, and what shows it when the reload fails that follows. */
const actions: {
  what: string
  route: string
  reload: string
  act: (page: Page) => Promise<void>
  isShown: (page: Page) => Promise<void>
}[] = [
  {
    what: 'a sign-up that is looked at, and its withdrawal',
    route: '/signUp?activityId=camp-speaking',
    reload: '/v2/operation/community/activityDetail',
    async act(page) {
      await tap(page, '报名加入')
      await tap(page, '保存并报名')
    },
    async isShown(page) {
      await tap(page, /报名审核中/)
      await expect(page.getByText('取消报名成功')).toBeVisible()
      await expect(button(page, '报名加入')).toBeVisible()
    },
  },
  {
    what: 'leave from a discussion',
    route: `/groupTeamActionSubDiscussDetail?usId=sub-delegation-1&${IN_CAMP}`,
    reload: '/v2/operation/userSeminar/userSeminarGroupDetail',
    async act(page) {
      await tap(page, '请假')
      await tap(page, '确认')
    },
    async isShown(page) {
      await expect(button(page, '已请假')).toBeDisabled()
      await expect(page.getByText('本次研讨你已请假，无需进行反馈')).toBeVisible()
    },
  },
  {
    what: 'leave from a case seminar',
    route: `/caseGroupTeamActionDiscussDetail?seminarId=seminar-case&${IN_CAMP}`,
    reload: '/v2/operation/seminar/oneCaseSeminarDetail',
    async act(page) {
      await tap(page, '我要请假')
      await tap(page, '确认')
    },
    async isShown(page) {
      await expect(button(page, '已请假')).toBeDisabled()
    },
  },
  {
    what: 'the minutes of a discussion, and who was there',
    route: `/teamActionSubDiscussDetail?usId=sub-newcomers-2&${IN_TOPIC}`,
    reload: DETAIL,
    async act(page) {
      await tap(page, '上传研讨记录')
      await page.getByRole('textbox').fill('每个人都带来了一个真实例子。')
      await tap(page, '提交')
    },
    async isShown(page) {
      await tap(page, '编辑 研讨记录')
      await expect(page.getByRole('textbox')).toHaveValue('每个人都带来了一个真实例子。')
      await tap(page, '取消')
      const member = page.getByRole('checkbox', { name: '周晓' })
      await member.click()
      await expect(member).toBeDisabled()
      await expect(member).toBeChecked()
    },
  },
  {
    what: 'feedback on a discussion',
    route: `/teamActionSubDiscussDetail?usId=sub-newcomers-1&${IN_TOPIC}`,
    reload: DETAIL,
    async act(page) {
      await tap(page, '立即反馈')
      await page.getByRole('radio', { name: '5 / 5' }).first().check()
      await page.getByRole('radio', { name: '4 / 5' }).last().check()
      await page.getByRole('textbox').fill('把原因写在任务前面。')
      await tap(page, '提交')
    },
    async isShown(page) {
      await expect(page.getByText('把原因写在任务前面。')).toBeVisible()
      await expect(button(page, '立即反馈')).toBeHidden()
    },
  },
  {
    what: 'a file for a lesson',
    route: '/lesson?code=lesson-blocks&versionId=1&lFId=items-writing',
    reload: '/v2/user/learning/getLessonMain',
    async act(page) {
      await page
        .getByLabel('上传文件')
        .setInputFiles({ name: '准备表.docx', mimeType: '', buffer: Buffer.alloc(1000) })
    },
    async isShown(page) {
      await expect(page.getByText('准备表.docx')).toBeVisible()
    },
  },
]

for (const { what, route, reload, act, isShown } of actions) {
  test(`${what} stands when the reload after it fails`, async ({ app, page, service }) => {
    app.expectError(/502/)
    await app.open(route, { signedInAs: lin })
    await expect.poll(() => service.requestsTo(reload)).toHaveLength(1)
    await page.waitForLoadState('networkidle')
    service.reply(reload, { status: 502 }, { always: true })
    await act(page)
    await expect.poll(() => service.requestsTo(reload).length).toBeGreaterThan(1)
    await isShown(page)
    await expect(page.getByText(/网络异常/)).toBeHidden()
  })
}
