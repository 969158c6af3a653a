/*
 * Checks the two forms of a query, the readable text and the encoded one for an address, and the
 * sources that depend on who is signed in. The layers below are shared by the first two tests,
 * which only read them.
 */
import { expect, test } from 'vitest'
import { fakeServices } from '../../core/base/fake-services.testing'
import type { Layer } from './layer'
import { formatLayersQuery } from './layers-text'
import { getAnnotatedSource, withAllFeedsSource } from './own-sources'
import { cybersecurityBucket } from './publication-buckets'
import { type SearchQuery, serializeSearchQuery } from './search-query'

const company = { id: 'nlp/f/entity/wd:9011', label: 'Halden', type: 'org' }
const companies: Layer = { type: 'matches', parts: [company, { text: 'chairs' }], salience: 'about' }
const tables: Layer = { type: 'matches', parts: [{ text: 'tables' }], negate: true }

// Without layers there is no text, even if something is excluded. A language layer counts as a
// layer but has no terms, so that text begins with the space before NOT. Excluded layers are
// joined by AND too.
test.each<[string | undefined, Layer[], Layer[]]>([
  [undefined, [], [tables]],
  [' NOT (text:tables)', [{ type: 'language', languages: ['en'] }], [tables]],
  ['(Halden OR text:chairs) AND (Top stories)', [companies, { type: 'topStories' }], []],
  [
    '(Critical Vulnerability OR Medium Vulnerability) AND (about ships) NOT (text:tables) AND (a.test)',
    [
      { type: 'security', severities: ['HIGH', 'MEDIUM'] },
      { type: 'llm', prompt: 'about ships' },
    ],
    [tables, { type: 'matches', parts: [{ text: 'site:a.test' }] }],
  ],
])('reads %j', (text, layers, notLayers) => {
  expect(formatLayersQuery(layers, notLayers, { showTextPrefix: true })).toBe(text)
})

test('a query travels without names', () => {
  // Undoes the encoding, so that the cases can compare plain objects instead of an encoded string.
  const read = (query: SearchQuery) =>
    JSON.parse(Buffer.from(serializeSearchQuery(query), 'base64url').toString())
  // An entity keeps only its id and a keyword only its text. Other fields of the layer, such as
  // the salience, are copied.
  const reduced = {
    type: 'matches',
    parts: [{ id: company.id }, { text: 'chairs' }],
    salience: 'about',
  }
  const bucket = { type: 'publicationBucket', id: 'byf:cybersecurity-bundle', tier: 'tier1' }

  // An empty list of exclusions is left out, but empty languages stay. Fields that are undefined
  // vanish in JSON.
  expect(read({ layers: [companies], notLayers: [], languages: [] })).toEqual({
    layers: [reduced],
    bundles: [],
    languages: [],
  })
  // Sources grouped by mode keep their mode as the key, and a bucket keeps its tier but loses its
  // label.
  expect(read({ notLayers: [companies], bundles: { customMode: [cybersecurityBucket] } })).toEqual({
    layers: [],
    bundles: { customMode: [bucket] },
    notLayers: [reduced],
  })
})

test('sources of a member are the team’s, of somebody alone their own, of nobody none', () => {
  // Business access follows from the team id, so a user without a team is somebody alone.
  const signIn = (userId?: string, teamId?: string) =>
    fakeServices(
      {},
      {
        getUserId: () => userId,
        getEnterpriseId: () => teamId,
        hasBusinessAccess: () => Boolean(teamId),
      },
    )
  // The sources are built anew on each call, because their ids depend on the latest sign-in.
  const readIds = () =>
    [...withAllFeedsSource([cybersecurityBucket]), getAnnotatedSource()].map(({ id }) => id)

  signIn('ada', 'halyard')
  expect(readIds()).toEqual([
    'enterprise/halyard/category/global.all',
    'byf:cybersecurity-bundle',
    'enterprise/halyard/tag/global.annotated',
  ])
  signIn('ada')
  expect(readIds()[0]).toBe('user/ada/category/global.all')
  signIn()
  expect(readIds()).toEqual(['-', 'byf:cybersecurity-bundle', '-'])
})
