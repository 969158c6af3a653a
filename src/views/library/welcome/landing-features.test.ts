/*
 * Checks that every article a praised feature leads to exists in the local test world.
 */
import { expect, test } from 'vitest'
import { createWorld } from '../../../../local/cloud/world'
import { teamKeyFeatures } from '../account/team-key-features'
import { landingFeatures } from './landing-features'

test('what is praised is explained in an article', () => {
  const { entries } = createWorld('one', Date.now())
  // An empty array adds nothing in flatMap, so features without an action or with a url drop out.
  const articles = [...landingFeatures, ...teamKeyFeatures].flatMap(({ action }) =>
    action && 'entryId' in action ? action.entryId : [],
  )
  // Comparing the missing ids with [] makes a failure name them.
  expect(articles.filter((id) => !entries.has(id))).toEqual([])
})
