/*
 * Checks how campaigns become popups: which titles win, what an event shows instead, and that one
 * unusable campaign leaves the others in place.
 */
import { expect, test } from 'vitest'
import { toNewFeaturePopups } from './new-feature-popups'

const post = {
  id: '1',
  type: 'post',
  title: 'Title',
  subTitle: 'Subtitle',
  publishedAt: '2024-03-05T14:07',
} as const

// An empty custom title still replaces the title, since only null and undefined fall back.
test.each([
  [{ starFeature: post }, { header: 'Title', description: 'Subtitle' }],
  [
    { starFeature: post, customTitle: '', customSubtitle: 'Custom' },
    { header: '', description: 'Custom' },
  ],
  [
    { starFeature: { ...post, type: 'event' as const } },
    { campaignTitle: 'Title', header: undefined, description: 'Mar 5, 2024 at 2:07 PM' },
  ],
  [{ starFeature: { ...post, href: 'javascript:alert(1)' } }, { href: undefined }],
])('a campaign of %j', (campaign, popup) => {
  expect(toNewFeaturePopups({ everyone: campaign })?.everyone).toMatchObject(popup)
})

test('a campaign that can’t be shown hides no other', () => {
  const quiz = { ...post, type: 'quiz' as 'post' }
  const popups = toNewFeaturePopups({
    everyone: { starFeature: post },
    marketIntel: {},
    threatIntel: null,
    test: { starFeature: quiz },
  })
  // Audiences without a popup keep their key with the value undefined, so they are filtered out
  // before the comparison.
  expect(Object.values(popups ?? {}).filter(Boolean)).toEqual([expect.objectContaining({ id: '1' })])
  expect(toNewFeaturePopups({})).toBeNull()
})
