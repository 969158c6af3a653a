import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { openPage } from '../../../../local/phone/open-page.testing'
import type { MuteFilter } from '../../../model/library/mute-filter'
import { MuteFilterFormPage } from './MuteFilterFormPage'

let cloud: Awaited<ReturnType<typeof startInBrowser>>

afterEach(() => cloud.stop())

const button = (name: string) => page.getByRole('button', { name, exact: true })
const open = (initialFilter: Partial<MuteFilter>, isUpdating = false) =>
  openPage(MuteFilterFormPage, 'muteFilterForm', { props: { initialFilter, isUpdating } })
const askFilters = () => corvane.service('personalmutefilters').askListFilters({ forceRefresh: true })

test('a filter that is refined keeps its old shape until the cloud has taken the new one', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  cloud = await startInBrowser('admin')
  const filter = (await askFilters()).find(({ label }) => label === 'parking')
  await open({ ...filter }, true)
  await expect.element(button('Update')).toBeDisabled()
  await button('Matching: Everything').click()
  await button('Title only').click()

  await cloud.setFaults({ path: 'mutefilters$', method: 'PUT', status: 500 })
  await button('Update').click()
  await expect.element(button('Update')).toBeEnabled()
  expect(await askFilters()).toContainEqual(expect.objectContaining({ id: filter?.id, salience: 'mention' }))

  await cloud.setFaults({ path: 'mutefilters$', method: 'PUT', delay: 200 })
  await button('Update').click()
  // What opened now would be closed in place of the form.
  expect(button('Cities').element().closest('[inert]')).not.toBeNull()
  await expect.element(page.getByText('Refine Mute Filter')).not.toBeInTheDocument()
  expect(await askFilters()).toContainEqual(expect.objectContaining({ id: filter?.id, salience: 'about' }))
})

test('a filter that is complete can be created at once', async () => {
  cloud = await startInBrowser('admin')
  await open({ streamId: 'user/mira/category/cities', streamLabel: 'Cities', term: { text: 'ferry' } })
  await button('Create').click()
  await expect.poll(async () => (await askFilters()).map(({ label }) => label)).toContain('ferry')
})

test('what the form does not show is not saved: a folder that is gone', async () => {
  cloud = await startInBrowser('admin')
  await open({ streamId: 'user/mira/category/gone', term: { text: 'ferry' } })
  await expect.element(button('Select a Folder')).toBeVisible()
  await expect.element(button('Create')).toBeDisabled()
})
