import { existsSync } from 'node:fs'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { fakeCloud } from '../../core/base/fake-cloud'
import { Net } from '../../core/base/net'
import { Discover } from './discover'
import { topicCatalogue } from './topic-catalogue'

beforeEach(() => vi.stubGlobal('corvane', { service: () => new Net() }))

afterEach(() => vi.unstubAllGlobals())

test('topics get what the cloud knows of them, once for each key', async () => {
  const sent = fakeCloud(({ url }) => {
    const keys = decodeURIComponent(new URL(url).pathname.split('/').at(-1) ?? '').split(',')
    return Response.json(keys.map((key) => ({ label: 'other', size: 7, topFeedInfo: { id: `feed/${key}` } })))
  })
  const discover = new Discover()

  const sections = await discover.askDefaultTopics('mobile-pt')
  expect(sections?.[0]?.topics[5]).toEqual({
    label: 'Política',
    topicId: 'política',
    key: 'pt:política',
    visual: 'politics-featured',
    size: 7,
    featured: { id: 'feed/pt:política' },
    topFeedInfo: { id: 'feed/pt:política' },
  })
  expect(await discover.askDefaultTopics('mobile-pt')).toBe(sections)
  expect(await discover.askDefaultTopics('mobile-xx')).toBeNull()
  expect(sent).toHaveLength(1)
})

test('a cloud that misses a topic gives no catalogue, and is asked again', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const sent = fakeCloud(() => Response.json([{}]))
  const discover = new Discover()
  expect(await discover.askDefaultTopics('mobile-en')).toBeNull()
  expect(await discover.askDefaultTopics('mobile-en')).toBeNull()
  expect(sent).toHaveLength(2)
})

test('every topic has its picture in the app', () => {
  const topics = Object.values(topicCatalogue).flatMap((sections = []) =>
    sections.flatMap(({ topics }) => topics),
  )
  expect(topics.filter(({ visual }) => !existsSync(`public/images/topics/${visual}.svg`))).toEqual([])
})
