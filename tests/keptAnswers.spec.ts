/*
 * Checks that the list of kept answers goes on loading until a very tall window is full, and that
 * a search still applies after coming back from a conversation.
 */
import { expect, lin, test } from './support/fixtures'

test('kept answers fill a tall screen, and a search outlives a look at a conversation', async ({
  app,
  page,
  service,
}) => {
  await page.clock.install()
  const { mentorMarks } = service.data
  const [reply] = mentorMarks
  // Placed after the spread, `id` is all that differs between the copies.
  mentorMarks.push(...Array.from({ length: 43 }, (_, index) => ({ ...reply!, id: `more-${index}` })))
  const cards = page.getByRole('article')
  await app.open('/myBookmarks', { signedInAs: lin, viewport: { width: 375, height: 10_000 } })
  await expect(cards).toHaveCount(45)

  await page.getByRole('searchbox').fill('听得进去')
  await page.getByRole('button', { name: '回到对话' }).first().click()
  await expect(page).toHaveURL(/aiMentor/)
  await page.goBack()
  await expect(cards).toHaveCount(1)
})
