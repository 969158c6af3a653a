/*
 * Tests the field with real layout, since rows, the place of the button and the caret exist only
 * in a browser. The theme is loaded because the heights are compared with its line height. Layout
 * follows a change with some delay, so most measurements are polled.
 */
import '../../theme/theme.css'
import { type ComponentProps, useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Button } from '../base/Button'
import { TextAreaField } from './TextAreaField'

/**
 * The field shows what it is given. Without this state, typed text would not stay.
 */
function Sample(props: ComponentProps<typeof TextAreaField>) {
  const [value, setValue] = useState(props.value)
  return <TextAreaField {...props} value={value} onChange={setValue} />
}

const area = page.getByRole('textbox')
const rowHeight = 24
/**
 * `clientHeight` is the part in view and `scrollHeight` the whole text, so the two differ as soon
 * as the area scrolls.
 */
const measure = () => {
  const { clientHeight, scrollHeight } = area.element()
  return { shown: clientHeight / rowHeight, written: scrollHeight / rowHeight }
}

test('it grows from three to five rows, then it scrolls, and shrinks again', async () => {
  await render(<Sample rows={3} extraRows={2} />)
  expect(measure()).toEqual({ shown: 3, written: 3 })
  // The last line break opens a fourth, empty row, which counts.
  await area.fill('1\n2\n3\n')
  await expect.poll(measure).toEqual({ shown: 4, written: 4 })
  // Seven rows are written, but 3 + 2 = 5 is the limit.
  await area.fill('1\n2\n3\n4\n5\n6\n7')
  await expect.poll(measure).toEqual({ shown: 5, written: 7 })
  await area.fill('1')
  await expect.poll(measure).toEqual({ shown: 3, written: 3 })
})

test('the button leaves its place beside the text for the second row, and never comes back', async () => {
  const { container } = await render(<Sample rows={1} submitButton={<Button>Save</Button>} />)
  const isBeside = () => {
    const button = page.getByRole('button').element().getBoundingClientRect()
    return button.left >= area.element().getBoundingClientRect().right
  }
  await area.fill('Short')
  // A page that another one covers has no size.
  for (const display of ['none', '']) {
    container.style.display = display
    // Gives the field time to react to each change of size, first to none and then back. Neither
    // may be taken for a second row.
    await new Promise((resolve) => setTimeout(resolve, 50))
  }
  expect(isBeside()).toBe(true)
  await area.fill('The bakers say that the last tram is always warm, and that it waits for them')
  await expect.poll(isBeside).toBe(false)
  // Waiting for the value first makes sure that the field has rendered the short text. Otherwise
  // the check after it could pass too early.
  await area.fill('Short')
  await expect.element(area).toHaveValue('Short')
  expect(isBeside()).toBe(false)
})

test.each([
  ['a text', { value: 'ok' }, {}, 1],
  ['blanks only', { value: '  \n' }, {}, 0],
  ['a button that is disabled', { value: 'ok' }, { disabled: true }, 0],
  ['a button that is still at it', { value: 'ok' }, { loading: true }, 0],
])('Ctrl and Enter with %s', async (_, field, button, presses) => {
  const onClick = vi.fn()
  await render(<Sample {...field} submitButton={<Button {...button} onClick={onClick} />} />)
  await area.click()
  // The plain Enter must only break the line. If it pressed the button too, the first case would
  // count two presses.
  await userEvent.keyboard('{Enter}{Control>}{Enter}{/Control}')
  expect(onClick).toHaveBeenCalledTimes(presses)
})

test('with a text to go on with, the caret stands behind it', async () => {
  await render(<Sample autoFocus value="Cities" />)
  // Nothing is clicked before, so this needs the focus from `autoFocus`. A caret at the start
  // would give " at nightCities".
  await userEvent.keyboard(' at night')
  await expect.element(area).toHaveValue('Cities at night')
})
