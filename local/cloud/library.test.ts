/*
 * Checks the library, search and connection endpoints of the cloud by sending requests as a client
 * would and comparing the answers. Most tests open a reader and then walk through one life cycle,
 * such as making, changing and deleting a folder, a board, a filter or a priority. The steps of a
 * test build on one another, so their order is part of what is tested. One test talks to the cloud
 * without signing in, to see what is open to everybody.
 */
import { expect, test } from 'vitest'
import type { FeedJson } from '../../src/model/library/feed'
import { topicCatalogue } from '../../src/services/discover/topic-catalogue.ts'
import { openReader, origin } from './ask-cloud.testing.ts'
import { createCloud } from './cloud.ts'
import type { StreamAnswer } from './stream-answers.ts'

const tidewright = 'feed/https://tidewright.example/rss'
/**
 * The query string is part of the id. Such ids hold `/`, `?` and `&`, so they must go through `at`
 * to stand as a single segment of a path.
 */
const saltbox = 'feed/https://saltboxkitchen.example/feed?edition=home&lang=en'
const at = encodeURIComponent

test('a source goes into a new folder, takes another name there and leaves all folders', async () => {
  const { request, read } = await openReader()
  const [folder] = (await request('/v3/collections', 'POST', { label: 'Coast', feeds: [{ id: tidewright }] }))
    .body
  // Without an id the request asks for a second folder, and the label is already taken.
  expect((await request('/v3/collections', 'POST', { label: 'Coast' })).body.errorMessage).toBe(
    'duplicate label',
  )
  const added = await request(`/v3/collections/${at(folder.id)}/feeds/.mput`, 'POST', [
    { id: saltbox, title: 'Salt & boats' },
    { id: 'feed/https://unheard.example/rss' },
  ])
  // `toMatchObject` also compares the length of arrays, so this shows that the unknown source was
  // left out without failing the whole request.
  expect(added.body).toMatchObject([{ id: saltbox, title: 'Salt & boats' }])
  // With an id the same request renames. The empty `feeds` must not clear the folder: the
  // expectation below still finds both sources in it.
  await request('/v3/collections', 'POST', { id: folder.id, label: 'Sea', feeds: [] })

  const find = async () =>
    (await request('/v3/collections?withStats=true')).body.find(({ id }: { id: string }) => id === folder.id)
  // The first source was added without a title and shows its own; the second keeps the one given
  // in this folder.
  expect(await find()).toMatchObject({
    label: 'Sea',
    feeds: [{ title: 'Tidewright', subscribers: 48_200 }, { title: 'Salt & boats' }],
  })
  expect((await read(folder.id)).items.length).toBeGreaterThan(0)
  // Deleting from `global.all` takes the source out of the folder made above, although that folder
  // is not named.
  await request(`/v3/collections/${at('user/mira/category/global.all')}/feeds/${at(saltbox)}`, 'DELETE')
  expect((await find()).feeds).toHaveLength(1)
})

test('what a team has is put away and brought back; viewers change none of it, but follow', async () => {
  const { as } = await openReader()
  const [admin, viewer] = [as('admin'), as('viewer')]
  // Folders and boards of a team follow the same rules, so both go through the same steps.
  for (const [path, id] of [
    ['collections', 'enterprise/halyard/category/harbour'],
    ['tags', 'enterprise/halyard/tag/ideas'],
  ] as const) {
    const shelf = `/v3/enterprise/${path}/${at(id)}`
    expect((await viewer(shelf, 'DELETE')).status).toBe(403)
    expect((await viewer(`/v3/enterprise/${path}`, 'POST', { id, label: 'Mine' })).status).toBe(403)
    // Following is the one change that a viewer may make here: it alters who is listed under
    // `/users`, not the folder or board itself.
    expect((await viewer(`/v3/subscriptions/${path}`, 'POST', { id })).status).toBe(200)
    expect((await viewer(`${shelf}/users`)).body).toContainEqual({ userId: 'jonas' })

    const list = async (query = '') =>
      (await admin(`/v3/enterprise/${path}${query}`)).body.map((found: { id: string }) => found.id)
    // A plain DELETE only archives, and a POST with the same id brings the item back. With
    // `deleteContent=true` it is gone even from the list that includes archived items.
    await admin(shelf, 'DELETE')
    expect(await list()).not.toContain(id)
    expect(await list('?includeArchived=true')).toContain(id)
    await admin(`/v3/enterprise/${path}`, 'POST', { id, label: 'Back again' })
    expect(await list()).toContain(id)
    await admin(`${shelf}?deleteContent=true`, 'DELETE')
    expect(await list('?includeArchived=true')).not.toContain(id)
  }
})

test('a board refuses a copy of what it holds, until told otherwise, and hands its articles on', async () => {
  const { request, read } = await openReader()
  const sunday = 'user/mira/tag/sunday'
  const [original, copy] = [
    'tidewright/kelp-forests-are-moving-north-faster-than-the-maps+1:0=',
    'loose-ends/copy+1:0=',
  ]
  const save = async (id: string, ignoreDuplicates = false) =>
    (await request(`/v3/tags/${at(sunday)}`, 'PUT', { entryIds: [id], ignoreDuplicates })).status
  // The calls run one after the other, since each is awaited inside the array. The copy is refused
  // while only the original is there, and accepted once duplicates are ignored. Saving it again is
  // then no conflict, because that very article is already on the board.
  expect([await save(original), await save(copy), await save(copy, true), await save(copy)]).toEqual([
    200, 409, 200, 200,
  ])
  const idsOn = async (board: string) => ((await read(board)) as StreamAnswer).items.map(({ id }) => id)
  const saved = await idsOn(sunday)
  // The last save answered 200 but must not have added a second entry.
  expect(saved.filter((id) => id === copy)).toHaveLength(1)

  // The new board starts with the articles of the imported one, in the same order.
  const [board] = (await request('/v3/enterprise/tags', 'POST', { label: 'Sundays', importTag: sunday })).body
  expect(await idsOn(board.id)).toEqual(saved)
  // Several articles are removed at once: their ids are joined by a comma and encoded together as
  // one segment.
  await request(`/v3/tags/${at(board.id)}/${at([original, copy].join())}`, 'DELETE')
  expect(await idsOn(board.id)).toEqual(saved.filter((id) => id !== original && id !== copy))
})

test('a mute filter hides at once, is replaced by its stream and term, and counts what it hides', async () => {
  const { request, read } = await openReader()
  const streamId = 'user/mira/category/Slow news'
  const filter = { streamId, term: { text: 'water' }, active: true, salience: 'mention' }
  // The large count is meant to fit the whole stream into one answer; with a shorter page the
  // differences below would not add up.
  const before = (await read(streamId, '&count=1000')).items.length
  // Asked before the filter is stored, so it tells what would be hidden. The later counts are
  // measured against it.
  const { body: preview } = await request('/v3/mutefilters/preview?count=1000', 'POST', filter)
  const listOwn = async () =>
    (await request('/v3/mutefilters')).body.filter(({ term }: typeof filter) => term.text === 'water')

  await request('/v3/mutefilters', 'PUT', filter)
  expect(preview.items.length).toBeGreaterThan(0)
  expect((await read(streamId, '&count=1000')).items).toHaveLength(before - preview.items.length)
  // A lower bound only, whereas the reads without `showMuted` are compared exactly.
  expect((await read(streamId, '&count=1000&showMuted=true')).items.length).toBeGreaterThanOrEqual(before)
  await request('/v3/mutefilters', 'PUT', { ...filter, active: false })
  // A single match shows that the second PUT replaced the filter instead of adding another. Though
  // inactive, it still reports how many articles it fits.
  expect(await listOwn()).toMatchObject([{ active: false, numEntries: preview.items.length }])
  expect((await read(streamId, '&count=1000')).items).toHaveLength(before)
  // With `filteredOnly` the preview depends on the stored filter: it gives the full number while
  // that exists, even switched off, and 0 once it is deleted.
  const countHidden = async (change = {}) => {
    const hidden = { ...filter, filteredOnly: true, ...change }
    return (await request('/v3/mutefilters/preview?count=1000', 'POST', hidden)).body.items.length
  }
  expect(await countHidden()).toBe(preview.items.length)
  // No id is needed: stream and term together identify the filter to delete.
  await request('/v3/mutefilters', 'PUT', { streamId, term: filter.term, delete: true })
  expect(await listOwn()).toEqual([])
  expect(await countHidden()).toBe(0)

  const phrase = (text: string) => countHidden({ term: { text }, filteredOnly: false })
  expect(await phrase('"high water"')).toBeGreaterThan(0)
  // Several words count as a phrase with or without quotation marks.
  expect(await phrase('"high water"')).toBe(await phrase('high water'))
})

test('a priority is made once, changed by its id, and has a count', async () => {
  const { request, countUnread } = await openReader()
  const rule = {
    label: 'Trams',
    streamIds: ['user/mira/category/cities'],
    layers: [{ type: 'matches', salience: 'mention', parts: [{ text: 'tram' }] }],
  }
  const save = async (fields: object) => (await request('/v3/priorities', 'POST', fields)).body[0]
  const { id, status } = await save(rule)
  // Sending the same rule again gives back the id of the first one, not a second priority.
  expect([status, await save(rule)]).toEqual(['created', { id, status: 'duplicate' }])
  expect(await countUnread(id)).toBeGreaterThan(0)
  expect(await save({ ...rule, id, active: false })).toEqual({ id, status: 'updated' })
  // Switched off, a priority has nothing unread, although its rule still fits the same articles.
  expect(await countUnread(id)).toBe(0)
})

test('sources are found by words, site and address; some are made by being looked for', async () => {
  const { request, read } = await openReader()
  const search = async (query: string) =>
    (await request(`/v3/search/feeds?withWebsite=true&q=${at(query)}`)).body
  expect((await search('harbours water')).results).toMatchObject([{ id: tidewright }])
  expect((await search('saltboxkitchen.example')).websiteHit.id).toBe(saltbox)
  expect((await search('nothing of the kind')).results).toEqual([])
  // Encoded here for its place inside the address and once more by `search`, which sends the whole
  // address as a parameter. Leaving out either step would change the address that arrives.
  const words = at('tram site:lanternstreet.example')
  const alert = `feed/https://news.google.com/news/rss/search/section/q/${words}/${words}?ned=us`
  expect((await search(alert)).results).toMatchObject([{ id: alert }])
  // The set reduces the articles to their sites, so one remaining element shows that `site:` held
  // for every article read.
  const sites = new Set((await read(alert)).items.map(({ origin }) => origin?.htmlUrl))
  expect([...sites]).toEqual(['https://lanternstreet.example/'])
  // The `%26` belongs to the search term and must survive as `&` in the title instead of starting
  // another parameter.
  expect((await search('https://api.reddit.com/search/?q=R%26D')).results).toMatchObject([
    { id: 'feed/https://api.reddit.com/search/?q=R%26D', title: 'R&D - Reddit search' },
  ])
  // An unknown source is answered with an empty object, not with an error.
  expect((await request(`/v3/feeds/${at('feed/https://unheard.example/')}`)).body).toEqual({})
})

test('other services have a source for each example of theirs, and none for half an address', async () => {
  const { request } = await openReader()
  const list = async (address: string) => {
    const { results } = (await request(`/v3/search/feeds?fullTerm=true&q=${at(address)}`)).body
    // `join` turns a missing state into an empty string, and `trim` removes the space it leaves. A
    // source with a state shows it at the end, as in the case that ends in `dead`.
    return results.map(({ title, state }: FeedJson) => [title, state].join(' ').trim())
  }
  const news = (words: string) =>
    `feed/https://news.google.com/news/rss/search/section/q/${at(words)}/x?ned=us`
  const found = {
    'https://api.reddit.com/': 'Your Reddit homepage',
    'https://api.reddit.com/search/?q=%22Waymo%22&type=link': '"Waymo" - Reddit search',
    'twitter.com/': 'Your timeline Tweets',
    'https://twitter.com/i/lists/1000001': 'List 1000001 Tweets',
    'https://x.com/search?q=tides&src=typed': 'tides Tweets',
    [news('tram site:lanternstreet.example')]: '"tram site:lanternstreet.example" - Google News',
    [news('tram site:unheard.example')]: '"tram site:unheard.example" - Google News dead',
  }
  // Comparing with a list of one title also rules out additional results.
  for (const [address, title] of Object.entries(found)) expect(await list(address)).toEqual([title])
  expect(await list('https://twitter.com/i/moments/1')).toEqual([])
})

test('who is signed out explores topics by any name that the app has for them, and the sources behind', async () => {
  // Requests go straight to the application without `openReader`, so nobody is signed in.
  const cloud = createCloud()
  const look = async (path: string) => (await cloud.request(`${origin}/cloud/v3/${path}`)).json()
  const labels = Object.values(topicCatalogue).flatMap((sections = []) =>
    sections.flatMap(({ topics }) => topics.map(({ label }) => label)),
  )
  // All topics are asked for at the same time. Each gives its label back when it has fewer than
  // two sources or no list at all, so a failure names the topics concerned.
  const alone = [...new Set(labels)].map(async (label) => {
    const { feedInfos } = await look(`recommendations/topics/${at(label)}?locale=en`)
    return feedInfos?.length > 1 ? [] : label
  })
  expect((await Promise.all(alone)).flat()).toEqual([])

  const { results } = await look('search/feeds?q=garden')
  const { source, recommendations } = await look(`recommendations/feeds/${at(results[0].id)}?count=50`)
  expect(source.id).toBe(results[0].id)
  expect(recommendations.length).toBeGreaterThan(1)
  expect((await look(`feeds/${at(source.id)}?numRecentEntries=3`)).recentEntries).toHaveLength(3)
  expect((await look('search/feeds?q=news&n=50')).results).toHaveLength(50)
  const read = (id: string) => look(`streams/contents?streamId=${at(id)}`)
  expect((await read(source.id)).items.length).toBeGreaterThan(0)
  // Sources can be read without signing in, but somebody's own folder answers 401.
  expect(await read('user/mira/category/cities')).toMatchObject({ errorCode: 401 })
})

test('an outside service is connected by who agrees on its page, and takes nothing before or after', async () => {
  const { as, page } = await openReader()
  const viewer = as('viewer')
  const save = async () =>
    (await viewer('/v3/instapaper/bookmark', 'POST', { entryId: 'loose-ends/copy+1:0=' })).status
  // Goes through the whole exchange: a state key is fetched, the page is answered with the chosen
  // action, and the link back to the app is read from the resulting HTML. Without such a link the
  // result is `undefined`.
  const decide = async (action: string) => {
    const redirectUri = 'tandro://oauth/instapaper'
    const { stateKey } = (await viewer('/v3/auth/preAuth', 'POST', { redirectUri })).body
    const answer = await page(`/v3/instapaper/auth?stateKey=${stateKey}`, { action })
    return /href="(tandro:[^"]+)"/.exec(answer)?.[1]
  }
  // Connected long ago; the service has forgotten it.
  expect((await viewer('/v3/profile')).body.instapaperConnected).toBe(true)
  // So the profile alone does not prove that saving works.
  expect(await save()).toBe(403)
  // The decision is awaited before the save in the same array. Refusing sends the reader back with
  // an error and leaves the service closed; agreeing, below, opens it.
  expect([await decide('refuse'), await save()]).toEqual([
    'tandro://oauth/instapaper?error=access_denied',
    403,
  ])
  expect([await decide('allow'), await save()]).toEqual(['tandro://oauth/instapaper', 200])
  await viewer('/v3/instapaper/auth', 'DELETE')
  // After disconnecting, the profile and the service agree again.
  expect([(await viewer('/v3/profile')).body.instapaperConnected, await save()]).toEqual([false, 403])
})
