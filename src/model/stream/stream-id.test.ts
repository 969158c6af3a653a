/*
 * Checks how stream ids are classified, built and turned into routes, and which service looks up
 * each global stream. Two tables pair ids with their expected results. The well-known ids and the
 * lookups depend on who is signed in, which signIn sets up together with fake services; a test may
 * call it again to go on as somebody else.
 */
import { expect, test, vi } from 'vitest'
import { fakeServices } from '../../core/base/fake-services.testing'
import { askLookupGlobalStreams } from './global-streams'
import {
  AiFeedIdPrefix,
  buildReadLaterTagId,
  buildStreamId,
  classifyStreamId,
  getAllStreamsId,
  getEnterpriseAnnotatedTagId,
  getReadLaterTagId,
  getStreamPageUri,
  NewsletterFeedIdPrefix,
  streamIdToUri,
  WebFeedIdPrefix,
} from './stream-id'

/**
 * Each fake lookup answers with the name of its service and the id it was given, so one string
 * shows both where a stream was looked up and by what. Having a team id implies membership unless
 * the third argument says otherwise.
 */
function signIn(userId?: string, teamId?: string, isMember = Boolean(teamId)) {
  const askLookUp = (service: string) => async (id: string) => `${service}: ${id}`
  fakeServices(
    {
      enterprisecollections: { askLookupCollection: askLookUp('team folder') },
      enterprisetags: { askLookupTag: askLookUp('team board') },
      personalcollections: { askLookupCollection: askLookUp('folder') },
      personaltags: { askLookupTag: askLookUp('board') },
    },
    { getUserId: () => userId, getEnterpriseId: () => teamId, hasBusinessAccess: () => isMember },
  )
}

// Each row lists the flags that are set; the others must be false. A feed stays just a feed even
// when its address contains "/tag/global.saved", and the joined id of a user's and a team's
// folders counts as personal, not as the team's.
test.each([
  ['', []],
  ['user/-/tag/global.saved', ['isTag', 'isReadLater', 'isPersonal', 'isGlobal']],
  ['enterprise/t/tag/global.saved', ['isTag', 'isReadLater', 'isEnterprise', 'isGlobal']],
  [
    'user/u/category/global.enterprise',
    ['isCategory', 'isPersonal', 'isEnterprise', 'isGlobal', 'isGlobalEnterprise'],
  ],
  ['user/u/category/global.all,enterprise/t/category/global.all', ['isCategory', 'isPersonal', 'isGlobal']],
  ['user/u/category/global.must', ['isCategory', 'isFavorites', 'isPersonal', 'isGlobal']],
  ['user/u/tag/starred', ['isTag', 'isPersonal']],
  ['user/u/priority/1', ['isPriority', 'isPersonal']],
  ['feed/https://a.test/tag/global.saved/x', ['isFeed']],
  [`${AiFeedIdPrefix}1`, ['isFeed', 'isAiFeed']],
  [`${WebFeedIdPrefix}1`, ['isFeed', 'isWebFeed']],
  [`${NewsletterFeedIdPrefix}1`, ['isFeed', 'isEmailFeed']],
  ['nlp/f/cyberAttack/1', ['isEntity', 'isCyberAttack']],
  ['nlp/f/entity/ioc:1', ['isEntity', 'isIoC']],
  ['vulnerability/m/entity/CVE-1', ['isEntity']],
  ['topic//meme/1', ['isMeme']],
  ['block/threatLandscape', ['isThreatLandscape']],
  ['my/1', ['isToday']],
])('%s is %j', (id, expected) => {
  const flags = Object.entries(classifyStreamId(id))
  // The next check sees only flags that are set, so without this count a new flag that is false
  // for these ids would go unnoticed.
  expect(flags).toHaveLength(29)
  // Both sides are sorted because toEqual compares arrays in order, and the order of the flags
  // doesn't matter.
  expect(flags.flatMap(([flag, isSet]) => (isSet ? [flag] : [])).sort()).toEqual(expected.sort())
})

test('the old labels of Read later build today’s board', () => {
  expect(buildStreamId('category', 'global.all')).toBe('user/-/category/global.all')
  // The old label changes the kind as well: a category named "starred" becomes a tag. Without a
  // user id, as in the line above, "-" takes its place.
  expect(buildStreamId('category', 'starred', 'u')).toBe('user/u/tag/global.saved')
  expect(() => buildStreamId('tag', '')).toThrow()
})

test('well-known ids follow who is signed in', () => {
  signIn()
  // While nobody is signed in, the getters return undefined, but buildReadLaterTagId still gives
  // an id with "-" for the user.
  expect([getReadLaterTagId(), getAllStreamsId()]).toEqual([undefined, undefined])
  expect(buildReadLaterTagId()).toBe('user/-/tag/global.saved')

  // A team id alone is not enough: without business access there is no team id to be had, and none
  // for all streams either.
  signIn('u', 't', false)
  expect([getAllStreamsId(), getEnterpriseAnnotatedTagId()]).toEqual([undefined, undefined])

  signIn('u', 't')
  expect(getAllStreamsId()).toBe('user/u/category/global.all,enterprise/t/category/global.all')
  expect(getEnterpriseAnnotatedTagId()).toBe('enterprise/t/tag/global.annotated')
})

// The route encodes a whole feed id, but only the label of a category, and leaves a priority as it
// is. The preference context stays unencoded. An id without a route gives undefined, yet still has
// a context.
test.each([
  // Columns: id, route, preference context
  ['today', 'today', 'today'],
  ['user/u/tag/global.files', 'files', 'board/content/user/u/tag/global.files'],
  [
    'feed/https://a.test/rss?a=1&b=2',
    'subscription/content/feed%2Fhttps%3A%2F%2Fa.test%2Frss%3Fa%3D1%26b%3D2',
    'subscription/feed/https://a.test/rss?a=1&b=2',
  ],
  ['user/u/category/global.all', 'collection/content/user/u/category/global.all', 'latest'],
  [
    'enterprise/t/category/global.all',
    'collection/content/enterprise/t/category/global.all',
    'collection/content/enterprise/t/category/global.all',
  ],
  // The label also occurs earlier in the id.
  [
    'user/a b/category/a b',
    'collection/content/user/a b/category/a%20b',
    'collection/content/user/a b/category/a b',
  ],
  ['user/u/priority/a b', 'priority/content/user/u/priority/a b', 'priority/content/user/u/priority/a b'],
  ['nlp/f/entity/1', undefined, 'nlp/f/entity/1'],
])('%s opens %s', (id, route, context) => {
  // The folder for everything of user u has the context "latest"; the team's folder with the same
  // label keeps its long form.
  signIn('u')
  vi.spyOn(console, 'warn').mockReturnValue()
  expect(streamIdToUri(id)).toBe(route)
  expect(getStreamPageUri(id)).toBe(context)
})

test('the streams that stand for everything are looked up where they belong', async () => {
  signIn('u')
  // The ids with "global.enterprise" begin with the user, yet they go to the services of the team,
  // even for a user without one.
  expect(await askLookupGlobalStreams()).toEqual({
    userCategoryGlobalAll: 'folder: user/u/category/global.all',
    userCategoryGlobalEnterprise: 'team folder: user/u/category/global.enterprise',
    userTagGlobalAll: 'board: user/u/tag/global.all',
    userTagGlobalEnterprise: 'team board: user/u/tag/global.enterprise',
    globalAnnotated: 'board: user/u/tag/global.annotated',
  })
  signIn('u', 't')
  // Only the annotated board is compared: with business access it comes from the team instead of
  // the user.
  expect(await askLookupGlobalStreams()).toMatchObject({
    globalAnnotated: 'team board: enterprise/t/tag/global.annotated',
  })
  signIn()
  // Without a user the function returns before it asks any service.
  expect(await askLookupGlobalStreams()).toEqual({})
})
