/*
 * Checks in a real browser that a pull to refresh leaves the old list in place while the request
 * hangs. The rows in the document are compared with the ids the page's navigo lists, because the
 * two could drift apart without it being seen.
 */
import { afterEach, expect, test } from 'vitest'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { openPage } from '../../../../local/phone/open-page.testing'
import { finger } from '../../../ui/motion/finger.testing'
import { PersonalCollectionPage } from './PersonalCollectionPage'

let cloud: Awaited<ReturnType<typeof startInBrowser>>

afterEach(() => cloud.stop())

test('what a list shows while it refreshes is there to read on, also when the cloud hangs', async () => {
  cloud = await startInBrowser('admin')
  corvane.service('preferences').setPreference('entrySort', 'most popular')
  await openPage(PersonalCollectionPage, 'collection/content/user/mira/category/cities')
  const listIds = () =>
    [...document.querySelectorAll('.MobileEntry')].map((row) => row.getAttribute('data-entry-id'))
  // Reads from the last page of the active tab, which is the one on top.
  const listReadable = () => {
    const { activeTabId = '', tabPages } = corvane.service('tabsManager').getState()
    return tabPages[activeTabId]?.at(-1)?.pageManager.getNavigo().listEntryIds()
  }
  await expect.poll(() => listIds().length).toBeGreaterThan(9)
  const ids = listIds()

  // The fault is set only after the list has loaded, so that it hits the refresh and not the first
  // request.
  await cloud.setFaults({ path: 'contents', hang: true })
  await finger.down(200, 300)
  await finger.move(200, 500)
  await finger.up()
  const slot = () => document.querySelector<HTMLElement>('.PullToRefresh__content')?.style.transform
  await expect.poll(slot).toBe('translateY(44px)')
  expect(listIds()).toEqual(ids)
  expect(listReadable()).toEqual(ids)
})
