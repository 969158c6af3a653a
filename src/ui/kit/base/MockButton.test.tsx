/*
 * Checks in a real browser how `MockButton` answers the keyboard: which key presses it, which keys
 * it leaves to the controls inside it, where the focus ring shows, and what the prevented default
 * spares the page. Each test renders its own button and sends real keys, because scrolling and
 * writing are the browser's own reactions to them.
 */
import { expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { Button } from './Button'
import { MockButton } from './MockButton'

test('its own key presses it, once; keys in a control inside it are not its own', async () => {
  const onClick = vi.fn()
  const screen = await render(
    <MockButton aria-label="Good ideas" onClick={onClick}>
      <input type="checkbox" aria-label="Follow" />
    </MockButton>,
  )
  screen.getByRole('button').element().focus()
  // Enter is the default `activationKey`, so the space bar must not press it.
  await userEvent.keyboard(' ')
  expect(onClick).not.toHaveBeenCalled()
  await userEvent.keyboard('{Enter}')
  expect(onClick).toHaveBeenCalledOnce()

  screen.getByRole('checkbox').element().focus()
  // This Enter bubbles from the checkbox up to the card, where `target` differs from
  // `currentTarget`. The count therefore stays at one.
  await userEvent.keyboard('{Enter}')
  expect(onClick).toHaveBeenCalledOnce()
})

test.each([undefined, 'secondary'] as const)(
  'the keyboard shows one place at a time: the card, or the button in it (importance: %s)',
  async (importance) => {
    const screen = await render(
      <MockButton aria-label="Good ideas" importance={importance} onClick={() => {}}>
        <Button importance="secondary">Follow</Button>
      </MockButton>,
    )
    // Reads the ring from the computed style, so it finds it whether it is drawn as a shadow or as
    // an outline.
    const marked = () =>
      screen
        .getByRole('button')
        .elements()
        .filter((button) => {
          const { boxShadow, outlineStyle } = getComputedStyle(button)
          return boxShadow !== 'none' || outlineStyle !== 'none'
        })
    await userEvent.tab()
    expect(marked()).toEqual([screen.getByLabelText('Good ideas').element()])
    await userEvent.tab()
    // The text may sit in an element within the button, so `closest` climbs to the button itself.
    expect(marked()).toEqual([screen.getByText('Follow').element().closest('button')])
  },
)

test('pressed by the space bar, it does not scroll the page', async () => {
  const onClick = vi.fn()
  // A button 500 pixels high in a box of 100 gives the space bar something to scroll.
  const screen = await render(
    <div style={{ height: 100, overflow: 'auto' }}>
      <MockButton activationKey=" " onClick={onClick} style={{ height: 500 }}>
        Good ideas
      </MockButton>
    </div>,
  )
  screen.getByRole('button').element().focus()
  await userEvent.keyboard(' ')
  expect(onClick).toHaveBeenCalledOnce()
  expect(screen.getByRole('button').element().parentElement?.scrollTop).toBe(0)
})

test('its key does nothing in what the press gives the focus to', async () => {
  // `field` is declared further down, which works because the handler reads it only when the
  // button is pressed.
  const screen = await render(
    <>
      <MockButton activationKey="Backspace" onClick={() => field.focus()}>
        parking
      </MockButton>
      <input defaultValue="trams" />
    </>,
  )
  const field = screen.getByRole('textbox').element() as HTMLInputElement
  screen.getByRole('button').element().focus()
  await userEvent.keyboard('{Backspace}')
  expect(document.activeElement).toBe(field)
  // Had Backspace kept its default, it would have gone on to the newly focused field and taken a
  // letter from the word.
  expect(field.value).toBe('trams')
})

test('without an action it is no button', async () => {
  const screen = await render(<MockButton>Good ideas</MockButton>)
  await expect.element(screen.getByRole('button')).not.toBeInTheDocument()
  // With no `onClick` there is no `tabIndex` either, so Tab finds nothing to stop at.
  await userEvent.tab()
  expect(document.activeElement).toBe(document.body)
})
