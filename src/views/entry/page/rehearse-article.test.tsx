import { expect, onTestFinished, test, vi } from 'vitest'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import type { JSONEntry } from '../../../model/entry/entry'
import { PageManager } from '../../../navigation/page-manager'
import { parseRoute } from '../../../navigation/route'
import { TabManager } from '../../../navigation/tab-manager'
import { rehearseArticle, rehearseFirst } from './rehearse-article'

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
  const startedAt = performance.now()
  // Laid out at every start, they could stop the app each time.
  const publisherStyles: Element[] = []
  const drawing = '<svg style="color: red"></svg><div data-type="video"></div>'
  vi.spyOn(entries[0] as JSONEntry, 'getContent').mockReturnValue(drawing)
  vi.spyOn(HTMLElement.prototype, 'getBoundingClientRect').mockImplementation(function (this: HTMLElement) {
    publisherStyles.push(...this.querySelectorAll('.entryBody :is(svg, [style])'))
    return new DOMRect()
  })

  for (const entry of entries) {
    const getTitle = vi.spyOn(entry, 'getTitle')
    await rehearseArticle(entry, list)
    expect(getTitle).toHaveBeenCalled()
    getTitle.mockImplementation(() => {
      throw new Error('no title')
    })
    await expect(rehearseArticle(entry, list)).rejects.toThrow('no title')
  }
  expect(publisherStyles).toEqual([])
  // Both can no longer be drawn, but the first one is so long that nobody tries.
  list.getNavigo().setEntries(entries.slice(0, 2))
  vi.spyOn(entries[0] as JSONEntry, 'getContent').mockReturnValue('<p>'.repeat(60_000))
  vi.mocked((entries[1] as JSONEntry).getTitle).mockImplementation(() => {
    throw new Error('the second')
  })
  await expect(rehearseFirst(list)).rejects.toThrow('the second')

  // By then an open article has asked for its pictures and for what is related to it.
  await new Promise((resolve) => setTimeout(resolve, 800))

  // Who is in the team, and what they look like, the app has asked for by itself.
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
