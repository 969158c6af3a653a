/*
 * Drives a grouped combobox by keyboard and pointer in one long run, each step building on the
 * choices and the search text left by the one before. The chosen boards are held by a small owner
 * component and printed, so the test reads the result from the page.
 */
import { useState } from 'react'
import { beforeEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { Button } from '../base/Button'
import { OverlayRoot } from '../overlay/OverlayRoot'
import { Combobox } from './Combobox'
import { ComboboxItem } from './ComboboxItem'

const boards = ['Trams', 'Cafés', 'Ferries', 'Parks'].map((label) => ({ label }))

beforeEach(() => {
  fakeServices()
})

/**
 * Controlled use: the combobox reports the whole new choice, and it comes back as `value`. The
 * groups cover an empty one, one with a disabled option and one with a single option.
 */
function Boards() {
  const [chosen, setChosen] = useState<typeof boards>([])
  return (
    <OverlayRoot>
      <Combobox
        emptyMessage="No boards found."
        grouped
        items={[
          { label: 'Suggested', items: [] },
          { label: 'Boards', items: boards },
          { label: 'Team', items: [{ label: 'Harbours' }] },
        ]}
        onChange={setChosen}
        placeholder="Find board"
        trigger={<Button>Save</Button>}
        value={chosen}
      >
        {(board) => <ComboboxItem disabled={board.label === 'Parks'} label={board.label} value={board} />}
      </Combobox>
      <output>{chosen.map(({ label }) => label).join()}</output>
    </OverlayRoot>
  )
}

test('the best match is chosen by Enter, and the panel stays open for the next one', async () => {
  await render(<Boards />)
  const field = page.getByRole('combobox')
  // The focus stays in the field while the arrow keys move, so the highlighted option is found
  // through the id that the field names.
  const getHighlighted = () =>
    document.getElementById(field.element().getAttribute('aria-activedescendant') ?? '')?.textContent
  await page.getByRole('button', { name: 'Save' }).click()
  await expect.element(field).toHaveFocus()
  await expect.element(page.getByRole('group', { name: 'Suggested' })).toBeInTheDocument()
  // Ends on the option right before the disabled one.
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{ArrowDown}{ArrowUp}')
  await expect.poll(getHighlighted).toContain('Ferries')
  // Typed without the accent, and still expected to find "Cafés".
  await userEvent.keyboard('cafe')
  // "Harbours" doesn't match the search, and its group goes with it.
  await expect.element(page.getByRole('group', { name: 'Team' })).not.toBeInTheDocument()
  await expect.poll(getHighlighted).toContain('Cafés')
  await userEvent.keyboard('{Enter}')
  // An `output` element has the role `status` by default.
  await expect.element(page.getByRole('status')).toHaveTextContent('Cafés')
  // Without clearing the search, "Trams" would not be among the options to click.
  await field.fill('')
  await page.getByRole('option', { name: 'Trams' }).click()
  // Already chosen by Enter, so this click takes it out again.
  await page.getByRole('option', { name: 'Cafés' }).click()
  // Anchored at both ends, so that a second label left in the list would fail.
  await expect.element(page.getByRole('status')).toHaveTextContent(/^Trams$/)

  // The field isn't clicked first: typing has to reach it straight after a choice made with the
  // pointer.
  await userEvent.keyboard('museums')
  await expect.element(page.getByText('No boards found.')).toBeVisible()
  await expect.element(page.getByText('Suggested')).not.toBeVisible()
})
