/*
 * Checks which keys count as moving about by keyboard once a field was tapped. The state lives on
 * the root element and outlasts a test, so each case first clicks the field to set it back to
 * pointer.
 */
import { expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { isUsingKeyboard } from './input-kind'

test.each([
  ['bus', false],
  ['{Backspace}', false],
  ['{Enter}', false],
  ['{ArrowDown}', true],
  ['{Escape}', true],
  ['{Tab}', true],
])('in a field that was tapped, %s moves about: %s', async (keys, expected) => {
  const screen = await render(<input />)
  await screen.getByRole('textbox').click()
  await userEvent.keyboard(keys)
  expect(isUsingKeyboard()).toBe(expected)
})

test('the phone’s back button, which presses Escape by itself, is no keyboard', async () => {
  const screen = await render(<input />)
  await screen.getByRole('textbox').click()
  // An event dispatched by script has `isTrusted` false, and the listener ignores it for that.
  document.body.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }))
  expect(isUsingKeyboard()).toBe(false)
})
