/*
 * Drives ImageInput in a real browser, once through the native file chooser and once through drop
 * events. Both tests read the calls of `onFileChange` as the record of what the owner hears, and
 * the visible buttons as proof of the component's own state.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { ImageInput } from './ImageInput'

const png = new File(['png'], 'kelp.png', { type: 'image/png' })
const button = (name: string) => page.getByRole('button', { name })

test('a chosen picture is shown and reported at once, and can be removed', async () => {
  const onFileChange = vi.fn()
  const { container } = await render(<ImageInput onFileChange={onFileChange} hint="PNG, JPEG or GIF" />)
  await expect.element(button('Upload image')).toHaveAccessibleDescription('PNG, JPEG or GIF')

  // The file field is hidden, so it is found by its tag and not by a role.
  const chooser = () => container.querySelector('input') as HTMLInputElement
  await userEvent.upload(chooser(), png)
  await expect.element(button('Replace')).toBeVisible()
  expect(container.querySelector<HTMLElement>('[style*="blob:"]')).not.toBeNull()
  await button('Remove').click()
  await expect.element(button('Upload image')).toBeVisible()
  // One call with the file and one with null: showing the picture causes no further reports.
  expect(onFileChange.mock.calls).toEqual([[expect.objectContaining({ name: 'kelp.png' })], [null]])
})

test('only pictures can be dropped', async () => {
  const onFileChange = vi.fn()
  const { container } = await render(<ImageInput onFileChange={onFileChange} />)
  const zone = container.querySelector('.ImageInput > div') as HTMLElement
  // The text file goes first, so the single call expected below also proves that a refused drop
  // reports nothing.
  for (const file of [new File(['text'], 'notes.txt', { type: 'text/plain' }), png]) {
    const dataTransfer = new DataTransfer()
    dataTransfer.items.add(file)
    zone.dispatchEvent(new DragEvent('drop', { bubbles: true, cancelable: true, dataTransfer }))
  }
  expect(onFileChange.mock.calls).toEqual([[png]])
  await expect.element(button('Replace')).toBeVisible()
})
