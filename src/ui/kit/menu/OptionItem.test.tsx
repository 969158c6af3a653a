/*
 * Checks `OptionItem` with a hand-made context in place of a real list: which clicks reach
 * `onChoose`, which row counts as selected, and that `FloatingList` registers the rows.
 */
import { FloatingList } from '@floating-ui/react'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { OptionItem, OptionListContext } from './OptionItem'

test('an option is chosen by its value, unless it is disabled', async () => {
  const onChoose = vi.fn()
  const elementsRef = { current: [] }
  // The active row is `b` and the selected one `a`, so a mix-up of the two would show.
  await render(
    <OptionListContext value={{ activeIndex: 1, isSelected: (value) => value === 'a', onChoose }}>
      <FloatingList elementsRef={elementsRef}>
        <OptionItem value="a" label="Good ideas" />
        <OptionItem value="b" label="To discuss" />
        <OptionItem value="c" label="Archive" disabled />
      </FloatingList>
    </OptionListContext>,
  )
  for (const option of page.getByRole('option').elements()) (option as HTMLElement).click()
  expect(onChoose.mock.calls).toEqual([['a'], ['b']])
  await expect.element(page.getByRole('option', { selected: true })).toHaveTextContent('Good ideas')
  // The disabled row is registered too, so indexes match the rows on screen.
  expect(elementsRef.current).toHaveLength(3)
})
