/*
 * Clicks the button of a CopyField whose copying first fails and then works, and then hands the
 * field another value. The label may say "Copied" only after the success, and must go back once
 * the value differs.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { CopyField } from './CopyField'

test('reads "Copied" only for a value that has been copied', async () => {
  let works = false
  const field = (value: string) => <CopyField value={value} onCopyClick={async () => works} />
  const { rerender } = await render(field('ada@tandro.example'))
  const copy = page.getByRole('button', { name: 'Copy Email' })
  await copy.click()
  await expect.element(copy).toBeInTheDocument()

  works = true
  await copy.click()
  await expect.element(page.getByRole('button', { name: 'Copied' })).toBeInTheDocument()

  await rerender(field('jonas@tandro.example'))
  await expect.element(copy).toBeInTheDocument()
})
