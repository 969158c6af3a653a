/*
 * Runs `setActive` and `remove` against a test cloud with real filter services, and a fake toast
 * that records the messages. The lists are read again after the changes, so the test sees what was
 * kept and not just what was answered.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../local/cloud/start-services.testing'
import { remove, setActive } from './rule-actions'

afterEach(() => {
  vi.unstubAllGlobals()
})

test('filters and old searches, own and of the team, are changed where they are kept, and the user hears how it went', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const toast = { showError: vi.fn(), showMessage: vi.fn() }
  const cloud = await startServices(
    'admin',
    [
      ...(['personalmutefilters', 'enterprisemutefilters', 'personalfilters', 'enterprisefilters'] as const),
      ...(['collections', 'personalcollections', 'enterprisecollections'] as const),
    ],
    { toast },
  )
  // Asks all four services each time, so that personal and team rules are both covered.
  const askAll = async () => ({
    filters: [
      ...(await corvane.service('personalmutefilters').askListFilters()),
      ...(await corvane.service('enterprisemutefilters').askListFilters()),
    ],
    searches: [
      ...(await corvane.service('personalfilters').askListFilters()),
      ...(await corvane.service('enterprisefilters').askListFilters()),
    ],
  })
  const { filters, searches } = await askAll()
  const [first] = filters
  if (!first) throw new Error('there is no filter')

  await setActive(first, false)
  expect((await askAll()).filters.find(({ id }) => id === first.id)?.active).toBe(false)
  expect(toast.showMessage).toHaveBeenLastCalledWith(`${first.label} has been paused.`)

  await cloud.setFaults({ path: 'mutefilters', status: 500 })
  // A failed deletion doesn't throw here: `remove` reports it in the toast and resolves to false.
  await remove(first)
  expect(toast.showError).toHaveBeenCalledExactlyOnceWith(`Failed to delete ${first.label}.`)
  // The fault has to go before the loop, which deletes `first` once more along with the others.
  await cloud.setFaults()

  for (const rule of [...filters, ...searches]) await remove(rule)
  expect(await askAll()).toEqual({ filters: [], searches: [] })
  // A saved search is named by its `searchQuery`, which `getRuleName` prefers to the label.
  expect(toast.showMessage).toHaveBeenCalledWith(`${searches[0]?.searchQuery} has been deleted.`)
})
