/*
 * Takes one note through the footer with faked services: written, sent in vain, kept while the
 * footer is gone, sent again and cleared. The steps build on each other, as the draft and the
 * focus carry over from one to the next. The test itself decides when a request fails or succeeds,
 * through the two functions in answer.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { Resize } from '../../../core/device/resize'
import { makeEntry } from '../../../model/entry/fake-entry.testing'
import { NoteFixedFooter } from './NoteFixedFooter'

test('a note mentions who was picked, stays until it is stored, and is sent once', async () => {
  // Stand idle until the first request; a call of askAddAnnotation puts the two ends of its own
  // promise here.
  const answer = { fail: (_error: Error) => {}, store: () => {} }
  const services = fakeServices({
    enterprise: {
      askListUsers: async () => [{ userId: 'ann', name: 'Ann', email: 'ann@site.example' }],
      askListSlackUsers: async () => [{ id: '1', name: 'Ann Lee' }],
      askListSlackChannels: async () => [],
    },
    profile: { getUserInfo: () => ({ fullName: 'Ada' }) },
    reader: {
      askAddAnnotation: vi.fn(
        () => new Promise<void>((store, fail) => Object.assign(answer, { store, fail })),
      ),
    },
    resize: new Resize(),
    toast: { showError: vi.fn(), showMessage: vi.fn() },
  })
  const onInputFocusChanged = vi.fn()
  const entry = makeEntry()
  const footer = (
    <NoteFixedFooter entry={entry} entryId={entry.id} onInputFocusChanged={onInputFocusChanged} />
  )
  const { rerender } = await render(footer)
  const field = page.getByRole('textbox', { name: 'Add a note' })
  const add = page.getByRole('button', { name: 'Add', exact: true })

  await field.click()
  // With nothing written this sends nothing, and the field keeps the focus, so the typing below
  // lands in it.
  await add.click()
  await userEvent.keyboard('Look')
  await page.getByRole('button', { name: 'Mention somebody on Slack' }).click()
  await userEvent.keyboard('an')
  await page.getByRole('button', { name: '@Ann Lee' }).click()
  await userEvent.keyboard('+ann@site.example,')
  await expect.element(field).toHaveValue('Look @Ann Lee +ann@site.example,')
  // Taps on the buttons beside the field have not counted as leaving it.
  expect(onInputFocusChanged.mock.calls).toEqual([[true]])

  // The second click must not send the note again while the first request is pending. The comma
  // after the address is no part of the mention.
  await add.dblClick()
  expect(services.reader.askAddAnnotation).toHaveBeenCalledExactlyOnceWith(expect.anything(), {
    comment: 'Look @Ann Lee +ann@site.example,',
    contextStream: undefined,
    emailMentions: ['ann@site.example'],
    slackMentions: ['@Ann Lee'],
  })
  answer.fail(new Error('No connection'))
  await expect.poll(() => onInputFocusChanged).toHaveBeenLastCalledWith(false)
  expect(services.toast.showMessage).not.toHaveBeenCalled()

  // Back from another article.
  await rerender(null)
  // A new footer for the same entry id finds the draft that the failed request has left.
  await rerender(footer)
  await expect.element(field).toHaveValue('Look @Ann Lee +ann@site.example,')
  await add.click()
  answer.store()
  await expect.element(field).toHaveValue('')
  expect(services.toast.showMessage).toHaveBeenCalledWith('Note successfully added')
  await expect.element(add).not.toBeInTheDocument()

  // A long link leaves the button its place.
  await field.fill(`https://site.example/${'tram'.repeat(20)}`)
  expect(add.element().getBoundingClientRect().right).toBeLessThanOrEqual(window.innerWidth)
  // A change of context empties the draft.
  corvane.fire('onContextChanged')
  await expect.element(field).toHaveValue('')
})
