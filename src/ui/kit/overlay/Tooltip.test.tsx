/*
 * Runs the tooltip and the help in a real browser, with touch, keyboard and mouse. Before each
 * test the same four anchors are drawn: a button, a chip with a button inside, a link and a help
 * icon. Their differences decide whether a tap opens the tooltip or is left to the anchor itself.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { finger } from '../../motion/finger.testing'
import { Button } from '../base/Button'
import { Chip } from '../display/Chip'
import { HoverHelp } from './HoverHelp'
import { OverlayRoot } from './OverlayRoot'
import { Tooltip } from './Tooltip'

/**
 * Save and Remove share this mock, so a count of 1 proves one press in all, not which button had
 * it.
 */
const onClick = vi.fn()
const tooltip = page.getByRole('tooltip')

beforeEach(async () => {
  onClick.mockClear()
  fakeServices()
  // A pointer left over an anchor by the test before could open a tooltip unasked.
  await userEvent.unhover(document.body)
  await render(
    <OverlayRoot>
      <div style={{ display: 'grid', gap: 100, padding: 100 }}>
        <Tooltip content="Saves the article">
          <Button onClick={onClick}>Save</Button>
        </Tooltip>
        <Tooltip content="Every tram there is">
          <Chip>
            Trams <Button onClick={onClick}>Remove</Button>
          </Chip>
        </Tooltip>
        <Tooltip content="All about it">
          <a href="#about">About</a>
        </Tooltip>
        <HoverHelp>
          Muted for a week. <a href="#muting">More</a>
        </HoverHelp>
      </div>
    </OverlayRoot>,
  )
})

/**
 * Touches the middle of the element: one at x 100 that is 60 wide is touched at 130.
 */
async function tap(name: string, role: 'button' | 'link' = 'button') {
  const { x, y, width, height } = page.getByRole(role, { name }).element().getBoundingClientRect()
  await finger.down(x + width / 2, y + height / 2)
  await finger.up()
}

// The second tap has two effects: it closes the help, and its click still reaches Save.
test('a tap opens help, and the next one elsewhere closes it; a tap on what acts only acts', async () => {
  await tap('Help')
  await expect.element(tooltip).toHaveTextContent('Muted for a week. More')
  await tap('Save')
  await expect.element(tooltip).not.toBeInTheDocument()
  await expect.poll(() => onClick.mock.calls.length).toBe(1)
})

test('a button within an anchor does what it is for; an anchor that leads elsewhere only does that', async () => {
  await tap('Remove')
  await expect.poll(() => onClick.mock.calls.length).toBe(1)
  await tap('About', 'link')
  expect(location.hash).toBe('#about')
  await expect.element(page.getByText('All about it')).not.toBeInTheDocument()
})

// Save is the first stop in the page, so a single Tab lands on it.
test('the keyboard opens it, Escape closes it', async () => {
  await userEvent.keyboard('{Tab}')
  await expect
    .element(page.getByRole('button', { name: 'Save' }))
    .toHaveAccessibleDescription('Saves the article')
  await userEvent.keyboard('{Escape}')
  await expect.element(tooltip).not.toBeInTheDocument()
})

test('the pointer may move into help', async () => {
  await userEvent.hover(page.getByRole('button', { name: 'Help' }))
  await userEvent.hover(page.getByRole('link', { name: 'More' }))
  // The help is visible already, so without this wait the check would pass before a wrongful
  // closing could happen.
  await new Promise((resolve) => setTimeout(resolve, 100))
  await expect.element(tooltip).toBeVisible()
  await userEvent.hover(page.getByRole('button', { name: 'Save' }))
  // The check is retried until it holds, which covers the delay before Save's tooltip opens.
  await expect.element(tooltip).toHaveTextContent('Saves the article')
})
