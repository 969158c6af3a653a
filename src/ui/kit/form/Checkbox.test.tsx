/*
 * Exercises the Checkbox in a browser through a small stateful parent, since the component keeps
 * no ticked state of its own. The tests go through mouse, keyboard and accessible names, as a
 * reader would.
 */
import { type ComponentProps, useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Checkbox } from './Checkbox'

/**
 * Shared by the tests and not reset between them; only the first one counts its calls.
 */
const onChange = vi.fn()

/**
 * Its own checked and onChange come after the spread, so they replace any passed in.
 */
function Sample(props: ComponentProps<typeof Checkbox>) {
  const [isChecked, setIsChecked] = useState(false)
  return (
    <Checkbox
      {...props}
      checked={isChecked}
      onChange={() => {
        onChange()
        setIsChecked(!isChecked)
      }}
    />
  )
}

test('the label, the line below it and the box tick it, each once', async () => {
  await render(
    <Sample sub="They see it tomorrow" checkedContent={<button type="button">Choose people</button>}>
      Tell the team
    </Sample>,
  )
  const box = page.getByRole('checkbox', { name: 'Tell the team' })
  await expect.element(box).toHaveAccessibleDescription('They see it tomorrow')

  await page.getByText('Tell the team').click()
  await expect.element(box).toBeChecked()
  await page.getByText('They see it tomorrow').click()
  await expect.element(box).not.toBeChecked()
  await userEvent.tab()
  await userEvent.keyboard(' ')
  await expect.element(box).toBeChecked()
  // The label's invisible touch area doesn't cover the button.
  await page.getByRole('button', { name: 'Choose people' }).click()
  // One each for the label, the line below and the space key. A click that reached the input
  // twice, or the button's click ticking the box, would raise the count.
  expect(onChange).toHaveBeenCalledTimes(3)
})

test('it is half ticked until it is told otherwise', async () => {
  await render(<Sample indeterminate>All feeds</Sample>)
  const box = page.getByRole('checkbox')
  await expect.element(box).toBePartiallyChecked()
  await page.getByText('All feeds').click()
  await expect.element(box).toBeChecked()
  await page.getByText('All feeds').click()
  // The indeterminate prop was true all along; being ticked only hid it, so unticking brings the
  // half-ticked state back.
  await expect.element(box).toBePartiallyChecked()
})
