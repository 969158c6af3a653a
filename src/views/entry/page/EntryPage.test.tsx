/*
 * Drives the article page in a real browser, with keys and clicks, against a cloud whose answers
 * can be delayed or made to fail. Each test opens an article from a list and then checks what the
 * reader sees, what the entries record or which page is asked for. Most of the waiting is done by
 * polling, since reading state, loading and saving settle after the key or click that caused them.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { pageRoute } from '../../../model/address/page-route'
import type { JSONEntry } from '../../../model/entry/entry'
import { openArticle } from './open-article.testing'

beforeEach(() => {
  // Some tests make requests fail on purpose, and their errors would otherwise fill the output.
  vi.spyOn(console, 'error').mockReturnValue()
})

/**
 * Locators look the element up at each use, so this one still holds after another article has
 * taken the page.
 */
const title = page.getByRole('heading', { level: 1 })
/**
 * The exact match matters where one label contains another, as "Instapaper" and "Saved to
 * Instapaper" do.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })

test('who leaves an article has read it, for as long as it was open, or keeps it unread', async () => {
  // Places count from zero, so 2 opens the third article and leaves a fourth to move on to.
  const { entries, listPages, untilSelected } = await openArticle({ place: 2 })
  const [, , third, fourth] = entries
  expect(third?.isRead()).toBe(false)
  await untilSelected()
  await userEvent.keyboard('j')
  await expect.element(title).toHaveTextContent(String(fourth?.getTitle()))
  await expect.poll(() => third?.isRead()).toBe(true)
  expect(third?.readTime).toBeGreaterThan(1000)

  // Somebody sets the clock back meanwhile.
  const clock = vi.spyOn(Date, 'now').mockReturnValue(0)
  // Putting the app in the background counts as leaving the article, although its page stays open.
  const leaveApp = () => corvane.service('tabsManager').broadcastAppStateChange(false)
  leaveApp()
  clock.mockRestore()
  expect(fourth?.isRead()).toBe(true)
  // With the clock at 0 the article seems to be left before it was opened; the time must come out
  // as 0, not as a negative number.
  expect(fourth?.readTime).toBe(0)

  await button('More options').click()
  await button('Mark as unread').click()
  // The phone may end the app before the article is closed.
  leaveApp()
  expect(fourth?.isRead()).toBe(false)
  // Closing is a second way to leave, and must not undo the choice to keep the article unread.
  await listPages().at(-1)?.pageManager.askClose()
  expect(fourth?.isRead()).toBe(false)
})

test('Escape closes what lies over an article, and then the article', async () => {
  const { listPages } = await openArticle()
  await button('More options').click()
  const option = button('Mark as unread')
  await expect.element(option).toBeVisible()
  await userEvent.keyboard('{Escape}')
  await expect.element(option).not.toBeInTheDocument()
  const readState = () => listPages().at(-1)?.pageData.state
  // The first Escape belongs to the drawer alone; the page must still be there for the second.
  expect(readState()).not.toBe('closing')
  await userEvent.keyboard('{Escape}')
  await expect.poll(readState).toBe('closing')
})

test('an article reached by key has a header of its own, whatever comes late or fails', async () => {
  const { cloud, entries } = await openArticle({ place: 0 })
  const [first, second, third] = entries.map((entry) => entry.id)
  const reader = corvane.service('reader')
  // The first article is saved so that its header differs from the next one's, which shows whether
  // the header really changed.
  await reader.askToggleEntryQuicklisted(String(first))
  const readLater = button('Read later')
  await expect.element(readLater).toHaveAttribute('aria-pressed', 'true')

  reader.askReset()
  const path = (id = '') => `/entries/${encodeURIComponent(id)}`
  // The second article answers after a second and the third fails at once, so the second arrives
  // when the third is already on the page.
  await cloud.setFaults({ path: path(second), delay: 1000 }, { path: path(third), status: 500 })
  await userEvent.keyboard('j')
  // The second article is still loading here, yet the button must already speak for it and not for
  // the first.
  await expect.element(readLater).toHaveAttribute('aria-pressed', 'false')
  await userEvent.keyboard('{ArrowRight}')
  await expect.element(page.getByText(/^Error: /)).toBeVisible()
  // The second article has loaded meanwhile, and must not take the error's place.
  await expect.poll(() => reader.lookupEntry(String(second))).toBeTruthy()
  await expect.element(page.getByText(/^Error: /)).toBeVisible()
  // Without the faults, "Reload" can succeed for the same article.
  await cloud.setFaults()
  await button('Reload').click()
  await expect.element(title).toHaveTextContent(String(entries[2]?.getTitle()))
  await userEvent.keyboard('k')
  await expect.element(title).toHaveTextContent(String(entries[1]?.getTitle()))
})

test('nothing is shown as saved that the cloud has refused', async () => {
  const { cloud } = await openArticle()
  const showError = vi.spyOn(corvane.service('toast'), 'showError')
  // The delay leaves time to see the button pressed before the refusal takes that back.
  await cloud.setFaults({ method: 'PUT', path: '/v3/tags/', status: 500, delay: 300 })
  const readLater = button('Read later')
  await readLater.click()
  await expect.element(readLater).toHaveAttribute('aria-pressed', 'true')
  await expect.element(readLater).toHaveAttribute('aria-pressed', 'false')
  expect(showError).toHaveBeenCalledOnce()
})

test('a button that saves an article elsewhere keeps the focus meanwhile, and says that it has done so', async () => {
  const { cloud } = await openArticle({ member: 'editor' })
  await cloud.setFaults({ path: '/v3/instapaper/', delay: 300 })
  await expect.element(button('Instapaper')).toBeVisible()
  button('Instapaper').element().focus()
  await userEvent.keyboard('{Enter}')
  // `aria-disabled` leaves the button focusable, whereas the native `disabled` attribute would
  // take it out of reach of the keyboard.
  await expect.element(button('Instapaper')).toHaveAttribute('aria-disabled', 'true')
  await expect.element(button('Saved to Instapaper')).toHaveFocus()
})

test('who has no account is invited to one in place of saving, judging and muting, and comes back', async () => {
  const { entries } = await openArticle({ member: 'editor' })
  // The flow is replaced so that an invitation is recorded without leaving the article.
  const startFlow = vi.spyOn(corvane.service('auth'), 'startFlow').mockReturnValue()
  await expect.element(button('Instapaper')).toBeVisible()
  // The account disappears after the page has been drawn with its buttons, so the checks have to
  // happen at the press.
  vi.spyOn(corvane, 'getUserId').mockReturnValue(undefined)
  for (const name of [/^Evernote/, /^Instapaper/, /to a board$/, 'Less like this'])
    await page.getByRole('button', { name }).click()
  // The selection needs a text node, which exists once the article's body has been drawn.
  const text = await vi.waitUntil(() => document.querySelector('.entryBody p')?.firstChild)
  getSelection()?.setBaseAndExtent(text, 0, text, 5)
  corvane.service('sharedMenu').onMute()
  const goal = ['signup', pageRoute('entry', entries[1]?.id)]
  // Four buttons and one muting make five calls, each with the address of this article to come
  // back to.
  expect(startFlow.mock.calls).toEqual([goal, goal, goal, goal, goal])
})

test('selected words are muted in the folder of the article, or in one that the reader picks', async () => {
  const { entries } = await openArticle()
  const tabsManager = corvane.service('tabsManager')
  const askOpenNewPage = vi.spyOn(tabsManager, 'askOpenNewPage').mockResolvedValue()
  const askBack = vi.spyOn(tabsManager, 'askBack').mockResolvedValue()
  const text = await vi.waitUntil(() => document.querySelector('.entryBody p')?.firstChild as Text)
  // Selects the given number of characters from the start of the paragraph, then mutes them as the
  // shared menu would.
  const mute = (length: number) => {
    getSelection()?.setBaseAndExtent(text, 0, text, length)
    corvane.service('sharedMenu').onMute()
  }
  const form = (streamId: string, streamLabel: string | undefined, term: string) => [
    'muteFilterForm',
    { props: { initialFilter: { streamId, streamLabel, term: { text: term } } } },
  ]
  const [first = '', second = ''] = text.data.split(' ')
  mute(first.length)
  expect(askOpenNewPage.mock.lastCall).toEqual(form('user/mira/category/global.all', undefined, first))

  // With neither a stream nor a collection to go by, the page has to ask for a folder.
  const entry = entries[1] as JSONEntry
  vi.spyOn(entry, 'getViaStreamId').mockReturnValue(undefined)
  vi.spyOn(entry, 'listEnterpriseCollections').mockReturnValue([])
  // The length covers both words and the space between: "The harbour" would be 3 + 1 + 7 = 11.
  mute(`${first} ${second}`.length)
  const [route, options] = askOpenNewPage.mock.lastCall ?? []
  expect(route).toBe('selectCollection')
  const pick = options?.props?.onCollectionSelect as ((folder: object) => Promise<void>) | undefined
  await pick?.({ streamId: 'folder', label: 'Ferries' })
  expect(askBack).toHaveBeenCalledWith({ skipAnimation: true })
  // A phrase of two words goes into the form in quotation marks, while the single word above went
  // in bare.
  expect(askOpenNewPage.mock.lastCall).toEqual(form('folder', 'Ferries', `"${first} ${second}"`))
})
