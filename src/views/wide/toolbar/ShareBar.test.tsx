/*
 * Runs the toolbar and the file dialogs in a real browser against a test cloud that starts anew
 * for each test. The board tests let chosen requests fail through `cloud.setFaults`, while the
 * file tests replace the `files` service by mocks whose first call fails. Most of them check the
 * same thing: after a failure the user's input is still there, and a second attempt doesn't do the
 * work twice.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { AnimateModal } from '../../../ui/kit/overlay/AnimateModal'
import { OverlayRoot } from '../../../ui/kit/overlay/OverlayRoot'
import '../../../ui/theme/theme.css'
import { standInFor } from '../stand-in-for.testing'
import { DeleteFileModal } from './DeleteFileModal'
import { FilePreviewCard } from './FilePreviewCard'
import { ShareBar } from './ShareBar'

let cloud: Awaited<ReturnType<typeof startInBrowser>>

beforeEach(async () => {
  // The tests provoke failures on purpose, and their console output would only be noise.
  for (const level of ['error', 'warn'] as const) vi.spyOn(console, level).mockReturnValue()
  cloud = await startInBrowser('admin')
})

afterEach(() => {
  cloud.stop()
  vi.restoreAllMocks()
})

/**
 * Without `exact`, "Create" would also match "Create a Board".
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })

async function openToolbar() {
  const entry = await corvane.service('reader').askLookupEntry('loose-ends/copy+1:0=')
  await render(
    <OverlayRoot>
      <ShareBar entry={entry} isSelected onKeepUnread={() => undefined} />
    </OverlayRoot>,
  )
  // Waits until the toolbar is drawn, so that the tests can press keys or read the buttons at
  // once.
  await expect.element(button('Save to Board')).toBeVisible()
}

/**
 * The labels in the order of the page, read from the `aria-label` that `ShareBarButton` sets.
 */
const listButtons = () => [...document.querySelectorAll('.ShareBar button')].map((one) => one.ariaLabel)

test('four of the services that the user has chosen have a button, those without a connection none', async () => {
  const preferences = corvane.service('preferences')
  await openToolbar()
  const others = ['Save to Board', 'Read later', 'Copy to clipboard', 'Share', 'More services']
  expect(listButtons()).toEqual(['Share to Mastodon', 'Share to LinkedIn', 'Share via email', ...others])

  for (const name of ['enableBluesky', 'enableEvernote', 'enableOneNote', 'enableBuffer', 'enableFacebook']) {
    preferences.setPreference(name, 'yes')
  }
  // The order is that of `rowServices`, not that in which the preferences were set. OneNote is
  // chosen but not offered, so it takes no place. Mastodon, Evernote, Facebook and LinkedIn fill
  // the four, and email, which had a button before, drops out along with Buffer and Bluesky.
  await expect
    .poll(listButtons)
    .toEqual(['Share to Mastodon', 'Save to Evernote', 'Share to Facebook', 'Share to LinkedIn', ...others])
})

test('an article gets a new board, and only one when it could not be saved there at first', async () => {
  await openToolbar()
  await userEvent.keyboard('t')
  await userEvent.keyboard('Bakers ')
  await button('Create a Board').click()
  // The pattern is anchored, so it stops the tagging under `/v3/tags` but not the creation under
  // `/v3/enterprise/tags`. The board therefore exists when the error appears.
  await cloud.setFaults({ path: '^/v3/tags', status: 500 })
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByText('Error: ')).toBeVisible()
  await cloud.setFaults()
  await button('Create').click()
  await expect.element(page.getByRole('option', { name: 'Bakers' })).toHaveTextContent('Saved')
  await expect.element(page.getByRole('combobox')).toHaveFocus()
  const boards: { label: string }[] = await cloud.ask('/v3/enterprise/tags')
  // The second click on "Create" must reuse the board that the first attempt made.
  expect(boards.filter(({ label }) => label === 'Bakers')).toHaveLength(1)
})

test('who has closed the list meanwhile hears that a new board could not be made, and finds its name again', async () => {
  const showError = vi.spyOn(corvane.service('toast'), 'showError')
  await openToolbar()
  await userEvent.keyboard('t')
  await userEvent.keyboard('Bakers')
  await button('Create a Board').click()
  // The delay keeps the creation pending while Escape closes the menu.
  await cloud.setFaults({ path: '^/v3/enterprise/tags', method: 'POST', delay: 300, status: 500 })
  await userEvent.keyboard('{Enter}{Escape}')
  await expect.element(button('Create')).not.toBeInTheDocument()
  await expect.poll(() => showError.mock.lastCall?.[0]).toMatch(/^Error: /)
  await userEvent.keyboard('t')
  // The menu was closed during the creation, so the form was kept and is shown again in place of
  // the list.
  await expect.element(page.getByRole('textbox', { name: 'Board name' })).toHaveValue('Bakers')
})

test('a file that could not be deleted is not gone, and two clicks delete it once', async () => {
  const askDeleteFile = vi.fn().mockRejectedValueOnce(new Error('No')).mockResolvedValue(undefined)
  standInFor('files', { askDeleteFile })
  const onClose = vi.fn()
  await render(
    <OverlayRoot>
      <AnimateModal>
        <DeleteFileModal fileId="minutes" onClose={onClose} />
      </AnimateModal>
    </OverlayRoot>,
  )
  await button('Delete').click()
  // The button becomes usable again once the first, rejected call has been dealt with.
  await expect.element(button('Delete')).toBeEnabled()
  expect(onClose).not.toHaveBeenCalled()
  await button('Delete').dblClick()
  await expect.poll(() => onClose.mock.calls.length).toBe(1)
  // One call failed and one succeeded, so the double click added just one.
  expect(askDeleteFile).toHaveBeenCalledTimes(2)
})

test('a new name for a file stays there until it is stored', async () => {
  const askNameFile = vi.fn().mockRejectedValueOnce(new Error('No')).mockResolvedValue(undefined)
  standInFor('files', { askNameFile })
  await render(
    <OverlayRoot>
      <FilePreviewCard
        fallback="Its text"
        fileId="minutes"
        fileName="final.pdf"
        href="/cloud/media/report.pdf"
      />
    </OverlayRoot>,
  )
  await button('Rename File').click()
  const field = page.getByRole('textbox', { name: 'Rename file' })
  await expect.element(field).toHaveFocus()
  // The dialog ignores keys until its animation ends.
  await expect.poll(() => document.getAnimations()).toEqual([])
  await field.fill('Minutes.pdf')
  await userEvent.keyboard('{Enter}')
  // An enabled button shows that the first attempt is over. The field must still hold the typed
  // name, not "final.pdf".
  await expect.element(button('Save')).toBeEnabled()
  await expect.element(field).toHaveValue('Minutes.pdf')
  await userEvent.keyboard('{Enter}')
  await expect.element(field).not.toBeInTheDocument()
  expect(askNameFile.mock.calls).toEqual(Array(2).fill(['minutes', 'Minutes.pdf']))
})
