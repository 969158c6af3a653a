/*
 * Opens the form in a browser with a test cloud behind it, once with all fields given and once
 * with a folder that has no label. Each test starts its own cloud, which is stopped afterwards.
 */
import { afterEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { openPage } from '../../../../local/phone/open-page.testing'
import type { MuteFilter } from '../../../model/library/mute-filter'
import { MuteFilterFormPage } from './MuteFilterFormPage'

let cloud: Awaited<ReturnType<typeof startInBrowser>>

afterEach(() => cloud.stop())

/**
 * An exact name keeps a button from being found by a part of its label.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })
const open = (initialFilter: Partial<MuteFilter>) =>
  openPage(MuteFilterFormPage, 'muteFilterForm', { props: { initialFilter } })

test('a filter that is complete can be created at once', async () => {
  cloud = await startInBrowser('admin')
  // Folder, label and word are all given, and a new filter counts as changed, so "Create" is
  // enabled without any input.
  await open({ streamId: 'user/mira/category/cities', streamLabel: 'Cities', term: { text: 'ferry' } })
  await button('Create').click()
  const askLabels = async () => {
    // Forces a fresh list, since the press on "Create" doesn't wait for the filter to be saved.
    const filters = await corvane.service('personalmutefilters').askListFilters({ forceRefresh: true })
    return filters.map(({ label }) => label)
  }
  await expect.poll(askLabels).toContain('ferry')
})

test('a filter whose folder is gone keeps its word, and asks for another folder', async () => {
  cloud = await startInBrowser('admin')
  // No `streamLabel` is passed, so the form has to look for the folder's name and finds none.
  await open({ streamId: 'user/mira/category/gone', term: { text: 'ferry' } })
  await expect.element(button('Select a Folder')).toBeVisible()
  await expect.element(button('Delete ferry')).toBeVisible()
  // The word alone is not enough: `canSave` also needs the label of a folder.
  await expect.element(button('Create')).toBeDisabled()
})
