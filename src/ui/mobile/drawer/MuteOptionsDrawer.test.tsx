/*
 * Checks what the drawer for a mute filter shows and offers, and how the question before a
 * deletion names its topic. One filter serves as the base, and the cases change single fields of
 * it.
 */
import type { ComponentProps } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import type { MuteFilter } from '../../../model/library/mute-filter'
import { DeleteTopicDrawer } from './DeleteTopicDrawer'
import { fakeDrawerHost } from './fake-drawer-host.testing'
import { MuteOptionsDrawer } from './MuteOptionsDrawer'

/**
 * Months count from 0, so 2 is March. The date is made in local time, at midnight.
 */
const filter: MuteFilter = {
  id: 'cities text parking',
  label: 'Parking',
  streamId: 'cities',
  streamLabel: 'Cities',
  term: { text: 'parking' },
  active: true,
  created: Number(new Date(2024, 2, 5)),
  createdBy: 'ada',
  numEntries: 12,
}

// Hands the host's clean-up function back to Vitest, which calls it after each test.
beforeEach(() => fakeDrawerHost())

// An explicit `undefined` still overwrites the base value when spread, which is how the last two
// cases lose their date or creator. 'jonas' has an id but no entry in `usernames`, so no name is
// shown.
test.each([
  ['by a colleague', {}, 'Created by Ada on Mar 5, 2024'],
  ['by a stranger', { createdBy: 'jonas' }, 'Created on Mar 5, 2024'],
  ['on an unknown day', { created: undefined }, 'Created by Ada'],
  ['by whom and when nobody knows', { created: undefined, createdBy: undefined }, ''],
])('a filter that was made %s', async (_case, changes, origin) => {
  await render(
    <MuteOptionsDrawer filter={{ ...filter, ...changes }} usernames={{ ada: 'Ada' }} onClose={() => {}} />,
  )
  // Text content joins the rows without spaces. With an empty origin, 'Parking' is followed
  // directly by the first row.
  const rows = 'Refine Mute FilterPauseView 12 muted articlesRemove'
  await expect.element(page.getByRole('dialog')).toHaveTextContent(`Parking${origin}${rows}`)
})

test('a paused filter can be resumed; an old search only looked at and removed', async () => {
  // One entry also checks the singular, 'article'.
  const paused = { ...filter, active: false, numEntries: 1 }
  const onResumeClick = vi.fn()
  const { rerender } = await render(
    <MuteOptionsDrawer filter={paused} onResumeClick={onResumeClick} onClose={() => {}} />,
  )
  await expect.element(page.getByText('Parking (Paused)')).toBeVisible()
  await page.getByRole('button', { name: 'Resume' }).click()
  expect(onResumeClick).toHaveBeenCalledExactlyOnceWith(paused)

  await rerender(<MuteOptionsDrawer filter={paused} isLegacy onClose={() => {}} />)
  const rows = page.getByRole('button').elements()
  expect(rows.map((row) => row.textContent)).toEqual(['View 1 muted article', 'Remove'])
})

// The first filter has the label 'Parking', yet the question says 'parking': the term's text goes
// before the topic's label. A term with neither label nor text, as in 'unnamed', falls back to
// that label.
test.each<[string, Omit<ComponentProps<typeof DeleteTopicDrawer>, `on${string}`>]>([
  ['parking', { isFilter: true, ixoTopicToDelete: filter }],
  ['Lisbon', { isFilter: true, ixoTopicToDelete: { term: { id: 'lisbon', label: 'Lisbon' } } }],
  ['trams OR buses', { isFilter: true, isLegacy: true, ixoTopicToDelete: { searchQuery: 'trams OR buses' } }],
  ['unnamed', { isFilter: true, ixoTopicToDelete: { label: 'unnamed', term: { id: '7' } } }],
  ['Public transport', { isPriority: true, ixoTopicToDelete: { label: 'Public transport' } }],
])(
  'the deletion of %s is asked for by name, and the drawer goes without waiting for it',
  async (name, topic) => {
    const onClose = vi.fn()
    // This deletion never settles. If the drawer waited for the promise, `onClose` would not be
    // called.
    await render(
      <DeleteTopicDrawer
        {...topic}
        onCloseDeleteDrawer={onClose}
        onDeleteConfirmClick={() => new Promise(() => {})}
      />,
    )
    await expect.element(page.getByText(`Are you sure you want to delete ${name}?`)).toBeVisible()
    await page.getByRole('button', { name: 'Delete' }).click()
    await expect.poll(() => onClose).toHaveBeenCalledOnce()
  },
)
