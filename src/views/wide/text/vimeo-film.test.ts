/*
 * Checks which number of a film is found in the links of a Vimeo feed, and that a link without
 * one, or one that cannot be parsed, gives no film.
 */
import { expect, test } from 'vitest'
import { makeEntry } from '../../../model/entry/fake-entry.testing'
import { findVimeoFilm } from './vimeo-film'

test.each([
  ['https://vimeo.com/channels/ferries/123', '123'],
  ['https://vimeo.com/channels/ferries#123', '123'],
  ['https://vimeo.com/123#t=30s', '123'],
  ['https://vimeo.com/123#', '123'],
  ['https://vimeo.com/ferries', undefined],
  ['https://[', undefined],
])('%s plays the film %s', (href, id) => {
  // The feed must be on vimeo.com, or no link would be considered.
  const origin = { streamId: 'feed/https://vimeo.com/channels/ferries/videos/rss' }
  const film = findVimeoFilm(makeEntry({ alternate: [{ href }], origin }))
  expect(film?.match(/player\.vimeo\.com\/video\/(\d+)\?/)?.[1]).toBe(id)
})
