import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Observable } from '../../../core/base/observable'
import { MobileTeamBoardCard } from './MobileTeamBoardCard'
import { MobileTeamCollectionCard } from './MobileTeamCollectionCard'

/** The team's boards; what is asked of them waits for `answer`. */
class Boards extends Observable<{ onTagChanged: [id: string] }> {
  followed = new Set<string>()
  answer = (_error?: Error) => {}
  askIsSubscribed = async (id: string) => this.followed.has(id)
  askSubscribeTag = (id: string) => this.change(() => this.followed.add(id), id)
  askUnsubscribeTag = (id: string) => this.change(() => this.followed.delete(id), id)

  private change(act: () => void, id: string) {
    return new Promise<void>((resolve, reject) => {
      this.answer = (error) => {
        if (error) return reject(error)
        act()
        this.fire('onTagChanged', id)
        resolve()
      }
    })
  }
}

const toast = { showError: vi.fn() }
const tabsManager = { askOpenNewPage: vi.fn() }
let boards: Boards

beforeEach(() => {
  boards = new Boards()
  const folders = Object.assign(new Observable(), { askIsSubscribed: async () => true })
  const services = { enterprisetags: boards, enterprisecollections: folders, tabsManager, toast }
  vi.stubGlobal('corvane', { service: (name: keyof typeof services) => services[name] })
  vi.clearAllMocks()
})

const button = (name: string) => page.getByRole('button', { name, exact: true })

test('a board is followed from its card, and left again', async () => {
  await render(<MobileTeamBoardCard board={{ id: 'a/b', label: 'Ideas', users: [{ userId: 'ada' }] }} />)
  await button('Follow Ideas').click()
  await expect.element(button('Follow Ideas')).toBeDisabled()
  boards.answer()
  await button('Unfollow Ideas').click()
  boards.answer()
  await expect.element(button('Follow Ideas')).toBeEnabled()

  expect(tabsManager.askOpenNewPage).not.toHaveBeenCalled()
  await button('Ideas 1 members').click()
  expect(tabsManager.askOpenNewPage).toHaveBeenCalledExactlyOnceWith('board/content/a%2Fb')
})

test('a change that fails is told, and the card is as it was', async () => {
  await render(<MobileTeamBoardCard board={{ id: 'a', label: 'Ideas' }} />)
  await button('Follow Ideas').click()
  const error = new Error('offline')
  boards.answer(error)
  await expect.element(button('Follow Ideas')).toBeEnabled()
  expect(toast.showError).toHaveBeenCalledExactlyOnceWith(error)
})

test('a card learns that its folder is followed already', async () => {
  await render(<MobileTeamCollectionCard collection={{ id: 'a', label: 'Cities', feeds: [] }} />)
  await expect.element(button('Unfollow Cities')).toBeEnabled()
  await expect.element(button('Cities 0 feeds')).toBeVisible()
})
