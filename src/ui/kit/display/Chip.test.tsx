/*
 * Checks the layout of a chip that mixes text with controls, and which key removes a deletable
 * one.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Chip } from './Chip'

test('holds a text and controls side by side', async () => {
  await render(
    <Chip>
      {12} feeds
      <div>
        <button type="button">Edit</button>
      </div>
    </Chip>,
  )
  // The number and the word are two children, yet they are found as one text. The rectangles then
  // show the button to the right of it and on the same line, not below.
  const text = page.getByText('12 feeds').element().getBoundingClientRect()
  const button = page.getByRole('button').element().getBoundingClientRect()
  expect(button.left).toBeGreaterThanOrEqual(text.right)
  expect(button.top).toBeLessThan(text.bottom)
})

test.each([
  { deletableOnBackspace: false, calls: ['Enter'] },
  { deletableOnBackspace: true, calls: ['Backspace'] },
])(
  'deletableOnBackspace $deletableOnBackspace: $calls removes it',
  async ({ deletableOnBackspace, calls }) => {
    const pressed: string[] = []
    // The loop below assigns `key` before each press, and the click handler reads it at that
    // moment. `pressed` therefore names the key that worked.
    let key = ''
    await render(
      <Chip deletable deletableOnBackspace={deletableOnBackspace} onClick={() => pressed.push(key)}>
        parking
      </Chip>,
    )
    // The name includes the label of the close icon.
    page.getByRole('button', { name: 'parking Remove' }).element().focus()
    for (key of ['Enter', 'Backspace']) await userEvent.keyboard(`{${key}}`)
    expect(pressed).toEqual(calls)
  },
)
