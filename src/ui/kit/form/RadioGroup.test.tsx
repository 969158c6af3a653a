/*
 * Checks RadioGroup together with Radio and the browser's own handling of radios. `Views` plays
 * the owner that keeps the selected value, since the group only reports a choice and shows what it
 * is given back.
 */
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Radio } from './Radio'
import { RadioGroup } from './RadioGroup'

/**
 * Shared by every `Views`, so a test that reads the calls has to clear it first.
 */
const onChange = vi.fn()

function Views({ label, isTeam = false }: { label: string; isTeam?: boolean }) {
  const [view, setView] = useState('magazine')
  return (
    <RadioGroup
      name="view"
      aria-label={label}
      selectedValue={view}
      onChange={(value) => {
        onChange(value)
        // Without this the group would go on showing "magazine" as selected.
        setView(value)
      }}
    >
      <Radio value="titleOnly">Text-only</Radio>
      <Radio value="magazine" selectedChild={<input type="number" />} />
      {isTeam && <Radio value="team" />}
      <Radio value="cards" />
    </RadioGroup>
  )
}

test('arrow keys choose, round the end too; the same choice again is not reported', async () => {
  onChange.mockClear()
  await render(<Views label="View" />)
  // The number field has no label of its own; its name comes from the radio it follows.
  await expect.element(page.getByRole('spinbutton', { name: 'Magazine' })).toBeInTheDocument()

  // Tab enters a radio group at the checked radio, not at the first one.
  await userEvent.tab()
  await expect.element(page.getByRole('radio', { name: 'Magazine' })).toHaveFocus()
  // The next radio is "Cards": the `false` left by `isTeam` is no element, and the group skips it.
  await userEvent.keyboard('{ArrowDown}')
  await expect.element(page.getByRole('radio', { name: 'Cards' })).toBeChecked()
  await userEvent.keyboard('{ArrowDown}')
  await expect.element(page.getByRole('radio', { name: 'Text-only' })).toBeChecked()
  // "Text-only" is already selected by now, so this click must not add a third call.
  await page.getByText('Text-only').click()
  expect(onChange.mock.calls).toEqual([['cards'], ['titleOnly']])
  await expect.element(page.getByRole('spinbutton')).not.toBeInTheDocument()
})

test('groups of one name on two pages leave each other alone', async () => {
  await render(
    <>
      <Views label="Below" />
      <Views label="Above" />
    </>,
  )
  const below = page.getByRole('radiogroup', { name: 'Below' })
  const above = page.getByRole('radiogroup', { name: 'Above' })
  // Both groups are named "view". If that name reached the inputs unchanged, the browser would
  // treat all of them as one group and this click would uncheck "Magazine" in the other.
  await above.getByText('Cards').click()
  await expect.element(above.getByRole('radio', { name: 'Cards' })).toBeChecked()
  await expect.element(below.getByRole('radio', { name: 'Magazine' })).toBeChecked()
})
