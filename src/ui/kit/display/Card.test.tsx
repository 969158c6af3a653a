/*
 * Checks that the card and its delete control are pressed apart from each other, by keyboard and
 * by pointer, and that a disabled card answers to neither.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Card } from './Card'

/**
 * Locators look for their element when they are used, so both tests can share them.
 */
const card = page.getByText('Tidewright')
const deleteButton = page.getByRole('button', { name: 'Remove' })

test('the keyboard reaches the delete control, which deletes and does not open the card', async () => {
  const onClick = vi.fn()
  const onDelete = vi.fn()
  await render(
    <Card onClick={onClick} onDelete={onDelete}>
      Tidewright
    </Card>,
  )
  // The first Tab reaches the card, the second the control beside it.
  await userEvent.keyboard('{Tab}{Tab}')
  await expect.element(deleteButton).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await deleteButton.click()
  // One call comes from Enter and one from the click.
  expect(onDelete).toHaveBeenCalledTimes(2)
  expect(onClick).not.toHaveBeenCalled()

  await card.click()
  expect(onClick).toHaveBeenCalledOnce()
})

test('a disabled card is neither pressed nor reached', async () => {
  const onClick = vi.fn()
  await render(
    <Card onClick={onClick} disabled>
      Tidewright
    </Card>,
  )
  await card.click()
  // A disabled card gets no `tabIndex`, so Tab passes it by.
  await userEvent.keyboard('{Tab}')
  await expect.element(card).not.toHaveFocus()
  expect(onClick).not.toHaveBeenCalled()
})
