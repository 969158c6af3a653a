/*
 * Mounts the menu row with mocked services and works it by keyboard alone. The recorded calls show
 * what was sent, what was reported and how often the menu was told to close.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { Listbox } from '../../../ui/kit/menu/Listbox'
import { standInFor } from '../stand-in-for.testing'
import { AddToDatasetMenuItem } from './AddToDatasetMenuItem'

test('a row of a menu says what an article is an example of, and keys reach each of its answers', async () => {
  const askAddEntryToResourceDataset = vi.fn(async () => undefined)
  const toast = { showError: vi.fn(), showMessage: vi.fn() }
  fakeServices({ toast })
  standInFor('mltopicdatasets', {
    askAddEntryToResourceDataset,
    // Only the second dataset names the entity sea, so its NEGATIVE is shown and the POSITIVE
    // about another entity is not.
    askEntryDatasetIds: async () => [
      { datasetId: '1', label: 'POSITIVE', resourceIds: ['other'] },
      { datasetId: '2', label: 'NEGATIVE', resourceIds: ['sea'] },
    ],
  })
  const close = vi.fn()
  await render(
    <Listbox aria-label="Sea">
      <AddToDatasetMenuItem entityId="sea" entityLabel="Sea" entryId="entry" onClick={close} />
    </Listbox>,
  )
  const negative = page.getByRole('button', { name: 'Mark as negative' })
  await expect.element(negative).toHaveAttribute('aria-pressed', 'true')

  page.getByRole('menu').element().focus()
  await userEvent.keyboard('{Enter}')
  await expect.poll(() => toast.showMessage).toHaveBeenCalledWith('Entry added to dataset: POSITIVE')
  // Rejects just the next call, so the failure belongs to the second choice.
  askAddEntryToResourceDataset.mockRejectedValueOnce(new Error('No connection'))
  // The row leaves out the review button, so the second Tab lands on the negative one.
  await userEvent.keyboard('{Tab}{Tab}{Enter}')
  await expect.poll(() => toast.showError).toHaveBeenCalledOnce()
  const example = { entryId: 'entry', resourceId: 'sea', resourceLabel: 'Sea' }
  expect(askAddEntryToResourceDataset.mock.calls).toEqual([
    [{ ...example, label: 'POSITIVE' }],
    [{ ...example, label: 'NEGATIVE' }],
  ])
  // The row closes the menu before it sends, so the failed attempt counts as well.
  expect(close).toHaveBeenCalledTimes(2)
})
