/*
 * Follows and leaves team cards against fake services whose requests stay open until the test
 * answers them. A click stores a pending change in `answer`; calling it with nothing carries the
 * change out, calling it with an error rejects it. That makes the state in between visible.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { MobileTeamBoardCard } from './MobileTeamBoardCard'
import { MobileTeamCollectionCard } from './MobileTeamCollectionCard'

/**
 * Plays the part of the server: it is changed only by an answered request, and `askIsSubscribed`
 * reads it.
 */
const followed = new Set<string>()
const toast = { showError: vi.fn() }
const tabsManager = { askOpenNewPage: vi.fn() }

/** Resolves or rejects the request for the last change. */
let answer = (_error?: Error) => {}

/**
 * The order matters: the set changes first, then the event is fired, then the promise resolves.
 * Whoever asks again on either occasion already finds the new state. Only one change can be
 * pending, as the next one replaces `answer`.
 */
function change(act: () => void, id: string) {
  return new Promise<void>((resolve, reject) => {
    answer = (error) => {
      if (error) return reject(error)
      act()
      corvane.service('enterprisetags').fire('onTagChanged', id)
      resolve()
    }
  })
}

// The set and the mocks are shared by all tests, so both are emptied before each.
beforeEach(() => {
  followed.clear()
  vi.clearAllMocks()
  fakeServices({
    enterprisecollections: { askIsSubscribed: async () => true },
    enterprisetags: {
      askIsSubscribed: async (id) => followed.has(id),
      askSubscribeTag: (id) => change(() => followed.add(id), id),
      askUnsubscribeTag: (id) => change(() => followed.delete(id), id),
    },
    tabsManager,
    toast,
  })
})

/**
 * Without `exact`, "Follow Ideas" would also match "Unfollow Ideas".
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })

test('a board is followed from its card, and left again', async () => {
  await render(<MobileTeamBoardCard board={{ id: 'a/b', label: 'Ideas', users: [{ userId: 'ada' }] }} />)
  await button('Follow Ideas').click()
  // Nothing has been answered yet, so the button must be blocked.
  await expect.element(button('Follow Ideas')).toBeDisabled()
  answer()
  await button('Unfollow Ideas').click()
  answer()
  await expect.element(button('Follow Ideas')).toBeEnabled()

  // Follow and link are separate buttons: following must not open the board.
  expect(tabsManager.askOpenNewPage).not.toHaveBeenCalled()
  await button('Ideas 1 members').click()
  // The slash in the id is encoded, or it would read as another part of the route.
  expect(tabsManager.askOpenNewPage).toHaveBeenCalledExactlyOnceWith('board/content/a%2Fb')
})

test('a change that fails is told, and the card is as it was', async () => {
  await render(<MobileTeamBoardCard board={{ id: 'a', label: 'Ideas' }} />)
  await button('Follow Ideas').click()
  const error = new Error('offline')
  // Rejects before the set is touched, so the card offers to follow again.
  answer(error)
  await expect.element(button('Follow Ideas')).toBeEnabled()
  expect(toast.showError).toHaveBeenCalledExactlyOnceWith(error)
})

// Nobody clicks here: the state comes from the question the card asks by itself.
test('a card learns that its folder is followed already', async () => {
  await render(<MobileTeamCollectionCard collection={{ id: 'a', label: 'Cities', feeds: [] }} />)
  await expect.element(button('Unfollow Cities')).toBeEnabled()
  await expect.element(button('Cities 0 feeds')).toBeVisible()
})
