import { QueryClientProvider } from '@tanstack/react-query'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { parseSidePeek } from '../../../model/address/side-peek'
import { queryClient } from '../../../services/queries/query-client'
import { webRouter } from '../../../services/queries/web-router'
import { OverlayRoot } from '../../../ui/kit/overlay/OverlayRoot'
import '../../../ui/theme/theme.css'
import { Article } from '../Article'
import { standInFor } from '../stand-in-for.testing'

/**
 * Replaced before each test and stopped after it.
 */
let cloud: Awaited<ReturnType<typeof startInBrowser>>

beforeEach(async () => {
  cloud = await startInBrowser('admin')
})

// The spies sit on services and on the router, which tests share, so they must be undone for the
// next test.
afterEach(() => {
  cloud.stop()
  vi.restoreAllMocks()
})

/**
 * Looks up the entries by name and renders them one below the other in a single scrolling box, in
 * the order of the names. Tests with two articles can thus check that the menu belongs to the one
 * selected.
 */
async function open(...names: string[]) {
  const reader = corvane.service('reader')
  const entries = await Promise.all(names.map((name) => reader.askLookupEntry(`loose-ends/${name}+1:0=`)))
  await render(
    <QueryClientProvider client={queryClient}>
      <OverlayRoot>
        <div style={{ height: '100vh', overflow: 'auto' }}>
          {entries.map((entry) => (
            <Article key={entry.id} entry={entry} isInlined onKeepUnread={() => undefined} />
          ))}
        </div>
      </OverlayRoot>
    </QueryClientProvider>,
  )
}

/**
 * Rows have the role `menuitem`, so they are found by their visible label.
 */
const row = (name: string | RegExp) => page.getByRole('menuitem', { name })

test('selected words are searched, muted and clipped as they were when the menu opened', async () => {
  // Opening a sheet navigates. The mock keeps the page where it is and records the call, from
  // which `readSheet` takes the sheet.
  const navigate = vi.spyOn(webRouter, 'navigate').mockReturnValue()
  const askClipEntry = vi.spyOn(corvane.service('evernote'), 'askClipEntry').mockResolvedValue()
  await open('copy', 'everything')
  // The router gets `search` as a function of the old parameters. It is called here with none, and
  // its `s` is parsed back into the props of the sheet.
  const readSheet = () => {
    const { s } = navigate.mock.lastCall?.[0].search?.({}) ?? {}
    return parseSidePeek(String(s))?.sidePeekProps
  }
  // Has spaces and no double quotes, so the search is expected to put it in quotes.
  const words = 'Found at Tidewright: kelp forests are moving north faster than the maps.'
  const text = page.getByText(words)

  await text.tripleClick()
  await expect.element(row(`Share to X (${words.length} chars)`)).toBeVisible()
  await row('Search Tandro').click()
  expect(readSheet()).toMatchObject({
    beyondSearchOptions: { layers: [{ type: 'matches', parts: [{ text: `"${words}"` }] }] },
  })
  // Choosing a row also closes the menu.
  await expect.element(row('Search Tandro')).not.toBeInTheDocument()

  // Of the other article, by keyboard.
  await page.getByText('Somebody broke into it').tripleClick({ position: { x: 60, y: 10 } })
  // With this row present, three presses of the down arrow reach the third row, which mutes.
  // Without it they would land one row further.
  await expect.element(row('Highlight')).toBeVisible()
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{ArrowDown}{Enter}')
  await expect.poll(readSheet).toMatchObject({ initialPhrase: 'Orrin and Corrie share a crane.' })

  // The next events imitate a drag that starts outside the article and ends in it. The release
  // inside is enough for the selection to be read.
  const paragraph = page.getByText('Somebody broke into it').element()
  // Begun in the margin.
  document.body.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }))
  getSelection()?.selectAllChildren(paragraph)
  paragraph.dispatchEvent(new MouseEvent('mouseup', { bubbles: true }))
  await row('Clip to Evernote').click()
  const [entryId, { selection = '' } = {}] = askClipEntry.mock.lastCall ?? []
  expect(entryId).toBe('loose-ends/everything+1:0=')
  expect(selection).toMatch(/Orrin.*192.0.2.44.*steps/)
  // Icons that the app puts between the words must not be clipped with them.
  expect(selection).not.toContain('svg')

  // Escape is a shortcut for closing, and Tab moves the focus away from the text. The menu has to
  // go in both cases.
  for (const key of ['{Escape}', '{Tab}']) {
    await text.tripleClick()
    await expect.element(row('Search Tandro')).toBeVisible()
    await userEvent.keyboard(key)
    await expect.element(row('Search Tandro')).not.toBeInTheDocument()
  }
  corvane.service('preferences').setPreference('contextualMenu', 'no')
  await text.tripleClick()
  // The selection is read in a timeout after the mouse is released. An immediate check would pass
  // even if the menu were about to open.
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(row('Search Tandro').query()).toBeNull()
})

// Covers the two moments at which the menu could come back or stay by mistake.
test('a double click on a row is no new selection, and Escape closes the menu also while a name is typed', async () => {
  // Without sections the panel offers to create one, and `setUpSharing` has to return true for the
  // panel to appear at all.
  standInFor('oneNote', { askSections: async () => [], setUpSharing: () => true })
  const askClipEntry = vi.spyOn(corvane.service('evernote'), 'askClipEntry').mockResolvedValue()
  await open('long-french')
  const text = page.getByText(/^Behind the counter/)
  await text.click({ clickCount: 3, position: { x: 10, y: 10 } })
  // The first click closes the menu, so the second press lands on the text beneath. It must
  // neither open the menu again nor clip a second time.
  await row('Clip to Evernote').dblClick()
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(row('Clip to Evernote').query()).toBeNull()
  expect(askClipEntry).toHaveBeenCalledOnce()

  await text.click({ clickCount: 3, position: { x: 10, y: 10 } })
  await row('Save to OneNote').click()
  await row('Create New Section').click()
  const name = page.getByRole('textbox', { name: 'Name of the new section' })
  // From here on the key goes to the text field, so it is the panel's own `onKeyDown` that has to
  // close the menu.
  await expect.element(name).toHaveFocus()
  await userEvent.keyboard('{Escape}')
  await expect.element(name).not.toBeInTheDocument()
})

test('a translation that ends early is completed when somebody asks, and its beginning stays until then', async () => {
  // Fails on the first request and succeeds on later ones, so the same button can be tried twice.
  const askTranslate = vi.fn().mockRejectedValueOnce(new Error('Too busy')).mockResolvedValue({
    content: '<p>All of it.</p><img src="x" onerror="hacked = true">',
  })
  standInFor('aiActions', { askTranslate })
  const showError = vi.spyOn(corvane.service('toast'), 'showError').mockReturnValue()
  await open('long-french')
  const ask = page.getByRole('button', { name: 'View full translation' })
  await ask.click()
  // The failure is reported once, and the partial translation is still there for another attempt.
  await expect.poll(() => showError.mock.calls.length).toBe(1)
  await expect.element(page.getByText(/^Behind the counter/)).toBeVisible()
  await ask.click()
  await expect.element(page.getByText('All of it.')).toBeVisible()
  await expect.element(ask).not.toBeInTheDocument()
  // The answer contains an `onerror` attribute, which must not reach the page.
  expect(document.querySelector('[onerror]')).toBeNull()

  // Going back shows the French heading and drops the completed translation from the page.
  await page.getByRole('button', { name: 'Show original' }).click()
  await expect.element(page.getByRole('heading', { level: 1 })).toHaveTextContent(/^La boulangère/)
  await expect.element(page.getByText('All of it.')).not.toBeInTheDocument()
})
