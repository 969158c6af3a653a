/*
 * Replaces several answers of the cloud with malformed ones and walks through the screens that use
 * them. The rules are set before the app starts, because the profile is among the answers. Each
 * later step looks for the one sound item of an answer, which shows that its broken neighbours
 * were skipped without losing the rest.
 */
import { expect } from '@playwright/test'
import { findButton, test } from './app'

const tram = 'lantern-street/the-last-tram-of-the-evening-now-waits-for-the-bakers+1:0='
/**
 * The status stays 200, so the app meets the fault in the content and not in an error code.
 */
const odd = (path: string, answer: unknown) => ({ path, status: 200, body: JSON.stringify(answer) })

test('odd answers of the cloud lock nobody out, and what is sound in them is there', async ({
  app,
  page,
}) => {
  // The lists mix `null`, items that lack a field and labels of the wrong type with one usable
  // item. Of the three entities, for example, `null` and the label 7 must drop out, while Black
  // tea remains.
  await app.misbehave(
    odd('^/v3/profile$', {
      id: null,
      picture: {},
      fullName: 7,
      plan: null,
      enterpriseName: 'halyard',
      enterpriseStatus: 'active',
    }),
    odd('^/v3/subscriptions/collections$', [
      { collectionSubscriptions: [null, { id: 'enterprise/halyard/category/harbour' }] },
    ]),
    odd('^/v3/slack/users$', [null, { id: 'U1' }, { name: 'ann' }]),
    odd('^/v3/slack/channels$', [{ channelId: 'C1' }, { channelName: 'ops' }]),
    odd('^/v3/search/discovery$', [null, { id: 'tech', label: {} }, { id: 'tea', label: 'Tea' }]),
    odd('^/v3/search/entities$', {
      entities: [null, { id: 'a', label: 7 }, { id: 'b', label: 'Black tea' }],
    }),
  )
  await app.start('admin')
  await expect(page.locator('.entry__title').first()).toBeVisible()

  await app.tab('Discover').tap()
  await page.getByRole('searchbox').fill('tea')
  await expect(page.getByRole('button', { name: 'Tea', exact: true })).toBeVisible()

  await app.tab('More').tap()
  await page.locator('.MobileLeftnav').getByRole('button', { name: 'Tandro AI', exact: true }).tap()
  await app.arrive('Tandro AI')
  await findButton(page, 'New Mute Filter').tap()
  await app.arrive('Pick a Folder')
  await findButton(page, 'Cities').tap()
  await page.getByPlaceholder('Company, product, or keyword').fill('tea')
  await expect(page.getByRole('button', { name: /^Black tea/ })).toBeVisible()

  await app.openArticle(tram)
  const note = page.getByRole('textbox', { name: 'Add a note' })
  await note.tap()
  await note.pressSequentially('Ask @a')
  await page.getByRole('button', { name: '@ann' }).tap()
  await note.pressSequentially('in #o')
  await expect(page.getByRole('button', { name: '#ops' })).toBeVisible()
})
