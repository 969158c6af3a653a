/*
 * Checks the sections of the Today page against a local cloud: their order, the effect of reading
 * a folder, and the special cases of one folder, no folder and very many. Sections depend on the
 * unread counts of the reader service, so a change made directly in the cloud shows up after those
 * counts are refreshed.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../local/cloud/start-services.testing'
import type { StreamSection } from './today'

afterEach(() => {
  vi.unstubAllGlobals()
})

const folders = ['collections', 'personalcollections', 'enterprisecollections'] as const
const labelsOf = (sections: StreamSection[]) => sections.map(({ label }) => label)

test('folders with unread articles are sections, in the order of the user, after what matters most', async () => {
  const cloud = await startServices('admin', [
    'today',
    'reader',
    'enterprisetags',
    'personaltags',
    ...folders,
  ])
  const today = corvane.service('today')
  // Names two folders only. The others are expected after them.
  const order = ['science', 'kitchen'].map((name) => `user/mira/category/${name}`)
  corvane.service('preferences').setPreference('categoriesOrderingId', JSON.stringify(order))
  expect(await today.askListPersonalSections()).toMatchObject([
    { label: 'Priority', streamId: 'user/mira/category/global.all', importantOnly: true },
    ...['Science', 'Kitchen', 'Cities', 'Slow news', 'Work', 'Uncategorized'].map((label) => ({ label })),
  ])
  const read = { action: 'markAsRead', type: 'categories', categoryIds: ['user/mira/category/kitchen'] }
  // Goes past the reader service, which therefore has to refresh its counts before the folder
  // disappears.
  await cloud.ask('/v3/markers', { method: 'POST', body: { ...read, asOf: Date.now() } })
  await corvane.service('reader').askRefreshUnreadCounts()
  expect(labelsOf(await today.askListPersonalSections())).not.toContain('Kitchen')
  expect(await today.askListEnterpriseSections()).toMatchObject([
    { label: 'Saved by your team', streamId: 'user/mira/tag/global.enterprise' },
    { label: 'Priority', streamId: 'user/mira/category/global.enterprise', importantOnly: true },
    { label: 'Harbour project' },
  ])
})

test('who has a single folder gets its sources, who has none gets nothing, and nobody gets more than fifty', async () => {
  await startServices('loner', ['today', 'reader', ...folders])
  const today = corvane.service('today')
  const sections = await today.askListPersonalSections()
  // The folder itself is not listed, but its sources are, still after the priority section.
  expect(labelsOf(sections)).toEqual(['Priority', 'Lantern Street', 'The Slow Signal', 'Tidewright'])

  await startServices('newcomer', ['today', 'reader', ...folders])
  // Even the priority section is left out, since it needs at least one folder.
  expect(await corvane.service('today').askListPersonalSections()).toEqual([])

  const many = Array.from({ length: 60 }, (_, place) => ({ id: `${place}`, label: `${place}` }))
  await startServices('loner', ['today'], {
    personalcollections: { askListRankedCollections: async () => many },
    reader: { askUnreadCounts: async () => new Map(many.map(({ id }) => [id, { id, count: 1 }])) },
  })
  // The limit of 50 cuts the 60 unread folders before the priority section is put in front: 1 + 50
  // = 51.
  expect(labelsOf(await corvane.service('today').askListPersonalSections())).toHaveLength(51)
})
