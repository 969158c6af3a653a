import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Observable } from '../../../core/base/observable'
import { FollowSourceButton } from './FollowSourceButton'

test('the button opens the page of folders, or asks a stranger to sign up', async () => {
  let userId: string | undefined = 'ada'
  const followed = new Set<string>()
  const folders = new Observable<{ onFeedChanged: [id: string] }>()
  const services = {
    auth: { startFlow: vi.fn() },
    enterprisecollections: new Observable(),
    feeds: { askIsSubscribed: async (id: string) => followed.has(id) },
    personalcollections: folders,
    tabsManager: { askOpenNewPage: vi.fn() },
  }
  vi.stubGlobal('corvane', {
    getUserId: () => userId,
    service: (name: keyof typeof services) => services[name],
  })
  const onCardClick = vi.fn()
  const onSourceFollowed = vi.fn()
  await render(
    // biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: a card around the button
    <div onClick={onCardClick}>
      <FollowSourceButton feedId="feed/a" feedTitle="Tidewright" onSourceFollowed={onSourceFollowed} />
    </div>,
  )

  await page.getByRole('button', { name: 'Follow Tidewright' }).click()
  expect(services.tabsManager.askOpenNewPage).toHaveBeenCalledExactlyOnceWith('followFeed/feed%2Fa', {
    props: { feedTitle: 'Tidewright', onSourceFollowed, singleSelection: false },
    helperPage: true,
  })
  followed.add('feed/a')
  folders.fire('onFeedChanged', 'feed/a')
  userId = undefined
  await page.getByRole('button', { name: 'Following Tidewright' }).click()
  expect(services.auth.startFlow).toHaveBeenCalledExactlyOnceWith('signup')
  expect(services.tabsManager.askOpenNewPage).toHaveBeenCalledOnce()
  expect(onCardClick).not.toHaveBeenCalled()
})
