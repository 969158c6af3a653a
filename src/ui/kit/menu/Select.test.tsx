/*
 * Drives `Select` by keys and taps inside a page that listens for keys itself. `Cities` keeps the
 * choice in state as a real caller would, `onItemSelect` records what was chosen, and `onPageKey`
 * records the keys that bubble out. Both mocks are cleared before each test.
 */
import { type ComponentProps, useState } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { Button } from '../base/Button'
import { OverlayRoot } from '../overlay/OverlayRoot'
import { Select } from './Select'

type Item = { label?: string; dividerLabel?: string }

const onItemSelect = vi.fn()
const onPageKey = vi.fn()
const toggle = page.getByRole('button', { name: 'City' })

beforeEach(() => {
  vi.clearAllMocks()
  fakeServices()
})

const cities: Item[] = [
  { label: 'Bern' },
  { dividerLabel: 'By the sea' },
  { label: 'Aarhus' },
  { label: 'Bergen' },
  { label: 'Bari' },
]

/**
 * `value` from the props is only the first choice. Later ones live in the state, and the handler
 * below cannot be replaced through props.
 */
function Cities(props: Partial<ComponentProps<typeof Select<Item>>>) {
  const [value, setValue] = useState(props.value)
  return (
    <OverlayRoot>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: a page with keys of its own */}
      <div onKeyDown={({ key }) => onPageKey(key)}>
        <span id="label">City</span>
        <Select
          items={cities}
          {...props}
          aria-labelledby="label"
          value={value}
          onItemSelect={(item) => {
            onItemSelect(item)
            // The default row and the clear button hand over no item, which sets the value back to
            // undefined.
            setValue(item?.label)
          }}
        />
        <Button>Next</Button>
      </div>
    </OverlayRoot>
  )
}

/**
 * Reads `none` both when the list is closed and when it is open with no row highlighted.
 */
const getHighlighted = () => document.querySelector('.active')?.textContent ?? 'none'

/**
 * The keys serve as the message, so a failure names the step it happened in.
 */
async function follow(steps: [keys: string, highlighted: string][]) {
  for (const [keys, highlighted] of steps) {
    await userEvent.keyboard(keys)
    await expect.poll(getHighlighted, { message: keys }).toBe(highlighted)
  }
}

// The list opens on the chosen `Aarhus`. ArrowUp passes the heading to `Bern`, then wraps round to
// `Bari`. The first b stays on `Bern`, which already matches; further ones go to `Bergen`, `Bari`
// and back to `Bern`, leaving out `Aarhus`.
test('the keyboard opens it, leads past headings, finds by letters and chooses', async () => {
  await render(<Cities value="Aarhus" />)
  await userEvent.tab()
  await follow([
    ['{ArrowDown}', 'Aarhus'],
    ['{ArrowUp}', 'Bern'],
    ['{ArrowUp}', 'Bari'],
    ['{ArrowDown}', 'Bern'],
    ['{End}{PageUp}', 'Bern'],
    ['{PageDown}', 'Bari'],
    ['{ArrowUp}{ArrowUp}{ArrowUp}', 'Bern'],
    ['b', 'Bern'],
    ['b', 'Bergen'],
    ['b', 'Bari'],
    ['b', 'Bern'],
  ])
  await userEvent.keyboard('{Enter}')
  expect(onItemSelect.mock.calls).toEqual([[{ label: 'Bern' }]])
  await expect.element(page.getByRole('listbox')).not.toBeInTheDocument()
  await expect.element(page.getByRole('button', { name: 'City Bern' })).toHaveFocus()
  // The list is closed and its button has focus, so typing opens it too. The second letter narrows
  // the search: `Bern` fits b but not ba.
  await follow([['ba', 'Bari']])
  await userEvent.keyboard('{Escape}')
  await expect.element(page.getByRole('listbox')).not.toBeInTheDocument()
  // Still the one call from Enter: Escape closes without choosing.
  expect(onItemSelect).toHaveBeenCalledOnce()
})

test('Tab goes on from it, and keys that it has no use for reach the page', async () => {
  await render(<Cities />)
  await userEvent.tab()
  // The list is closed, so Escape has nothing to close and must reach the page.
  await userEvent.keyboard('{Escape}')
  expect(onPageKey.mock.calls).toEqual([['Escape']])
  await userEvent.keyboard('{Enter}')
  // With no choice to start from, focus is on the list while no row is highlighted.
  await expect.element(page.getByRole('listbox')).toHaveFocus()
  // Nothing is highlighted.
  await userEvent.keyboard('{Enter}')
  expect(onItemSelect).not.toHaveBeenCalled()
  await userEvent.tab()
  await expect.element(page.getByRole('listbox')).not.toBeInTheDocument()
  await expect.element(page.getByRole('button', { name: 'Next' })).toHaveFocus()
})

test('a tap chooses; the default row and the clear button take the choice back', async () => {
  await render(<Cities clearable defaultLabel="Any city" placeholder="Choose a city" />)
  await expect.element(toggle).toHaveTextContent('Choose a city')
  await toggle.click()
  // A tap on a heading neither chooses nor closes, so the option is still there for the next tap.
  await page.getByText('By the sea').click()
  await page.getByRole('option', { name: 'Bergen' }).click()
  await expect.element(toggle).toHaveTextContent('Bergen')
  await expect.element(toggle).toHaveFocus()
  await page.getByRole('button', { name: 'Clear' }).click()
  // The placeholder does not come back: `Select` drops it for good once there has been a value,
  // and shows the default label from then on.
  await expect.element(toggle).toHaveTextContent('Any city')
  await expect.element(toggle).toHaveFocus()
  await expect.element(page.getByRole('listbox')).not.toBeInTheDocument()
  await toggle.click()
  await expect.element(page.getByRole('option', { name: 'Any city' })).toBeVisible()
  await page.getByRole('option', { name: 'Any city' }).click()
  // `Bergen` by tap, then undefined twice: once from the clear button, which stands for the first
  // entry, and once from the default row itself.
  expect(onItemSelect.mock.calls).toEqual([[{ label: 'Bergen' }], [undefined], [undefined]])
})
