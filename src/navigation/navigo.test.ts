/*
 * Runs `Navigo` against a real `TabsManager` and fake services. The tests share one list of three
 * articles with an advertisement after the first. They cover stepping through it, marking as read
 * with the move to the next stream, and opening an article's web page. What the user would see is
 * read from the stack of pages, so `['start', 'my']` means that nobody has left the start page.
 */
import { expect, test, vi } from 'vitest'
import { makeEntry } from '../model/entry/fake-entry.testing'
import { listShownPages, startApp } from './fake-app.testing'
import type { ListedRow, StreamInfo } from './navigo'

/**
 * The class in the content is what makes the entry a newsletter.
 */
const article = (id: string, isNewsletter = false) => {
  const content = { content: isNewsletter ? '<div class="rarozare--newsletter">News</div>' : '' }
  return makeEntry({ id, canonicalUrl: `https://a.test/${id}`, content })
}
const advertisement: ListedRow = { id: 'bsa-ad' }
/**
 * Sorted like this and not limited to important articles, the stream is marked as a whole.
 */
const newest: StreamInfo = { streamId: 'feed/a', sort: 'newest', importantOnly: false }
/**
 * The sort "best" alone is enough to have the listed articles marked one by one by their ids.
 */
const best: StreamInfo = { ...newest, sort: 'best' }

async function openList() {
  const services = await startApp()
  const page = services.tabsManager.getState().tabPages.start?.[0]
  if (!page) throw new Error('no start page')
  const navigo = page.pageManager.getNavigo()
  navigo.setEntries([article('a'), advertisement, article('b'), article('c', true)])
  return { ...services, navigo }
}

test('steps from article to article, over what is sponsored', async () => {
  const { navigo } = await openList()
  // An unknown id has index -1: the next article is then searched from index 0, while nothing lies
  // before it.
  expect(['a', 'c', 'gone'].map((id) => navigo.getNextEntry(id)?.id)).toEqual(['b', undefined, 'a'])
  expect(['a', 'b', 'gone'].map((id) => navigo.getPreviousEntry(id)?.id)).toEqual([undefined, 'a', undefined])

  const neighbours = () => [navigo.lookupPreviousEntry()?.id, navigo.lookupNextEntry()?.id]
  // With nothing selected, there is a way forward to the first article but none back.
  expect(neighbours()).toEqual([undefined, 'a'])
  navigo.selectEntry('b')
  expect(neighbours()).toEqual(['a', 'c'])
  navigo.selectEntry('gone')
  // The selected article has left the list, so going back starts at its end.
  expect(neighbours()).toEqual(['c', 'a'])

  // Unlike the steps, lists of ids include the advertisement.
  expect(navigo.listEntryIdsBefore('b')).toEqual(['a', 'bsa-ad'])
  // Runs backwards from the end and includes the article itself.
  expect(navigo.listEntryIdsAfter('b')).toEqual(['c', 'b'])
  expect([...navigo.listEntryIdsBefore('gone'), ...navigo.listEntryIdsAfter('gone')]).toEqual([])
})

test('a stream that is marked as read makes way for the next one without waiting for the server', async () => {
  const { navigo, reader, tabsManager } = await openList()
  navigo.setStreamInfo(newest)
  navigo.setNextStreamInfo({ id: 'feed/b' })
  // This promise never settles, so the test would hang if the marking of a whole stream were
  // awaited.
  reader.askMarkStreamAsRead.mockReturnValue(new Promise(() => {}))
  const onDone = vi.fn()
  await navigo.askMarkAllAsRead(onDone)
  expect(listShownPages(tabsManager).at(-1)).toBe('subscription/feed%2Fb')
  // The view has been left, so it has nothing to load.
  expect(onDone).not.toHaveBeenCalled()
})

test('where a list is a choice from the stream, only its articles are marked and counted', async () => {
  const { navigo, reader, tabsManager, toast } = await openList()
  navigo.setStreamInfo(best)
  // Unread articles remain in the stream, which keeps the page open and lets `onDone` load them.
  reader.getStreamUnreadCount.mockReturnValue(7)
  const onDone = vi.fn()
  await navigo.askMarkAllAsRead(onDone)
  // Three of the four rows: the advertisement is not counted.
  expect(toast.showMessage).toHaveBeenCalledWith('3 articles marked as read')
  expect(reader.askMarkEntriesAsRead).toHaveBeenCalledWith(['a', 'b', 'c'], { contextStream: 'feed/a' })
  expect(onDone).toHaveBeenCalledOnce()
  expect(listShownPages(tabsManager)).toEqual(['start', 'my'])
})

test('a stream that could not be marked stays', async () => {
  const { navigo, reader, tabsManager, toast, inAppReview } = await openList()
  // Keeps the expected error out of the test output.
  vi.spyOn(console, 'error').mockReturnValue()
  navigo.setStreamInfo(newest)
  navigo.setNextStreamInfo({ id: 'feed/b' })
  reader.askMarkStreamAsRead.mockRejectedValue(new Error('no connection'))
  const onDone = vi.fn()
  // With a time given, the marking is partial and is awaited, so a failure ends it before the move
  // to `feed/b`.
  await navigo.askMarkStreamAsRead('feed/a', Date.now(), onDone)
  expect(toast.showError).toHaveBeenCalledWith('Error no connection')
  expect(onDone).not.toHaveBeenCalled()
  expect(listShownPages(tabsManager)).toEqual(['start', 'my'])

  // Nobody waits for a whole stream, but the store asks only those for whom it has worked.
  await navigo.askMarkStreamAsRead('feed/a')
  expect(inAppReview.showInAppReview).not.toHaveBeenCalled()
  reader.askMarkStreamAsRead.mockResolvedValue(undefined)
  await navigo.askMarkStreamAsRead('feed/a')
  expect(inAppReview.showInAppReview).toHaveBeenCalledOnce()
})

test('whoever opened an article meanwhile is not taken away from it', async () => {
  const { navigo, reader, tabsManager } = await openList()
  navigo.setStreamInfo(newest)
  // Opens an article while the marking is under way. The fake unread count is 0, so only the check
  // for the current page can hold back the move.
  reader.askMarkStreamAsRead.mockImplementation(() => tabsManager.askOpenNewPage('entry/b'))
  const onDone = vi.fn()
  await navigo.askMarkStreamAsRead('feed/a', Date.now(), onDone)
  expect(onDone).toHaveBeenCalledOnce()
  expect(listShownPages(tabsManager)).toEqual(['start', 'my', 'entry/b'])
})

test('opens the page that an article came from', async () => {
  const { navigo, toast, tabsManager } = await openList()
  // Stubbed, so that no address is really opened.
  const openUrl = vi.spyOn(tabsManager, 'askOpenExternalUrl').mockResolvedValue()
  // Nothing is selected yet, which gives the first of the two messages.
  await navigo.viewOriginalEntry()
  navigo.selectEntry('c')
  await navigo.viewOriginalEntry()
  expect(toast.showMessage.mock.calls).toEqual([
    ['Select an article first'],
    ['Newsletter articles do not have a web page'],
  ])
  navigo.selectEntry('a')
  await navigo.viewOriginalEntry()
  // Exactly once also proves that the two earlier attempts opened nothing.
  expect(openUrl).toHaveBeenCalledExactlyOnceWith('https://a.test/a')
})
