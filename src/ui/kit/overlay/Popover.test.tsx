/*
 * Checks in a real browser how popovers deal with focus, keys, taps and a hovering pointer. `Menu`
 * keeps its own open state and passes other props on to `Popover`, so a test sets only what it is
 * about; `Board` adds a menu that leads to a dialog. Two mocks listen from outside: `pageBelow`
 * hears the Escapes that no overlay has taken, and `onPageClick` the taps that get through to the
 * page.
 */
import { type ComponentProps, useState } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { Shortcuts } from '../../../core/device/shortcuts'
import { finger } from '../../motion/finger.testing'
import { Button } from '../base/Button'
import { AnimateModal } from './AnimateModal'
import { BottomSheet } from './BottomSheet'
import { ConfirmDialog } from './ConfirmDialog'
import { OverlayRoot } from './OverlayRoot'
import { Popover } from './Popover'

const shortcuts = new Shortcuts('shortcuts')
const pageBelow = { onShortcutKey: vi.fn() }
const onPageClick = vi.fn()

beforeEach(() => {
  fakeServices({ shortcuts })
  shortcuts.load()
  shortcuts.registerObserver(pageBelow)
})

// Shortcuts and mocks belong to the module, so observers and counted calls must not outlast a
// test.
afterEach(() => {
  shortcuts.unload()
  shortcuts.unregisterObserver(pageBelow)
  vi.clearAllMocks()
})

/**
 * Partial, because `Menu` itself supplies the required button, open state and content.
 */
type Props = Partial<ComponentProps<typeof Popover>> & { name: string }

/**
 * The first item is disabled, so the focus has to skip it to reach the choice. Children land
 * inside the panel, which is how one menu gets nested in another. The button and the open state
 * follow the spread, so a test cannot replace them.
 */
function Menu({ name, children, ...props }: Props) {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <Popover {...props} button={<Button>{name}</Button>} isOpen={isOpen} onOpenChange={setIsOpen}>
      <div role="menu" aria-label={`${name} menu`}>
        <button type="button" role="menuitem" disabled>
          {`${name} disabled`}
        </button>
        <button type="button" role="menuitem">{`${name} choice`}</button>
        {children}
      </div>
    </Popover>
  )
}

/** Its menu closes when the dialog that it leads to opens. */
function Board() {
  const [isMenuOpen, setIsMenuOpen] = useState(false)
  const [isAsking, setIsAsking] = useState(false)
  // Both changes fall into one render: the menu goes as the dialog comes, and with it the button
  // that was clicked.
  const ask = () => {
    setIsMenuOpen(false)
    setIsAsking(true)
  }
  return (
    <OverlayRoot>
      <Popover button={<Button>Board</Button>} isOpen={isMenuOpen} onOpenChange={setIsMenuOpen} role="dialog">
        <Button onClick={ask}>Delete</Button>
      </Popover>
      <AnimateModal>
        {isAsking && (
          <ConfirmDialog title="Delete?" onSuccess={() => {}} onCancel={() => setIsAsking(false)} />
        )}
      </AnimateModal>
    </OverlayRoot>
  )
}

const button = (name: string) => page.getByRole('button', { name, exact: true })
const choice = (name: string) => page.getByRole('menuitem', { name: `${name} choice` })

test('in a drawer, each Escape closes one menu and gives the focus back', async () => {
  await render(
    <OverlayRoot>
      <BottomSheet aria-label="Drawer" onClose={() => {}}>
        <Menu name="Outer">
          <Menu name="Inner" placement="right" />
        </Menu>
      </BottomSheet>
    </OverlayRoot>,
  )
  await button('Outer').click()
  // The disabled item comes first in the panel, but cannot take the focus.
  await expect.element(choice('Outer')).toHaveFocus()
  await button('Inner').click()
  await expect.element(choice('Inner')).toHaveFocus()
  // The inner menu is a React child of the outer one, so both are open now and only the inner may
  // take this key.
  await userEvent.keyboard('{Escape}')
  await expect.element(choice('Inner')).not.toBeInTheDocument()
  await expect.element(button('Inner')).toHaveFocus()
  await userEvent.keyboard('{Escape}')
  await expect.element(choice('Outer')).not.toBeInTheDocument()
  await expect.element(button('Outer')).toHaveFocus()
  // Neither Escape has gone further than the menus.
  expect(pageBelow.onShortcutKey).not.toHaveBeenCalled()
  await userEvent.keyboard('{Escape}')
  // With both menus closed, the third Escape reaches the page: the drawer does not take it.
  expect(pageBelow.onShortcutKey).toHaveBeenCalledTimes(1)
})

test('a tap outside only closes the menu, and may be refused; the anchor closes it in any case', async () => {
  // Returning false refuses to close, true allows it.
  const onDismissOutside = vi.fn(() => false)
  await render(
    <OverlayRoot>
      <Menu name="Menu" onDismissOutside={onDismissOutside} />
      <Button onClick={onPageClick}>Elsewhere</Button>
    </OverlayRoot>,
  )
  await button('Menu').click()
  await expect.element(choice('Menu')).toHaveFocus()
  await page.getByText('Elsewhere').click()
  // The tap was outside, but the callback has refused.
  await expect.element(choice('Menu')).toBeVisible()
  // The callback still returns false, so this shows that the anchor does not ask it. Without
  // `exact`, the text would match `Menu choice` and `Menu disabled`, too.
  await page.getByText('Menu', { exact: true }).click()
  await expect.element(choice('Menu')).not.toBeInTheDocument()

  await button('Menu').click()
  onDismissOutside.mockReturnValue(true)
  // Drops whatever the first half has counted, as only the next tap matters.
  onPageClick.mockClear()
  await page.getByText('Elsewhere').click()
  await expect.element(choice('Menu')).not.toBeInTheDocument()
  await expect.element(button('Menu')).toHaveFocus()
  // The tap that closes the menu is used up by it and does not press the button beneath.
  expect(onPageClick).not.toHaveBeenCalled()
})

test('the page stays there beside a menu, and the tab key leads back to it', async () => {
  await render(
    <OverlayRoot>
      <Menu name="Menu">
        <input aria-label="Name" />
      </Menu>
      <Button>Next</Button>
    </OverlayRoot>,
  )
  await button('Menu').click()
  await expect.element(choice('Menu')).toHaveFocus()
  // Found by its role, so the open menu has not hidden the page from screen readers.
  await expect.element(button('Next')).toBeVisible()
  // From the choice to the text field, still within the panel.
  await userEvent.tab()
  await expect.element(page.getByRole('textbox')).toHaveFocus()
  // The field is the panel's last control, so the next stop is what follows the menu's button on
  // the page, and the menu closes behind the focus.
  await userEvent.tab()
  await expect.element(button('Next')).toHaveFocus()
  await expect.element(choice('Menu')).not.toBeInTheDocument()
})

test('a finger that scrolls the page closes the menu, and the next tap is heard', async () => {
  await render(
    <OverlayRoot>
      <div data-testid="page" style={{ height: 400, overflow: 'auto' }}>
        <Menu name="Menu" />
        <div style={{ height: 1000, paddingTop: 200 }}>
          <Button onClick={onPageClick}>Elsewhere</Button>
        </div>
      </div>
    </OverlayRoot>,
  )
  await button('Menu').click()
  await expect.element(choice('Menu')).toHaveFocus()
  // The finger moves up by 100 px, from 350 to 250, which scrolls the content down.
  await finger.down(300, 350)
  await finger.move(300, 250)
  await finger.up()
  // Polled, since the scrolling may come later than the touch events.
  await expect.poll(() => page.getByTestId('page').element().scrollTop).toBeGreaterThan(0)
  await expect.element(choice('Menu')).not.toBeInTheDocument()
  await page.getByText('Elsewhere').click()
  // A tap outside an open menu would be used up, as in the test above; here the scrolling has
  // closed it already, so the first tap counts.
  expect(onPageClick).toHaveBeenCalledOnce()
})

test('the tooltip of the button gives way to the menu, and does not come back by itself', async () => {
  await render(
    <OverlayRoot>
      <Menu name="Menu" tooltipContent="What else you can do" />
      <Button>Elsewhere</Button>
    </OverlayRoot>,
  )
  const tooltip = page.getByRole('tooltip')
  await userEvent.hover(button('Menu'))
  // The tooltip has to be there first, or its absence after the click would prove nothing.
  await expect.element(tooltip).toBeVisible()
  await button('Menu').click()
  await expect.element(tooltip).not.toBeInTheDocument()
  await page.getByText('Elsewhere').click()
  await expect.element(choice('Menu')).not.toBeInTheDocument()
  // Closing gives the focus back to the button, which must not bring up the tooltip again.
  await expect.element(tooltip).not.toBeInTheDocument()
})

test('after a dialog that a menu has opened, the focus is back on what opened the menu', async () => {
  await render(<Board />)
  await button('Board').click()
  // The popover's only control takes the focus as it opens.
  await expect.element(button('Delete')).toHaveFocus()
  await button('Delete').click()
  // The no button is rendered before the yes button and so is the first control of the dialog.
  await expect.element(button('No')).toHaveFocus()
  await expect.element(button('Delete')).not.toBeInTheDocument()
  // A modal ignores clicks while it moves, so the click on No has to wait for the end of the
  // entrance.
  await expect.poll(() => page.getByRole('dialog').element().getAnimations()).toEqual([])
  await button('No').click()
  // The Delete button that opened the dialog is gone with its menu, so the focus goes one step
  // further back, to the menu's own button.
  await expect.element(button('Board')).toHaveFocus()
})

test('the pointer opens it, may cross over into it, and the page is free again when both are gone', async () => {
  const { unmount } = await render(
    <OverlayRoot>
      <Menu name="Menu" trigger="hover" caret />
    </OverlayRoot>,
  )
  await userEvent.hover(button('Menu'))
  await expect.element(choice('Menu')).toBeVisible()
  // On its way the pointer leaves the button, which alone must not close the menu.
  await userEvent.hover(choice('Menu'))
  await expect.element(choice('Menu')).toBeVisible()
  // While the pointer holds the menu open, the rest of the page does not react to it.
  expect(document.body.style.pointerEvents).toBe('none')
  await unmount()
  // The menu was still open when it was unmounted, so the style on the body has to be undone
  // without a regular closing.
  expect(document.body.style.pointerEvents).toBe('')
})

test('the tab key leads from its button into it and on from its end; Escape and a choice lead back', async () => {
  await render(
    <OverlayRoot>
      <Button>Last</Button>
      <Menu name="Menu" trigger="hover" closeOnClick />
      <Button>Next</Button>
    </OverlayRoot>,
  )
  // Each round pairs a key pressed on the choice with the button that has the focus afterwards.
  // Enter picks the choice, which closes the menu because of `closeOnClick`; Tab moves past the
  // last control of the panel.
  for (const [key, next] of [
    ['{Escape}', 'Menu'],
    ['{Enter}', 'Menu'],
    ['{Tab}', 'Next'],
  ] as const) {
    // Puts the focus just before the menu's button, so that each round enters by the tab key in
    // the same way.
    await button('Last').click()
    await userEvent.tab()
    await expect.element(choice('Menu')).toBeVisible()
    // Focusing the button opens the menu but does not move the focus into it; that takes the
    // second tab.
    await expect.element(button('Menu')).toHaveFocus()
    await userEvent.tab()
    await expect.element(choice('Menu')).toHaveFocus()
    await userEvent.keyboard(key)
    await expect.element(choice('Menu')).not.toBeInTheDocument()
    await expect.element(button(next)).toHaveFocus()
  }
})

test('a panel that has no room beside its anchor stays on the screen all the same', async () => {
  await render(
    <OverlayRoot>
      <div style={{ marginLeft: 200 }}>
        <Menu name="Menu" placement="left">
          <div style={{ width: 250 }} />
        </Menu>
      </div>
    </OverlayRoot>,
  )
  await button('Menu').click()
  await expect.element(choice('Menu')).toHaveFocus()
  // The anchor starts 200 px from the left of its container and the panel holds a box of 250 px,
  // so placed fully to the left it would begin about 50 px outside the screen.
  const { left, right } = page.getByRole('menu').element().getBoundingClientRect()
  expect(left).toBeGreaterThanOrEqual(0)
  // The right edge is checked as well, since moving the panel to the other side must not push it
  // out there.
  expect(right).toBeLessThanOrEqual(innerWidth)
})
