/*
 * Drives `Button` in a real browser by keyboard, finger and mouse, and checks what a user would
 * notice: the focus ring, the busy state, the touch area, form submission and the label's layout.
 * Most tests measure boxes or computed styles, so they depend on the theme stylesheet imported
 * here. Where a state change is tested, the same tree is rendered again so that the DOM elements
 * found earlier stay valid.
 */
import { expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { Add, Icon } from '../../icons'
import { finger } from '../../motion/finger.testing'
import { Button } from './Button'

test('the keyboard brings a focus ring, a finger none, and none stays on a button that was busy', async () => {
  const buttons = (loading: boolean) => (
    <>
      <Button>Tapped</Button>
      <Button loading={loading}>Reached</Button>
    </>
  )
  const screen = await render(buttons(false))
  const [tapped, reached] = screen.getByRole('button').elements()
  // The ring is drawn as a box shadow, so any shadow on the button counts as one.
  const hasRing = (button?: Element) => button && getComputedStyle(button).boxShadow !== 'none'

  const { x, y } = screen.getByText('Tapped').element().getBoundingClientRect()
  await finger.down(x, y)
  await finger.up()
  // Focus may arrive some time after the tap. Without this wait the check for a missing ring could
  // pass before the button has focus.
  await expect.poll(() => document.activeElement).toBe(tapped)
  expect(hasRing(tapped)).toBe(false)

  await userEvent.tab()
  expect(document.activeElement).toBe(reached)
  expect(hasRing(reached)).toBe(true)

  await screen.rerender(buttons(true))
  // Loading disables the button, which makes the browser drop the focus to the body. Waiting for
  // that ensures the button comes back enabled but unfocused.
  await expect.poll(() => document.activeElement).toBe(document.body)
  await screen.rerender(buttons(false))
  expect(hasRing(reached)).toBe(false)
})

test('a button that passes the focus on at once shows none', async () => {
  // The native listener on the row runs before React's, which sits on the root. By the time
  // `FocusVisible` handles the event, the focus is already in the input and the target is no
  // longer the active element.
  const screen = await render(
    <>
      <div ref={(row) => row?.addEventListener('focusin', () => field().focus())}>
        <Button>Covered</Button>
      </div>
      <input />
    </>,
  )
  // May be declared after the listener that uses it, since nothing is focused until the next line.
  const field = () => screen.getByRole('textbox').element() as HTMLElement
  field().focus()
  await userEvent.tab({ shift: true })
  expect(document.activeElement).toBe(field())
  // The colour of its glyph follows this.
  expect(screen.getByRole('button').element()).not.toHaveClass('BaseButton--focus-visible')
})

test('a busy button keeps its width and its name, and does nothing', async () => {
  const onClick = vi.fn()
  const button = (loading: boolean) => (
    <Button loading={loading} iconStart={<Icon glyph={Add} />} onClick={onClick}>
      Follow
    </Button>
  )
  const screen = await render(button(false))
  const element = screen.getByRole('button', { name: 'Follow' }).element()
  const { width } = element.getBoundingClientRect()
  await screen.rerender(button(true))
  expect(element.getBoundingClientRect().width).toBe(width)
  // `force` skips the wait for an enabled element, which would never end here.
  await userEvent.click(element, { force: true })
  expect(onClick).not.toHaveBeenCalled()
  await expect.element(screen.getByRole('button', { name: 'Follow' })).toBeDisabled()
})

test('a small button is hit by a finger beside it', async () => {
  const onClick = vi.fn()
  const screen = await render(
    <div style={{ padding: 40 }}>
      <Button size="small" iconStart={<Icon glyph={Add} />} aria-label="Add" onClick={onClick} />
    </div>,
  )
  const { x, y, height } = screen.getByRole('button').element().getBoundingClientRect()
  // Confirms that the visible box is small before the tap lands 6 px above and to the left of its
  // corner.
  expect(height).toBeLessThan(44)
  await finger.down(x - 6, y - 6)
  await finger.up()
  await expect.poll(() => onClick).toHaveBeenCalledOnce()
})

test('only a submit button submits', async () => {
  // Preventing the default keeps the form from navigating away from the test page.
  const onSubmit = vi.fn((event: Event) => event.preventDefault())
  const screen = await render(
    <form onSubmit={({ nativeEvent }) => onSubmit(nativeEvent)}>
      <Button>Cancel</Button>
      <Button type="submit">Save</Button>
    </form>,
  )
  // A plain `<button>` without a type would submit here; `Button` sets `type="button"` unless told
  // otherwise.
  await screen.getByText('Cancel').click()
  expect(onSubmit).not.toHaveBeenCalled()
  await screen.getByText('Save').click()
  expect(onSubmit).toHaveBeenCalledOnce()
})

test('a long text beside a button does not break the words on it', async () => {
  const screen = await render(
    <div style={{ display: 'flex', alignItems: 'start', width: 200 }}>
      <span>The people of your team see it above the folder.</span>
      <Button size="medium">Sort</Button>
    </div>,
  )
  // The text does not fit in 200 px and presses on the button. A height of 32 px means that the
  // label still stands on one line.
  expect(screen.getByRole('button').element().getBoundingClientRect().height).toBe(32)
})
