/*
 * Checks the Listbox in a real browser: how the highlight moves, what screen readers are told,
 * which of several lists gets a key, and how a list behaves inside a dropdown panel. The tests
 * share one sample list and one mock that records the chosen labels.
 */
import { type ComponentProps, createRef } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { Button } from '../base/Button'
import { OverlayRoot } from '../overlay/OverlayRoot'
import { StatefulDropdownButton } from './DropdownButton'
import { Listbox, type ListboxHandle } from './Listbox'
import { ListboxItem } from './ListboxItem'
import { MenuGroupLabel } from './MenuGroupLabel'

const onChoose = vi.fn()
// The mock is shared and the tests compare its whole list of calls, so choices from an earlier
// test must not remain.
beforeEach(() => onChoose.mockClear())

/**
 * The heading takes position 0 among the children, so the default rows stand at 1, 2 and 3.
 * Ferries is disabled, which leaves 1 and 3 for the highlight.
 */
function Boards({
  labels = ['Trams', 'Ferries', 'Bakers'],
  ...props
}: { labels?: string[] } & ComponentProps<typeof Listbox>) {
  return (
    <Listbox aria-label="Boards" {...props}>
      <MenuGroupLabel>Cities</MenuGroupLabel>
      {labels.map((label) => (
        <ListboxItem key={label} disabled={label === 'Ferries'} onClick={() => onChoose(label)}>
          {label}
        </ListboxItem>
      ))}
    </Listbox>
  )
}

const getHighlighted = () => document.querySelector('.active')?.textContent

// Each path holds the highlight before any key, then after Down, Down, Up and Up. With
// deselectable it begins at none, and the last Up leads from Trams back to none.
test.each([
  ['stops at its ends and skips what cannot be chosen', {}, ['Trams', 'Bakers', 'Bakers', 'Trams', 'Trams']],
  ['goes round', { loop: true }, ['Trams', 'Bakers', 'Trams', 'Bakers', 'Trams']],
  ['may have none', { deselectable: true }, [undefined, 'Trams', 'Bakers', 'Trams', undefined]],
])('the highlight %s', async (_, props, path) => {
  await render(<Boards {...props} />)
  const seen = [getHighlighted()]
  for (const key of ['ArrowDown', 'ArrowDown', 'ArrowUp', 'ArrowUp']) {
    await userEvent.keyboard(`{${key}}`)
    seen.push(getHighlighted())
  }
  expect(seen).toEqual(path)
})

test('screen readers follow the highlight, scrolling does too, and Enter chooses', async () => {
  const onCloseMenu = vi.fn()
  const labels = Array.from({ length: 30 }, (_, index) => `Board ${index}`)
  await render(<Boards labels={labels} maxHeight={200} onCloseMenu={onCloseMenu} />)
  const list = page.getByRole('menu').element()
  // A list that must have a highlight takes the focus by itself when it mounts, so the keys below
  // need no click first.
  await expect.element(page.getByRole('menu')).toHaveFocus()
  // Nine repeated key presses lead from Board 0 to Board 9. The height limit of 200 makes the list
  // scroll on the way, which the comparison of the bottom edges relies on.
  await userEvent.keyboard('{ArrowDown>9/}')
  const row = document.getElementById(list.getAttribute('aria-activedescendant') ?? '')
  expect(row?.textContent).toBe('Board 9')
  expect(row?.getBoundingClientRect().bottom).toBeLessThanOrEqual(list.getBoundingClientRect().bottom)
  // Space chooses only in checkbox and radio rows, and Enter with Shift held does not choose.
  await userEvent.keyboard(' {Shift>}{Enter}{/Shift}')
  expect(onChoose).not.toHaveBeenCalled()
  await userEvent.keyboard('{Enter}')
  expect(onChoose.mock.calls).toEqual([['Board 9']])
  expect(onCloseMenu).toHaveBeenCalledOnce()
})

test('one key acts once: on the list that came last, or on the control that has the focus', async () => {
  const onClick = vi.fn()
  const lists = { first: createRef<ListboxHandle>() }
  await render(
    <>
      <Boards ref={lists.first} />
      <Boards labels={['Parks']} />
      <Button onClick={onClick}>Save</Button>
      <input aria-label="Name" />
    </>,
  )
  // Even with the focus on the first list, Enter goes to the one mounted last.
  lists.first.current?.focusMenu()
  await userEvent.keyboard('{Enter}')
  expect(onChoose.mock.calls).toEqual([['Parks']])
  page.getByRole('button').element().focus()
  await userEvent.keyboard('{Enter}')
  expect(onClick).toHaveBeenCalledOnce()
  // In a text field the keys belong to the field: Enter chooses nothing, and ArrowUp does not pull
  // the focus into a list.
  page.getByRole('textbox').element().focus()
  await userEvent.keyboard('{Enter}{ArrowUp}')
  await expect.element(page.getByRole('textbox')).toHaveFocus()
  expect(onChoose).toHaveBeenCalledOnce()
})

test('in a panel it has the keys from the start, and a choice closes the panel', async () => {
  fakeServices()
  await render(
    <OverlayRoot>
      <StatefulDropdownButton label="Boards" menu={<Boards deselectable />} />
    </OverlayRoot>,
  )
  await userEvent.tab()
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByRole('menu', { name: 'Boards' })).toHaveFocus()
  // The first Enter finds no highlight, because the list is deselectable, and so leaves the panel
  // open. After ArrowDown, the second one chooses Trams.
  await userEvent.keyboard('{Enter}{ArrowDown}{Enter}')
  expect(onChoose.mock.calls).toEqual([['Trams']])
  // Choosing by key makes a real click on the row, which bubbles to the panel and closes it.
  await expect.element(page.getByRole('menu')).not.toBeInTheDocument()
  await expect.element(page.getByRole('button')).toHaveFocus()
})
