/*
 * Runs share targets with made-up preferences and compares what the user would get: an address
 * opened in a window, an error or a message. `share` sets up the services and mocks for one call
 * and boils the outcome down to a single value, so the table needs one string per case. The last
 * test covers the cases where that value is undefined, because the target asks for a setting
 * instead.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { makeEntry } from '../../../model/entry/fake-entry.testing'
import { type ShareTarget, type ShareTargetId, shareTargets } from './share-targets'

afterEach(() => vi.restoreAllMocks())

/**
 * No id is given, so the custom address shows `entry`, the one that `makeEntry` fills in.
 * "Uncategorized" comes first to show that it is passed over as a hashtag.
 */
const entry = makeEntry({
  title: 'Salt & light',
  canonicalUrl: 'https://a.test/?x=1',
  origin: { title: 'Pier' },
  categories: [
    { id: 'user/ada/category/global.uncategorized', label: 'Uncategorized' },
    { id: 'user/ada/category/sea', label: 'The Sea' },
  ],
  summary: { content: 'So it is.' },
})

const requests = { askMastodonServer: vi.fn(), openSettings: vi.fn() }

function share(id: ShareTargetId, preferences: Record<string, string>) {
  const showError = vi.fn()
  const showMessage = vi.fn()
  fakeServices({
    preferences: { getPreference: (name) => preferences[name] ?? '' },
    toast: { showError, showMessage },
  })
  const open = vi.spyOn(window, 'open').mockReturnValue({ focus() {} } as Window)
  // A fixed time makes Twitter's address predictable: it ends in `_=5`.
  vi.spyOn(Date, 'now').mockReturnValue(5)
  const target: ShareTarget = shareTargets[id]
  target.share(entry, requests)
  // An opened address wins over an error, and an error over a message. Undefined means that none
  // of the three happened.
  return open.mock.lastCall?.[0] ?? showError.mock.lastCall?.[0] ?? showMessage.mock.lastCall?.[0]
}

/**
 * Both values are percent-encoded, as they have to appear within a query: `&` as `%26`, a space as
 * `%20` and not as `+`.
 */
const url = 'https%3A%2F%2Fa.test%2F%3Fx%3D1'
const title = 'Salt%20%26%20light'

// Each row holds a target, the preferences that are set, and the outcome. Preferences left out
// read as empty strings. With "The Sea" as its category, the article gets the hashtags
// `thesea,tandro`, whose comma is encoded as `%2C`.
test.each<[ShareTargetId, Record<string, string>, string]>([
  ['bluesky', {}, `https://bsky.app/intent/compose?text=${title}%20${url}`],
  [
    'customSharing',
    // biome-ignore lint/suspicious/noTemplateCurlyInString: the user types these placeholders as they stand
    { customSharing: 'https://my.test/?${source}/${id}/${title}' },
    `https://my.test/?Pier/entry/${title}`,
  ],
  ['customSharing', { customSharing: 'ftp://my.test' }, 'Invalid custom share URL'],
  [
    'email',
    { emailClient: 'native' },
    `mailto:?subject=${title}%20%5BTandro%5D&body=${title}%0A${url}%0A%0A%20--%20via%20my%20Tandro%20newsfeed`,
  ],
  ['mastodon', { mastodonSharing: 'https://toot.test/' }, `https://toot.test/share?text=${title}&url=${url}`],
  ['mastodon', { mastodonSharing: 'toot.test' }, 'Mastodon URL should start with "http" or "https"'],
  [
    'twitter',
    { twitterPostfix: 'via me' },
    `https://twitter.com/share?related=tandro&hashtags=thesea%2Ctandro&text=${title}%20via%20me&url=${url}&_=5`,
  ],
  [
    'twitter',
    { twitterHashtags: 'no' },
    `https://twitter.com/share?related=tandro&text=${title}&url=${url}&_=5`,
  ],
  [
    'wordPress',
    { wordpressUrlPrefix: 'https://blog.test' },
    `https://blog.test/wp-admin/press-this.php?u=${url}&t=${title}&s=So%20it%20is.`,
  ],
  ['wordPress', {}, 'Configure WordPress URL in preferences'],
  ['wordPress', { wordpressUrlPrefix: 'blog' }, 'WordPress URL should start with "http" or "https"'],
])('%s with %j opens its page, or says what is wrong', (id, preferences, outcome) => {
  expect(share(id, preferences)).toBe(outcome)
})

test('what has to be set first is asked for', () => {
  expect(share('customSharing', {})).toBeUndefined()
  expect(share('mastodon', {})).toBeUndefined()
  expect(requests.openSettings).toHaveBeenCalledOnce()
  // This mock isn't held to one call, since the table's case with `toot.test` leads to the same
  // request.
  expect(requests.askMastodonServer).toHaveBeenCalled()
})
