/*
 * Runs InputMenu in a browser with a small owner that filters three folders, and checks that
 * typing, arrow keys and Enter work together while the focus stays in the field.
 */
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { InputMenu } from './InputMenu'
import { ListboxItem } from './ListboxItem'

const onChoose = vi.fn()

function Folders() {
  const [text, setText] = useState('')
  const found = ['Trams', 'Ferries', 'Bakers'].filter((name) => name.toLowerCase().includes(text))
  return (
    <InputMenu
      menuItems={found.map((name) => (
        <ListboxItem key={name} onClick={() => onChoose(name)}>
          {name}
        </ListboxItem>
      ))}
      onChange={setText}
      placeholder="Find folder"
      value={text}
    />
  )
}

test('the field keeps the focus while the arrow keys lead through what it has found', async () => {
  await render(<Folders />)
  const field = page.getByRole('combobox')
  const getHighlighted = () =>
    document.getElementById(field.element().getAttribute('aria-activedescendant') ?? '')?.textContent
  await expect.element(field).toHaveFocus()
  // The first Enter finds no row highlighted and chooses nothing; the two arrows then lead over
  // Trams to Ferries.
  await userEvent.keyboard('{Enter}{ArrowDown}{ArrowDown}')
  await expect.poll(getHighlighted).toBe('Ferries')
  // Leaves Ferries and Bakers. Ferries is still found, yet the search takes the highlight away.
  await userEvent.keyboard('e')
  await expect.poll(getHighlighted).toBeUndefined()
  expect(onChoose).not.toHaveBeenCalled()
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{Enter}')
  expect(onChoose.mock.calls).toEqual([['Bakers']])
  // Up from Bakers to Ferries, then past the first row to no highlight at all.
  await userEvent.keyboard('{ArrowUp}{ArrowUp}')
  await expect.poll(getHighlighted).toBeUndefined()
  await expect.element(field).toHaveFocus()
})
