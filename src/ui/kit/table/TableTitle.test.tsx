/*
 * Checks in a browser how `TableTitle` turns into links, buttons or plain text, depending on
 * whether it has an `href`, an `onClick` or neither.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { TableTitle } from './TableTitle'

test('a title leads to its address, else it does what it is for, and so does its button', async () => {
  const onClick = vi.fn()
  const { rerender } = await render(
    <TableTitle href="/cities" showOpenButton onClick={onClick}>
      Cities
    </TableTitle>,
  )
  for (const name of ['Cities', 'Open'])
    await expect.element(page.getByRole('link', { name })).toHaveAttribute('href', '/cities')

  await rerender(
    <TableTitle showOpenButton onClick={onClick}>
      Cities
    </TableTitle>,
  )
  for (const name of ['Cities', 'Open']) await page.getByRole('button', { name }).click()
  // One click on the title and one on its button; the links of the first rendering are only looked
  // at.
  expect(onClick).toHaveBeenCalledTimes(2)

  await rerender(<TableTitle showOpenButton>Cities</TableTitle>)
  await expect.element(page.getByText('Open')).not.toBeInTheDocument()
})
