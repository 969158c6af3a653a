/*
 * Runs the pages for renaming streams, adding teammates and creating boards in a browser against a
 * local cloud. The tests check which names are refused, that typed text survives a refusal, and
 * what the cloud holds afterwards. `open` starts the cloud and derives the route from the page
 * component, so it comes first in each test. `field` and `button` are locators, looked up anew at
 * each use, so they work on whichever page is open.
 */
import type { ComponentType } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { askArrived, openPage } from '../../../../local/phone/open-page.testing'
import { pageRoute } from '../../../model/address/page-route'
import type { Collection } from '../../../model/library/collection'
import type { PageProps } from '../../../navigation/page-manager'
import { pageRegistry } from '../../../navigation/page-registry'
import { SelectTagPage } from '../saving/SelectTagPage'
import { AddToTeamEntityPage } from './AddToTeamEntityPage'
import { CreateBoardPage } from './CreateBoardPage'
import { CreateTeamBoardPage } from './CreateTeamBoardPage'
import { RenameEntityPage } from './RenameEntityPage'

const lanternStreet = 'feed/https://lanternstreet.example/feed.xml'
const ideas = 'enterprise/halyard/tag/ideas'

let cloud: Awaited<ReturnType<typeof startInBrowser>>

beforeEach(() => {
  for (const level of ['error', 'warn'] as const) vi.spyOn(console, level).mockReturnValue()
})

afterEach(async () => {
  // Pending writes go out before the cloud stops, or they would have nowhere to go.
  await corvane.askFlush()
  cloud.stop()
  vi.restoreAllMocks()
})

const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * Stands for the title field, because that is the first text box on the pages tested here.
 */
const field = page.getByRole('textbox').first()

async function open(
  member: Parameters<typeof startInBrowser>[0],
  Page: ComponentType<PageProps>,
  key?: string,
) {
  cloud = await startInBrowser(member)
  // Turns the name of the component into a route type: `RenameEntityPage` gives "r" plus
  // "enameEntity", so "renameEntity". It needs function names to be kept and to end in "Page".
  const type = Page.name.charAt(0).toLowerCase() + Page.name.slice(1, -'Page'.length)
  await openPage(Page, pageRoute(type, key))
}

test('a source gets its title in every folder, or the page stays with what was typed', async () => {
  await open('admin', RenameEntityPage, lanternStreet)
  await expect.element(field).toHaveValue('Lantern Street')
  // The title is loaded but nothing has been typed yet, so there is nothing to save.
  await expect.element(button('Save')).toBeDisabled()
  // Both titles count as typed, so "Save" is enabled and the refusal comes from the check on
  // saving.
  for (const [title, refusal] of [
    ['a <b>', 'Avoid using < or  >'],
    ['  ', 'The title is required.'],
  ] as const) {
    await field.fill(title)
    await button('Save').click()
    await expect.element(page.getByText(refusal)).toBeVisible()
  }

  await field.fill(' The Lantern 🏮 ')
  // Refuses the team's folders alone. A rename that fails in one place must keep the page open.
  await cloud.setFaults({ path: 'enterprise/collections/.*/feeds', status: 403 })
  await button('Save').click()
  await expect.element(button('Save')).toBeEnabled()
  // The text is still there exactly as typed, including the outer spaces.
  await expect.element(field).toHaveValue(' The Lantern 🏮 ')

  await cloud.setFaults()
  await button('Save').click()
  await expect.element(page.getByText('Rename Source')).not.toBeInTheDocument()
  const folders: Collection[] = [
    ...(await cloud.ask('/v3/collections')),
    ...(await cloud.ask('/v3/enterprise/collections')),
  ]
  const titles = folders.flatMap(({ feeds }) => feeds.filter(({ id }) => id === lanternStreet))
  // The source lies in three folders, own and team ones together. Each must carry the new title,
  // stored without the outer spaces.
  expect(titles.map(({ title }) => title)).toEqual(Array(3).fill('The Lantern 🏮'))
})

test('a new name brings back no source that a colleague has removed meanwhile', async () => {
  const harbour = 'enterprise/halyard/category/harbour'
  const tidewright = 'feed/https://tidewright.example/rss'
  await open('admin', RenameEntityPage, harbour)
  await expect.element(field).toHaveValue('Harbour project')
  const source = `${encodeURIComponent(harbour)}/feeds/${encodeURIComponent(tidewright)}`
  // Removes the source directly in the cloud after the page has loaded, so the app may still hold
  // the older list of sources.
  await cloud.ask(`/v3/enterprise/collections/${source}`, { method: 'DELETE' })
  await field.fill('Port')
  await button('Save').click()
  await expect.element(page.getByText('Rename Team Feed')).not.toBeInTheDocument()
  const folders: Collection[] = await cloud.ask('/v3/enterprise/collections')
  // `toMatchObject` compares the length of arrays too, so this fails if the rename brings the
  // removed source back.
  expect(folders.find(({ id }) => id === harbour)).toMatchObject({
    label: 'Port',
    feeds: [{ title: 'Pallas Dispatch' }],
  })
})

test('what every account has keeps its name', async () => {
  // The page opens for a global stream as well, but explains itself in place of offering a title.
  await open('admin', RenameEntityPage, 'user/mira/category/global.all')
  await expect.element(page.getByText('Unfortunately, this cannot be renamed')).toBeVisible()
})

test('teammates follow a board, one by one or all', async () => {
  await open('admin', AddToTeamEntityPage, ideas)
  // The mark "Added" is part of the button's name, so its absence in the next step proves the
  // removal.
  await button('Jonas Brakel Jonas Brakel Added').click()
  await expect.element(button('Jonas Brakel Jonas Brakel')).toBeVisible()
  await button('Add all').click()
  // `nth` counts from zero: the fourth "Added" is awaited, one for each of the four users expected
  // below.
  await expect.element(page.getByText('Added').nth(3)).toBeVisible()
  const { users } = (await cloud.ask('/v3/enterprise/tags')).find(({ id }: { id: string }) => id === ideas)
  expect(users.map(({ userId }: { userId: string }) => userId)).toEqual(['mira', 'ada', 'jonas', 'lars'])
})

test('an editor makes boards for themselves only, and one for two taps', async () => {
  await open('editor', CreateBoardPage)
  await field.fill('Pier')
  // An editor is not offered the choice between team and personal.
  await expect.element(page.getByText('Access')).not.toBeInTheDocument()
  // The second tap arrives while the first request may still run. It must not create another
  // board, which the exact list below would reveal.
  await button('Create').dblClick()
  await expect.element(page.getByText('Create a Board')).not.toBeInTheDocument()
  const boards: { label: string }[] = await cloud.ask('/v3/boards')
  expect(boards.map(({ label }) => label)).toEqual(['Read later', 'Pier'])
})

test('who is signed out signs up first, and comes back', async () => {
  await open(undefined, CreateBoardPage)
  const startFlow = vi.spyOn(corvane.service('auth'), 'startFlow').mockReturnValue()
  await field.fill('Pier')
  await button('Create').click()
  // The route has no key, so it is just the type. Signing up leads back to this page.
  expect(startFlow).toHaveBeenCalledWith('signup', 'createBoard')
})

test('a taken name is told, and what was typed can be used elsewhere', async () => {
  await open('admin', CreateBoardPage)
  await field.fill('Pier')
  await button('Create').click()
  // The name is taken among the team's boards, where an admin's new board goes unless they choose
  // otherwise.
  await expect.element(page.getByText('duplicate label')).toBeVisible()
  await expect.element(button('Create')).toBeEnabled()
  // The name is not typed again, so success below also shows that the field kept it after the
  // refusal.
  await page.getByRole('radio', { name: 'Personal' }).click({ force: true })
  await button('Create').click()
  await expect.element(page.getByText('Create a Board')).not.toBeInTheDocument()
  expect(await cloud.ask('/v3/boards')).toContainEqual(expect.objectContaining({ label: 'Pier' }))
})

test('a board of the team takes over one’s own, also after a second look at the others', async () => {
  // The page for choosing a board is opened through the registry and has to be known there first.
  pageRegistry.fill({ 'SelectTagPage.tsx': async () => SelectTagPage })
  await open('admin', CreateTeamBoardPage)
  await button('Create').click()
  await expect.element(page.getByText("The 'Title' field is required.")).toBeVisible()
  await field.fill('Sundays')
  // Matches the select before and after the choice, when its text changes from "none" to the name
  // of the board.
  const chosen = page.getByRole('button', { name: /none|Sunday reads/ })
  await chosen.click()
  // `last` takes the latest match in the document, where the page for choosing lies on top of the
  // form.
  await page.getByRole('button', { name: 'Sunday reads' }).last().click()
  // Waits until the page for choosing is gone, so that the next look at the select is at the form.
  await expect.element(button('Back')).not.toBeInTheDocument()
  await expect.element(chosen).toHaveTextContent('Sunday reads')
  await chosen.click()
  await expect.element(button('Back')).toBeVisible()
  // The page must have finished arriving before "Back" is tapped.
  await askArrived()
  // Leaving without a choice must keep the earlier one; the board created next depends on it.
  await button('Back').click()
  await expect.element(button('Back')).not.toBeInTheDocument()
  await button('Create').click()
  await expect.element(page.getByText('Create a Team Board')).not.toBeInTheDocument()
  const boards = await cloud.ask('/v3/enterprise/tags')
  const board = boards.find(({ label }: { label: string }) => label === 'Sundays')
  // A number in `lastEntryAdded` shows that entries were taken over from the copied board.
  expect(board).toMatchObject({ lastEntryAdded: expect.any(Number), users: [{ userId: 'mira' }] })
})
