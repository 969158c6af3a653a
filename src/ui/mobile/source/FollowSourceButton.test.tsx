/*
 * Runs the follow button through its two outcomes in one go, with fake services in place of the
 * real ones. The user and the set of followed feeds are variables that the fakes read at each
 * call, so the test can change them between clicks.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { FollowSourceButton } from './FollowSourceButton'

test('the button opens the page of folders, or asks a stranger to sign up', async () => {
  let userId: string | undefined = 'ada'
  const followed = new Set<string>()
  const services = fakeServices(
    {
      auth: { startFlow: vi.fn() },
      enterprisecollections: {},
      feeds: { askIsSubscribed: async (id) => followed.has(id) },
      personalcollections: {},
      tabsManager: { askOpenNewPage: vi.fn() },
    },
    { getUserId: () => userId },
  )
  const onCardClick = vi.fn()
  const onSourceFollowed = vi.fn()
  await render(
    // biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: a card around the button
    <div onClick={onCardClick}>
      <FollowSourceButton feedId="feed/a" name="Tidewright" onSourceFollowed={onSourceFollowed} />
    </div>,
  )

  await page.getByRole('button', { name: 'Follow Tidewright' }).click()
  // The slash in the feed id is encoded, so that the id stays one part of the route.
  expect(services.tabsManager.askOpenNewPage).toHaveBeenCalledExactlyOnceWith('followFeed/feed%2Fa', {
    props: { onSourceFollowed, singleSelection: false },
    helperPage: true,
  })
  followed.add('feed/a')
  // Adding to the set alone changes nothing on the screen; this event makes the button ask again,
  // and its name turns to "Following".
  services.personalcollections.fire('onCollectionsChanged')
  userId = undefined
  await page.getByRole('button', { name: 'Following Tidewright' }).click()
  expect(services.auth.startFlow).toHaveBeenCalledExactlyOnceWith('signup', 'subscription/feed%2Fa')
  expect(services.tabsManager.askOpenNewPage).toHaveBeenCalledOnce()
  // The card around the button must not open from either click.
  expect(onCardClick).not.toHaveBeenCalled()
})
