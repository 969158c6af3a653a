import { expect, onTestFinished, test, vi } from 'vitest'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { JSONEntry } from '../../../model/entry/entry'
import { PageManager } from '../../../navigation/page-manager'
import { parseRoute } from '../../../navigation/route'
import { TabManager } from '../../../navigation/tab-manager'
import { rehearseArticle } from './rehearse-article'

test('an article is rehearsed without a trace, also one that can not be drawn', async () => {
  const cloud = await startInBrowser('admin')
  onTestFinished(() => cloud.stop())
  const stream = `user/${corvane.getUserId()}/category/global.all`
  const { entries } = await corvane.service('reader').askMoreEntries(stream, {}, 10)
  const list = new PageManager(new TabManager('start', () => {}), () => null, parseRoute('blank'))
  const field = document.body.appendChild(document.createElement('input'))
  field.focus()
  const before = document.body.innerHTML
  const listRead = () => entries.map((entry) => entry.isRead())
  const readBefore = listRead()
  // The browser's list of requests may be full.
  performance.clearResourceTimings()
  const startedAt = performance.now()

  const getTitle = vi.spyOn(JSONEntry.prototype, 'getTitle')
  onTestFinished(() => getTitle.mockRestore())
  for (const entry of entries) {
    list.getNavigo().setEntries([entry])
    // A publisher's text that stops the browser would do so at every start.
    const getContent = vi.spyOn(entry, 'getContent')
    await rehearseArticle(list)
    expect(getContent).not.toHaveBeenCalled()
  }
  expect(getTitle).toHaveBeenCalled()
  // Nor may a colleague's note do so.
  getTitle.mockClear()
  const [first] = entries as [JSONEntry]
  vi.spyOn(first, 'listAnnotations').mockReturnValue([{ id: 'long', comment: 'Hi\n\n'.repeat(9000) }])
  list.getNavigo().setEntries([first])
  await rehearseArticle(list)
  expect(getTitle).not.toHaveBeenCalled()

  list.getNavigo().setEntries(entries)
  getTitle.mockImplementation(() => {
    throw new Error('no title')
  })
  await expect(rehearseArticle(list)).rejects.toThrow('no title')

  // By then an open article has asked for its pictures and for what is related to it.
  await new Promise((resolve) => setTimeout(resolve, 800))

  // Who is in the team the app has asked for by itself. The writers of short notes may show their pictures.
  const asked = performance
    .getEntriesByType('resource')
    .filter(
      ({ name, startTime }) => startTime > startedAt && !/enterprise\/users|pictures\/people/.test(name),
    )
  expect(asked.map(({ name }) => name)).toEqual([])
  expect(listRead()).toEqual(readBefore)
  expect(document.body.innerHTML).toBe(before)
  expect(document.activeElement).toBe(field)
})
