import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { startServices } from './fake-services'
import { MobileLeftnav } from './MobileLeftnav'

const readLater = { id: 'user/ada/tag/global.saved' }
const team = { enterpriseName: 'halyard' }

const heading = page.getByRole('heading', { name: 'Personalize your Tandro' })
const button = (name: string) => page.getByRole('button', { name, exact: true })

let services: ReturnType<typeof startServices>

afterEach(() => services.stop())

async function openDrawer() {
  await render(<MobileLeftnav />)
  services.mobileleftnav.open()
}

test('signed out it invites to sign up', async () => {
  services = startServices({ userId: null })
  await openDrawer()
  await button('Get started for free').click()
  expect(services.auth.startFlow).toHaveBeenCalledWith('signup')
  expect(services.mobileleftnav.isOpen()).toBe(false)
})

test('who follows nothing is led to the sources, and gets the list with the first folder', async () => {
  services = startServices()
  services.personaltags.askListRankedTags.mockResolvedValue([readLater])
  await openDrawer()
  await expect.element(heading).toBeVisible()
  await button('Add content').click()
  expect(services.tabsManager.askOpenPage).toHaveBeenCalledWith('discover')

  services.mobileleftnav.open()
  services.personalcollections.askListRankedCollections.mockResolvedValue([
    { id: 'user/ada/category/Cities' },
  ])
  services.personalcollections.fire('onCollectionsChanged')
  await expect.element(button('Today')).toBeVisible()
})

test('a library that can not be checked is told, and the list shown', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  services = startServices()
  services.personaltags.askListRankedTags.mockRejectedValue(new Error('no'))
  await openDrawer()
  await expect.element(button('Today')).toBeVisible()
  expect(services.toast.showError).toHaveBeenCalledOnce()
})

test.each([
  [team, 'board/content/enterprise/halyard/tag/global.annotated'],
  [{}, 'board/content/user/ada/tag/global.annotated'],
])('notes are on a board of the team, or on one of their own (%j)', async (profile, route) => {
  services = startServices({ profile })
  services.personaltags.askListRankedTags.mockResolvedValue([{ id: 'user/ada/tag/Ideas' }])
  await openDrawer()
  await button('Annotated').click()
  expect(services.tabsManager.askOpenPage).toHaveBeenCalledWith(route)
  expect(services.mobileleftnav.isOpen()).toBe(false)
})

test('who can not be signed out is told', async () => {
  services = startServices({ profile: team })
  services.container.askLogout.mockRejectedValue(new Error('no answer'))
  await openDrawer()
  await button('Logout').click()
  await expect.poll(() => services.toast.showError.mock.calls).toEqual([[new Error('no answer')]])
})
