/*
 * Runs the dislike menu in a browser against a cloud that is started afresh for each test, and
 * checks what reaches the services behind it. Each test takes an article, fetched or made up,
 * renders the menu and clicks a row by its name. The outcome is read from the toasts, the entry's
 * feedback, the list of mute filters or the form that is opened. Requests go on after the click,
 * so checks on them have to wait or poll.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { startInBrowser } from '../../../local/cloud/start-in-browser.testing'
import type { JSONEntry } from '../../model/entry/entry'
import { makeEntry } from '../../model/entry/fake-entry.testing'
import { LessLikeThisSelector } from './LessLikeThisSelector'
import { muteHost, unmuteHost } from './mute-article'

/**
 * Without exact, a name would also match any longer one that contains it.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })
const onClose = vi.fn()
let cloud: Awaited<ReturnType<typeof startInBrowser>>

beforeEach(async () => {
  cloud = await startInBrowser('admin')
})

afterEach(() => {
  cloud.stop()
  // The tests share onClose, so calls left over from one would break toHaveBeenCalledOnce in the
  // next.
  vi.clearAllMocks()
})

async function askArticle(): Promise<JSONEntry> {
  const { entries } = await corvane.service('reader').askMoreEntries('user/mira/category/science', {}, 20)
  // The cast hides an undefined result, so the category has to hold a prioritized article.
  return entries.find((entry) => entry.isPrioritized()) as JSONEntry
}

test('the menu closes at once, and thanks only when the cloud has the answer', async () => {
  const toast = corvane.service('toast')
  const [showMessage, showError] = [vi.spyOn(toast, 'showMessage'), vi.spyOn(toast, 'showError')]
  const entry = await askArticle()
  await render(<LessLikeThisSelector entry={entry} onClose={onClose} />)
  await cloud.setFaults({ path: '^/v3/entries/feedback', status: 403 })
  await button('Duplicated article').click()
  expect(onClose).toHaveBeenCalledOnce()
  // The error has to come first: before the answer, the check that no thanks were shown would pass
  // for any outcome.
  await vi.waitFor(() => expect(showError).toHaveBeenCalledOnce())
  expect(showMessage).not.toHaveBeenCalled()
  expect(entry.getFeedback()).toBeUndefined()

  await cloud.setFaults()
  await button('Duplicated article').click()
  await vi.waitFor(() => expect(showMessage).toHaveBeenCalledWith('Feedback collected'))
  expect(entry.getFeedback()).toEqual({ reason: 'duplicate', description: entry.id })
})

test('of what a news search finds, a whole site can be muted, and is no more once that is taken back', async () => {
  const { id } = await askArticle()
  const entry = makeEntry({
    id,
    origin: { streamId: 'feed/https://news.google.com/rss/search?q=tides' },
    alternate: [{ href: 'https://www.marl.example:80/tides' }],
    categories: [{ id: 'user/mira/category/science' }],
  })
  await render(<LessLikeThisSelector entry={entry} onClose={onClose} />)
  await button('Mute marl.example').click()
  const askTerms = async () => {
    const filters = await corvane.service('personalmutefilters').askListFilters({ forceRefresh: true })
    return filters.map(({ streamId, term }) => [streamId, term.text])
  }
  // The filter applies to global.all, though the article is in the science category.
  const filter = ['user/mira/category/global.all', 'site:marl.example']
  await expect.poll(askTerms).toContainEqual(filter)
  // When another article of the site is disliked, the filter is there already.
  const other = makeEntry({ id: 'other', categories: [{ id: 'user/mira/category/science' }] })
  await muteHost(other, 'marl.example')
  // This article's mute added no filter, so taking it back has to leave the first article's filter
  // alone.
  await unmuteHost(other.id, 'marl.example')
  expect(await askTerms()).toContainEqual(filter)
  await unmuteHost(entry.id, 'marl.example')
  expect(await askTerms()).not.toContainEqual(filter)
})

test('topics can be muted that are neither muted nor wanted', async () => {
  const askOpenNewPage = vi.spyOn(corvane.service('tabsManager'), 'askOpenNewPage').mockResolvedValue()
  const topic = (name: string) => ({
    id: `nlp/f/topic/${name}`,
    label: name,
    salienceLevel: 'about' as const,
    score: 0.5,
  })
  const streamId = 'user/mira/category/science'
  // Saved before the menu is rendered, because the menu asks for the filters when it appears.
  await corvane.service('personalmutefilters').askSave({ streamId, term: topic('muted') })
  // Of the four topics, "muted" has a filter, "wanted" is in the priority's search terms, and the
  // two "tides" have to become one row, or the click below would find two buttons.
  const entry = makeEntry(
    {
      commonTopics: ['muted', 'wanted', 'tides', 'tides'].map(topic),
      priorities: [{ id: 'p', searchTerms: { parts: [topic('wanted')] } }],
    },
    { viaStreamId: streamId },
  )
  await render(<LessLikeThisSelector entry={entry} onClose={onClose} />)
  await button('tides').click()
  const initialFilter = { streamId, term: expect.objectContaining({ id: 'nlp/f/topic/tides' }) }
  expect(askOpenNewPage).toHaveBeenCalledExactlyOnceWith('muteFilterForm', { props: { initialFilter } })
  await expect.element(button('muted')).not.toBeInTheDocument()
})
