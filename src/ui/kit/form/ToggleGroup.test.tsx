/*
 * Checks that the group hands its name, role and selection on to the buttons, once as radios and
 * once as switches. `onChange` is a mock and the selection is fixed, so a press is reported but
 * changes nothing on the screen.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { ToggleButton } from './ToggleButton'
import { ToggleGroup } from './ToggleGroup'

/**
 * The `false` stands for a button left out by a condition: the group has to skip it.
 */
const buttons = [
  <ToggleButton key="day" value="day">
    Day
  </ToggleButton>,
  false,
  <ToggleButton key="week" value="week">
    Week
  </ToggleButton>,
  <ToggleButton key="month" value="month" loading>
    Month
  </ToggleButton>,
]

test('one of them: arrow keys choose and pass over what is loading', async () => {
  const onChange = vi.fn()
  await render(
    <ToggleGroup aria-label="Period" selectedValue="day" onChange={onChange}>
      {buttons}
    </ToggleGroup>,
  )
  await expect.element(page.getByRole('radio', { name: 'Day' })).toBeChecked()
  await userEvent.tab()
  // Going left from the first wraps round to Month, which is disabled while loading, so Week is
  // next.
  await userEvent.keyboard('{ArrowLeft}')
  expect(onChange.mock.calls).toEqual([['week', true]])
})

test('several: each press tells the value and what becomes of it', async () => {
  const onChange = vi.fn()
  await render(
    <ToggleGroup aria-label="Periods" multiSelect selectedValue={new Set(['day'])} onChange={onChange}>
      {buttons}
    </ToggleGroup>,
  )
  await page.getByText('Day').click()
  await page.getByText('Week').click()
  // Without force, the click would wait for the disabled input to become enabled.
  await page.getByText('Month').click({ force: true })
  expect(onChange.mock.calls).toEqual([
    ['day', false],
    ['week', true],
  ])
  await expect.element(page.getByRole('switch', { name: 'Day' })).toBeChecked()
})
