/*
 * Checks which stream is suggested before and after the current one. The start helper loads the
 * unread counts first and returns neighbours, which asks for both directions at once and gives the
 * ids as a pair, previous then next. One test follows the sources of a single folder, the other
 * the folders and boards of a team and its member.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../local/cloud/start-services.testing'

afterEach(() => {
  vi.unstubAllGlobals()
})

async function start(member: 'admin' | 'loner') {
  const services = ['collections', 'personalcollections', 'enterprisecollections', 'enterprisetags'] as const
  await startServices(member, ['transitions', 'reader', 'personaltags', ...services], {
    toast: { showMessage() {} },
  })
  const [reader, transitions] = [corvane.service('reader'), corvane.service('transitions')]
  await reader.askUnreadCounts()
  return {
    reader,
    transitions,
    async neighbours(id?: string) {
      const streams = [transitions.askSuggestPreviousStream(id), transitions.askSuggestNextStream(id)]
      return (await Promise.all(streams)).map((stream) => stream?.id)
    },
  }
}

test('sources follow each other through the folders; those without unread articles are passed over', async () => {
  const { neighbours, reader, transitions } = await start('loner')
  const [folder] = await corvane.service('personalcollections').askListCollections()
  const [first, second, third] = folder?.feeds.map(({ id }) => id) ?? []
  const all = 'user/tomas/category/global.all'
  expect(await neighbours(second)).toEqual([first, third])
  expect(await neighbours(first)).toEqual([all, second])

  // Registered before the source is marked as read, so that the event can't fire unheard.
  const changed = new Promise<void>((resolve) => {
    transitions.registerObserver({ onStreamTransitionsChanged: resolve })
  })
  await reader.askMarkStreamAsRead(second ?? '')
  await changed
  // The second source is now skipped from both sides. After the last one comes the stream of all
  // articles, which also stands on both sides of an unknown source.
  expect(await neighbours(third)).toEqual([first, all])
  expect(await neighbours(first)).toEqual([all, third])
  expect(await neighbours('feed/https://unknown.test')).toEqual([all, all])
})

test('folders and boards of the team come first, then those of the user', async () => {
  const { neighbours } = await start('admin')
  const harbour = 'enterprise/halyard/category/harbour'
  const cities = 'user/mira/category/cities'
  const allOfTeam = 'user/mira/category/global.enterprise'
  const [board] = await corvane.service('enterprisetags').askListRankedSubscribedTags()
  // This is the border between the two groups: the team's board lies before the user's first
  // folder.
  expect(await neighbours(cities)).toEqual([board?.id, 'user/mira/category/kitchen'])
  // The first folder has nothing before it and is its own previous stream.
  expect((await neighbours(harbour))[0]).toBe(harbour)
  expect(await neighbours('user/mira/category/global.uncategorized')).toEqual([
    'user/mira/category/work',
    allOfTeam,
  ])
  expect(await neighbours()).toEqual([harbour, allOfTeam])
  expect(await neighbours(allOfTeam)).toEqual([allOfTeam, allOfTeam])
})
