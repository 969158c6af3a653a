/*
 * Watches an open priority page while the priority changes through its service, not through the
 * page. When the page is on top, it has to follow the priority to a new id, or say that it is
 * gone. When another page covers it, it has to stay where it is and still show its articles on the
 * way back.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { askArrived, openPage } from '../../../../local/phone/open-page.testing'
import { PriorityPage } from './PriorityPage'

let cloud: Awaited<ReturnType<typeof startInBrowser>>

afterEach(() => cloud.stop())

const astronomy = 'user/mira/priority/astronomy'

test('a priority’s page follows it to another folder, and says when it has gone', async () => {
  cloud = await startInBrowser('admin')
  await openPage(PriorityPage, `priority/content/${astronomy}`)
  const article = page.getByText('A quiet star has started to blink')
  await expect.element(article).toBeVisible()

  const priorities = corvane.service('personalpriorities')
  const findPriority = async () =>
    (await priorities.askListPriorities()).find(({ label }) => label === 'Astronomy')
  // The last page in the tabs' lists. Its stream id tells whether the page's address was replaced.
  const getShownId = () => {
    const { tabPages } = corvane.service('tabsManager').getState()
    return Object.values(tabPages).flat().at(-1)?.pageData.pageInfo.streamId
  }
  const before = await findPriority()
  if (!before) throw new Error('The priority is missing')
  await priorities.askUpdate({ ...before, streamIds: ['user/mira/category/science'] })
  // Found by label, because the move gives the priority another id.
  const { id = '' } = (await findPriority()) ?? {}
  expect(id).not.toBe(astronomy)
  // Polled, since the page doesn't make the update wait until its location is replaced.
  await expect.poll(getShownId).toBe(id)
  await expect.element(article).toBeVisible()

  await priorities.askDelete(id)
  await expect.element(page.getByText('Feed not found')).toBeVisible()
})

test('who pauses a priority while one of its articles is open stays there', async () => {
  cloud = await startInBrowser('admin')
  await openPage(PriorityPage, `priority/content/${astronomy}`)
  const tabsManager = corvane.service('tabsManager')
  // Covers the priority page, so that it is no longer the current one when the change arrives.
  await tabsManager.askOpenNewPage('blank')
  await askArrived()

  const priorities = corvane.service('personalpriorities')
  const priority = (await priorities.askListPriorities()).find(({ id }) => id === astronomy)
  if (!priority) throw new Error('The priority is missing')
  // Set up after the blank page has opened, so that only calls from the save onwards count.
  const askOpenPage = vi.spyOn(tabsManager, 'askOpenPage')
  await priorities.askSave({ ...priority, active: false })
  expect(askOpenPage).not.toHaveBeenCalled()
  await tabsManager.askBack()
  await expect.element(page.getByText('A quiet star has started to blink')).toBeVisible()
})
