/*
 * Follows a source by clicking through the real menu in a browser, once with an existing folder
 * and once with a new one. Each test calls `open` first: it starts the cloud, creates the folders,
 * renders the card and opens the menu. The variable `cloud` that it sets is shared with
 * `listHolders` and the cleanup.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { startInBrowser } from '../../../../../local/cloud/start-in-browser.testing'
import type { Collection } from '../../../../model/library/collection'
import { OverlayRoot } from '../../../../ui/kit/overlay/OverlayRoot'
import { WideDiscoverFeed } from './WideDiscoverFeed'

const feed = { id: 'feed/https://ledgerline.example/rss', title: 'Ledgerline' }

let cloud: Awaited<ReturnType<typeof startInBrowser>>

afterEach(() => {
  cloud.stop()
  // The folder remembered by one test would otherwise be suggested in the next.
  localStorage.removeItem('collectionPickerContextId')
})

const button = (name: string) => page.getByRole('button', { name, exact: true })
const row = (name: string) => page.getByRole('option', { name }).first()
/**
 * Returns headings and folders in the order shown. A heading has no label element, so its whole
 * text is taken; for a folder, the label alone leaves out the text of the indicator.
 */
const listRows = () =>
  [...document.querySelectorAll('[role="listbox"] > li')].map(
    (element) => element.querySelector('.AddRemoveMenuItem__label')?.textContent ?? element.textContent,
  )

async function open(labels: string[]) {
  cloud = await startInBrowser('newcomer')
  for (const label of labels) await corvane.service('personalcollections').askSave({ label })
  await render(
    <OverlayRoot>
      <WideDiscoverFeed feed={feed} />
    </OverlayRoot>,
  )
  await button('Follow').click()
}

/**
 * Asks the cloud instead of reading the page, so it proves that the change was stored.
 */
async function listHolders() {
  const folders: Collection[] = await cloud.ask('/v3/collections')
  return folders.filter(({ feeds }) => feeds.some(({ id }) => id === feed.id)).map(({ label }) => label)
}

test('a source goes into the folder that was found, which is suggested from then on', async () => {
  await open(['Tech', 'Chéss', 'Search'])
  const field = page.getByRole('combobox')
  await field.fill('CHE')
  // "CHE" finds "Chéss", so neither case nor accents matter.
  await expect.poll(listRows).toEqual(['Chéss'])
  await field.fill('ch')
  await expect.poll(listRows).toEqual(['Chéss', 'Tech', 'Search'])
  await row('Tech').click()
  await expect.element(button('Following')).toBeVisible()
  expect(await listHolders()).toEqual(['Tech'])

  await button('Following').click()
  await field.fill('sea')
  // "sea" matches only "Search". "Tech" is still listed because the suggestion isn't filtered, and
  // its section gives the personal folders a heading.
  await expect.poll(listRows).toEqual(['Suggested', 'Tech', 'Folders', 'Search'])
  // The folder already holds the source, so this click removes it.
  await row('Tech').click()
  await expect.element(button('Follow')).toBeVisible()
  expect(await listHolders()).toEqual([])
})

test('a source goes into a new folder, unless there is one of that name', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  await open(['Tech'])
  await page.getByText('New Folder').click()
  const name = page.getByLabelText('Folder name')
  await name.fill('Tech')
  await button('Create').click()
  await expect.element(page.getByText('A collection with that name already exists.')).toBeVisible()
  // A name with angle brackets is refused by the form itself, before anything is sent.
  await name.fill('<Tech>')
  await expect.element(button('Create')).toBeDisabled()
  // Typing another name also clears the error of the refused one, so the button works again.
  await name.fill('Money')
  await button('Create').click()
  await expect.element(button('Following')).toBeVisible()
  expect(await listHolders()).toEqual(['Money'])
})
