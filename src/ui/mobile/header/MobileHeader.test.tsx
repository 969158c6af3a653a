/*
 * Checks in a real browser where taps on the header end up, what the back button says on a tablet,
 * and that the title is centred. The theme's styles are loaded because positions are measured and
 * hit.
 */
import { createPortal } from 'react-dom'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { MobileHeader } from './MobileHeader'
import { MoreOptionsButton } from './MoreOptionsButton'
import { NavigationButton } from './NavigationButton'

test('a tap on the header leads back to the top, a tap on its buttons and what they open does not', async () => {
  const happened: string[] = []
  // The checkbox sits in the body, outside the header's DOM, but React still bubbles its clicks
  // through the header's action area.
  await render(
    <MobileHeader
      title="Today"
      onScrollBackToTop={() => happened.push('top')}
      actionsRight={
        <>
          <MoreOptionsButton onClick={() => happened.push('options')} />
          {createPortal(<input type="checkbox" aria-label="In a drawer" />, document.body)}
        </>
      }
    />,
  )
  await page.getByRole('heading', { name: 'Today' }).click()
  // A spot on the bar itself, beside the title and the buttons.
  await page.getByRole('banner').click({ position: { x: 80, y: 20 } })
  await page.getByRole('button', { name: 'More options' }).click()
  await page.getByRole('checkbox').click()
  // It would stay unticked if the header prevented the default of a click that came through the
  // portal.
  await expect.element(page.getByRole('checkbox')).toBeChecked()
  expect(happened).toEqual(['top', 'top', 'options'])
})

test.each([
  ['today', 'Today'],
  ['teamCollection', 'Folder'],
  ['personalTag', 'Board'],
  ['muteFilterForm', 'Back'],
])('on a tablet the way back to a page of the type "%s" reads "%s"', async (type, name) => {
  const pageManager = { getParentPageManager: () => ({ getPageType: () => type }) }
  await render(<NavigationButton displayMode="tablet" onClick={() => {}} pageManager={pageManager} />)
  await expect.element(page.getByRole('button')).toHaveTextContent(name)
})

test('a long title stands in the middle, whatever is beside it', async () => {
  await render(
    <MobileHeader
      title="Everything about harbours, trams and bread"
      actionsRight={
        <>
          <MoreOptionsButton onClick={() => {}} />
          <MoreOptionsButton onClick={() => {}} />
        </>
      }
    />,
  )
  // The horizontal centre: edges at 100 and 300 give 200.
  const middle = (role: string) => {
    const { left, right } = page.getByRole(role).element().getBoundingClientRect()
    return (left + right) / 2
  }
  // Polled because the side widths are set by a `ResizeObserver`, after rendering. With 0 digits
  // the centres may differ by less than half a pixel.
  await expect.poll(() => middle('heading')).toBeCloseTo(middle('banner'), 0)
})
