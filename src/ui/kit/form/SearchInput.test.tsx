/*
 * Checks how SearchInput deals with focus, presses and descriptions, things that depend on the
 * browser's real event order. Most tests render it through `Sample`, which keeps the text as an
 * owner would and passes the clearing on to the test. Presses that start and end in different
 * places are sent through the browser's debugging protocol by `mouse`.
 */
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { cdp, page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { Tooltip } from '../overlay/Tooltip'
import { SearchInput, type SearchInputProps } from './SearchInput'

/**
 * `value`, `onChange` and `onClear` come after the spread, so a test cannot replace them by
 * accident; only `onClear` is taken out and called as well.
 */
function Sample({ onClear, ...props }: SearchInputProps) {
  const [value, setValue] = useState('')
  return (
    <SearchInput
      aria-label="Search"
      {...props}
      value={value}
      onChange={setValue}
      onClear={(empty) => {
        // The field gets the value it is handed on clearing, so the test also shows that this
        // value empties it.
        setValue(empty)
        onClear?.(empty)
      }}
    />
  )
}

const field = page.getByRole('textbox', { name: 'Search' })
const clearButton = page.getByRole('button', { name: 'Clear search' })

test('clearing leaves an empty field that still has the focus', async () => {
  const onClear = vi.fn()
  const onBlur = vi.fn()
  await render(<Sample onClear={onClear} onBlur={onBlur} />)
  // An empty field has nothing to clear, so the button is not even rendered.
  await expect.element(clearButton).not.toBeInTheDocument()

  await field.click()
  await userEvent.keyboard('tram')
  await clearButton.click()
  await expect.element(clearButton).not.toBeInTheDocument()
  // Typed without another click into the field: the keys arrive there only if clearing has kept or
  // returned the focus.
  await userEvent.keyboard('bus')
  await expect.element(field).toHaveValue('bus')
  expect(onClear.mock.calls).toEqual([['']])
  // Focus that left and came back would pass the typing above, but not this.
  expect(onBlur).not.toHaveBeenCalled()
})

test('the frame is lit while somebody types, not for the buttons in it', async () => {
  await render(<Sample elementsBefore={<button type="button">Back</button>} />)
  // Finds the frame by a part of its class name, so the name in the stylesheet has to keep the
  // word "frame". A `boxShadow` of "none" means that it is not lit.
  const getLight = () => getComputedStyle(field.element().closest('[class*="frame"]') as Element).boxShadow
  await field.click()
  await expect.poll(getLight).not.toBe('none')
  // The button lies inside the frame and takes the focus, so a frame lit for any focus within it
  // would stay lit here.
  await page.getByRole('button', { name: 'Back' }).click()
  await expect.poll(getLight).toBe('none')
})

test('a press that slides off the clear button clears nothing, and leaving the field is still heard', async () => {
  const onBlur = vi.fn()
  await render(<Sample onBlur={onBlur} />)
  await field.fill('tram')

  const { x, y } = clearButton.element().getBoundingClientRect()
  // An ordinary click presses and releases in one place; here the press starts on the button and
  // ends 100 px to the left of its edge and 200 px below its top.
  await mouse('mousePressed', x + 10, y + 10)
  await mouse('mouseMoved', x - 100, y + 200)
  await mouse('mouseReleased', x - 100, y + 200)
  await expect.element(field).toHaveValue('tram')
  // The field must not report a blur for a press on its own button, even one that comes to
  // nothing.
  expect(onBlur).not.toHaveBeenCalled()

  // The unfinished press must leave nothing behind that swallows this real blur, and it must be
  // heard exactly once.
  field.element().blur()
  expect(onBlur).toHaveBeenCalledOnce()
})

test('a press on a glyph in the frame is meant for the field, one on its tooltip is not', async () => {
  fakeServices()
  await render(
    <Sample
      elementsBefore={
        <Tooltip keepOpen content="Names of sources too" placement="bottom">
          <span>@</span>
        </Tooltip>
      }
    />,
  )
  // The tooltip has to come first: after the click on the glyph the field has the focus, and the
  // check that it has none would fail.
  await page.getByText('Names of sources too').click()
  await expect.element(field).not.toHaveFocus()
  await page.getByText('@').click()
  await expect.element(field).toHaveFocus()
})

test('what is wrong and what belongs into the field is read with it', async () => {
  await render(
    <>
      <p id="own">Own words.</p>
      <SearchInput
        aria-label="Search"
        aria-describedby="own"
        value="Citys"
        onClear={() => {}}
        loading
        error="This name is taken."
        hint="Two words at most."
      />
    </>,
  )
  // The order is that of the ids in `aria-describedby`: the error first, then the owner's own
  // text, then the hint, as `wireNotes` joins them.
  await expect.element(field).toHaveAccessibleDescription('This name is taken. Own words. Two words at most.')
  await expect.element(field).toBeInvalid()
  // Waiting takes the place of clearing.
  await expect.element(clearButton).not.toBeInTheDocument()
})

function mouse(type: string, x: number, y: number) {
  // Works only in browsers that offer the Chrome DevTools Protocol. The cast states the one method
  // needed here.
  const devTools = cdp() as unknown as { send(command: string, details: object): Promise<unknown> }
  // `buttons: 1` says that the left button is held, which makes the move between press and release
  // a drag.
  return devTools.send('Input.dispatchMouseEvent', { type, x, y, button: 'left', buttons: 1, clickCount: 1 })
}
