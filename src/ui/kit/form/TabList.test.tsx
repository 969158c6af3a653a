/*
 * Checks in a real browser how focus and choice part ways in a list of tabs: moving with the keys
 * chooses nothing, and only Enter, Space or a click calls `onChange`. The `active` prop stays the
 * same throughout each test, so the focus moves without any help from a new selection.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { TabList } from './TabList'

fakeServices()

const items = [
  { id: 'team', label: 'Team' },
  { id: 'me', label: 'Me' },
  { id: 'explore', label: 'Explore', tooltipContent: 'Sources that others read' },
]
const tab = (name: string) => page.getByRole('tab', { name })

test('one stop for the tab key, arrow keys from there, Enter and Space choose', async () => {
  const onChange = vi.fn()
  await render(<TabList items={items} active="me" onChange={onChange} />)
  await expect.element(tab('Me')).toHaveAttribute('aria-selected', 'true')

  await userEvent.tab()
  await expect.element(tab('Me')).toHaveFocus()
  // From place 1 to 2, then past the end and round to 0.
  await userEvent.keyboard('{ArrowRight}{ArrowRight}')
  await expect.element(tab('Team')).toHaveFocus()
  await userEvent.keyboard('{ArrowLeft}')
  await expect.element(tab('Explore')).toHaveFocus()
  expect(onChange).not.toHaveBeenCalled()

  // Enter chooses Explore, Home goes to Team, the blank chooses that, and End only moves the
  // focus.
  await userEvent.keyboard('{Enter}{Home} {End}')
  await expect.element(tab('Explore')).toHaveFocus()
  await tab('Me').click()
  expect(onChange.mock.calls).toEqual([['explore'], ['team'], ['me']])
})

test('without an active tab the first one can be reached', async () => {
  await render(<TabList items={items} active="gone" onChange={() => {}} />)
  await userEvent.tab()
  await expect.element(tab('Team')).toHaveFocus()
})
