/*
 * Moves rows in the drawer's edit mode, by finger and by arrow keys, and compares what the page
 * shows with what the cloud has stored. `startEditing` comes first in each test, because the cloud
 * has to run before the drawer is rendered, and the handles are wanted in edit mode. `listHandles`
 * reads a section's rows from the page, and the other helpers find, watch and press them. `drag`
 * leaves the finger down, so that a test can look at the carried row, interrupt it or let it drop
 * with `finger.up`.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { startInBrowser } from '../../../../../local/cloud/start-in-browser.testing'
import '../../../../ui/theme/theme.css'
import type { Collection } from '../../../../model/library/collection'
import { finger } from '../../../../ui/motion/finger.testing'
import { MobileLeftnav } from '../MobileLeftnav'

const [cities, science] = ['user/mira/category/cities', 'user/mira/category/science']
const lanternStreet = 'feed/https://lanternstreet.example/feed.xml'

let cloud: Awaited<ReturnType<typeof startInBrowser>>

afterEach(() => {
  cloud.stop()
  vi.restoreAllMocks()
})

async function startEditing(member: Parameters<typeof startInBrowser>[0] = 'admin') {
  cloud = await startInBrowser(member)
  await render(
    <>
      <MobileLeftnav />
      <div id="drawer-container" />
    </>,
  )
  corvane.service('mobileleftnav').open()
  corvane.service('mobileleftnav').toggleEdit()
  const toast = corvane.service('toast')
  // Both spies only watch; the messages are still shown.
  return { showError: vi.spyOn(toast, 'showError'), showMessage: vi.spyOn(toast, 'showMessage') }
}

/** The handles of the rows below a heading, by the rows' labels, from top to bottom. */
function listHandles(heading: string) {
  const headings = [...document.querySelectorAll('.MobileLeftnavList__heading')]
  const start = headings.find(({ textContent }) => textContent === heading)
  // Undefined below the last heading, where all the handles that follow belong to the section. If
  // the wanted heading itself is missing, `isBelow` matches nothing and the map is empty.
  const end = start && headings[headings.indexOf(start) + 1]
  const isBelow = (handle: Element) =>
    start?.compareDocumentPosition(handle) === Node.DOCUMENT_POSITION_FOLLOWING &&
    end?.compareDocumentPosition(handle) !== Node.DOCUMENT_POSITION_FOLLOWING
  const handles = [...document.querySelectorAll<HTMLElement>('button.MobileLeftnavListRow__handle')]
  // Rows with the same label share one entry: it keeps the place of the first and the handle of
  // the last.
  return new Map(
    handles
      .filter(isBelow)
      .map((handle) => [
        handle.parentElement?.querySelector('.MobileLeftnavListRow__label')?.textContent ?? '',
        handle,
      ]),
  )
}

const listRows = (heading = 'Personal Feeds') => [...listHandles(heading).keys()]

async function findHandle(label: string, heading = 'Personal Feeds') {
  await expect.poll(() => listRows(heading)).toContain(label)
  // Read from the page again once the row is there, since a row may be mounted anew during a test
  // and an older handle would then be detached.
  return listHandles(heading).get(label) as HTMLElement
}

/** Where a finger presses a handle. */
function centreOf(element: HTMLElement) {
  const { left, top, width, height } = element.getBoundingClientRect()
  return [left + width / 2, top + height / 2] as const
}

/** The drawer slides in, and its sections come one after another and push down what is below them. */
async function untilStill(element: HTMLElement) {
  // No place is an empty string, so the first look can't pass: the element has to be found at the
  // same place twice, 300 ms apart.
  let lastPlace = ''
  const isStill = () => {
    const place = centreOf(element).join()
    const isSame = place === lastPlace
    lastPlace = place
    return isSame
  }
  await expect.poll(isStill, { interval: 300 }).toBe(true)
}

/** Holds a row over another one. */
async function drag(label: string, target: string) {
  const handle = await findHandle(label)
  const targetHandle = await findHandle(target)
  // The order counts. The target settles first, then is scrolled to the middle, away from the ends
  // where a held row would scroll the list. That moves the handle too, so it has to settle before
  // its place is measured.
  await untilStill(targetHandle)
  targetHandle.scrollIntoView({ block: 'center' })
  await untilStill(handle)
  await finger.down(...centreOf(handle))
  await finger.move(...centreOf(targetHandle))
  // The row under the finger is looked up once in each frame.
  await new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)))
}

/**
 * Asks the cloud and not the app, to see what is really stored. A folder that doesn't exist gives
 * an empty list, just like one without sources.
 */
async function listFeedsOf(folderId: string): Promise<string[]> {
  const folders: Collection[] = await cloud.ask('/v3/collections')
  return folders.find(({ id }) => id === folderId)?.feeds.map(({ id }) => id) ?? []
}

test('a source moves to another folder: cancelled, refused by the cloud, done', async () => {
  const { showError } = await startEditing()
  const question = page.getByText('Do you want to move Lantern Street from Cities to Science?')
  const answer = async (label: 'Cancel' | 'Confirm') => {
    await drag('Lantern Street', 'Science')
    await finger.up()
    await expect.element(question).toBeVisible()
    // While the question is open the source is gone from its old folder, before anything is
    // decided.
    expect(listRows()).not.toContain('Lantern Street')
    // The first tap after a quick move counts.
    const button = page.getByRole('button', { name: label }).element() as HTMLElement
    // The drawer of the question slides in, and a tap measured too early would miss the button.
    await untilStill(button)
    await finger.down(...centreOf(button))
    await finger.up()
    await expect.element(question).not.toBeInTheDocument()
  }
  await answer('Cancel')
  // Polls until the cancelled move has put the row back.
  await findHandle('Lantern Street')

  // Fails the request that would add the source, so the row has to return to its folder and the
  // other folder must not have it.
  await cloud.setFaults({ method: 'POST', path: '/feeds/.mput$', status: 500 })
  await answer('Confirm')
  await findHandle('Lantern Street')
  expect(showError).toHaveBeenCalledOnce()
  expect(await listFeedsOf(science)).not.toContain(lanternStreet)

  await cloud.setFaults()
  await answer('Confirm')
  await expect.poll(() => listFeedsOf(cities)).not.toContain(lanternStreet)
  expect(await listFeedsOf(science)).toContain(lanternStreet)
  expect(listRows()).not.toContain('Lantern Street')
})

test('a count that changes moves no row under the finger', async () => {
  await startEditing()
  await findHandle('Hedgerow Notes')
  const before = listRows()
  await drag('Pallas Dispatch', 'Kitchen')
  // Happens while the finger still holds the row. Reading a source changes its count, which could
  // otherwise reorder or hide rows below the finger.
  await corvane.service('reader').askMarkStreamAsRead('feed/https://hedgerownotes.example/atom.xml')
  expect(listRows()).toEqual(before)
  await finger.up()
  await page.getByRole('button', { name: 'Cancel' }).click()
  await expect.poll(listRows).toEqual(before)
})

test('Escape and a second finger put the row back, and the drawer stays', async () => {
  await startEditing()
  await findHandle('Science')
  const before = listRows()
  for (const interrupt of [() => userEvent.keyboard('{Escape}'), () => finger.addSecond(100, 500)]) {
    await drag('Science', 'Cities')
    expect(document.querySelector('.MobileLeftnavListRow--carried')).not.toBeNull()
    await interrupt()
    expect(document.querySelector('.MobileLeftnavListRow--carried')).toBeNull()
    // Lifting the finger after the interruption must not drop anything: the row has been put back,
    // and its listeners are gone.
    await finger.up()
  }
  // The carried row claims Escape for itself, so the key must not end edit mode as well.
  expect(corvane.service('mobileleftnav').isEditModeOn()).toBe(true)
  expect(listRows()).toEqual(before)
})

test('the arrow keys move a row, which keeps the focus; the order lasts', async () => {
  await startEditing()
  const handle = await findHandle('Kitchen')
  handle.focus()
  await userEvent.keyboard('{ArrowDown}')
  // Leaves out the sources that are listed between the folders.
  const folders = () => listRows().filter((label) => ['Cities', 'Kitchen', 'Science', 'Work'].includes(label))
  await expect.poll(folders).toEqual(['Cities', 'Science', 'Kitchen', 'Work'])
  expect(document.activeElement).toBe(handle)
  // Kitchen was second of the four folders, and one step down makes it third. The total is left
  // open here.
  await expect.element(page.getByRole('status')).toHaveTextContent(/^Kitchen, 3 of \d$/)
  // Two steps, from the third place past Science and Cities to the first.
  await userEvent.keyboard('{ArrowUp}{ArrowUp}')
  await expect.poll(folders).toEqual(['Kitchen', 'Cities', 'Science', 'Work'])
  const ranked = await corvane.service('personalcollections').askListRankedCollections()
  expect(ranked.map(({ label }) => label)).toEqual(expect.arrayContaining(folders()))

  corvane.service('preferences').setPreference('emptyCategories', 'hide')
  // With its sources read, Cities is empty and gets hidden by the preference just set.
  await corvane.service('reader').askMarkStreamAsRead(cities)
  await expect.poll(listRows).toEqual(['Kitchen', 'Science', 'Slow news', 'Work'])
  await userEvent.keyboard('{ArrowDown}')
  // Hidden rows don't count: of the four that are left Kitchen was first and goes below Science,
  // so it is 2 of 4.
  await expect.element(page.getByRole('status')).toHaveTextContent('Kitchen, 2 of 4')
})

test('from the end of a list a folder moves between personal and team space, unless its label is taken there', async () => {
  const { showError } = await startEditing()
  vi.spyOn(console, 'error').mockReturnValue()
  const team = corvane.service('enterprisecollections')
  // Takes the label in the team's list, which the third attempt below runs into.
  const { id } = await team.askSave({ label: 'Cities' })
  await findHandle('Cities', 'Team Feeds')
  const before = [listRows('Team Feeds'), listRows()]

  const moveUp = async (answer = 'Confirm') => {
    // Cities is the first personal folder, so one step up leaves the list for the team's. The
    // handle is looked up each time because the question mounts the row anew.
    const handle = await findHandle('Cities')
    handle.focus()
    await userEvent.keyboard('{ArrowUp}')
    await page.getByRole('button', { name: answer }).click()
  }
  await moveUp('Cancel')
  // The focus comes back a frame after the question has closed, on the new handle.
  await expect.element(await findHandle('Cities')).toHaveFocus()

  // Fails the reading of folders, so the move ends before anything has changed, and both lists
  // have to look as before.
  await cloud.setFaults({ method: 'GET', path: '/collections', status: 500 })
  await moveUp()
  await expect.poll(() => showError.mock.lastCall).toEqual(['Failed to move Cities to team feeds.'])
  await expect.poll(() => [listRows('Team Feeds'), listRows()]).toEqual(before)
  await cloud.setFaults()

  await moveUp()
  await expect
    .poll(() => showError.mock.lastCall)
    .toEqual(['There is already a team folder with label: Cities.'])
  await expect.poll(() => [listRows('Team Feeds'), listRows()]).toEqual(before)

  // Frees the label: the team's folder is dropped and saved again under another name, so the next
  // attempts get past the check.
  await team.askUnsubscribeCollection(id)
  await team.askSave({ id, label: 'Towns' })
  // Now a later step fails, the deletion, and the reader gets the same message as for the first
  // failure.
  await cloud.setFaults({ method: 'DELETE', path: '/collections/', status: 500 })
  await moveUp()
  await expect.poll(() => showError.mock.lastCall).toEqual(['Failed to move Cities to team feeds.'])
  await cloud.setFaults()
  await moveUp()
  // A folder that goes up into another list lands below that list's last row, here below Harbour
  // project.
  await expect.poll(() => listRows('Team Feeds').slice(0, 2)).toEqual(['Harbour project', 'Cities'])
  // The personal folder no longer exists in the cloud, so nothing is found under its old id.
  await expect.poll(() => listFeedsOf(cities)).toEqual([])
  await expect.poll(() => listRows()[0]).toBe('Kitchen')
})

test('who may not change the team’s folders is told', async () => {
  const { showMessage } = await startEditing('viewer')
  await corvane.service('personalcollections').askSave({ label: 'Mine' })
  const own = await findHandle('Mine')
  own.focus()
  await userEvent.keyboard('{ArrowUp}')
  // Exactly one message.
  await expect.poll(() => showMessage.mock.calls).toEqual([['You do not have permission to do this.']])
})

test('a folder of the team stays there as soon as a colleague follows it', async () => {
  await startEditing()
  const { id } = await corvane.service('enterprisecollections').askSave({ label: 'Quay' })
  const team = await findHandle('Quay', 'Team Feeds')
  // Done by the colleague in the cloud, so the drawer can't know of it before it asks.
  await cloud.ask('/v3/subscriptions/collections', { as: 'editor', method: 'POST', body: { id } })
  team.focus()
  // Pressed again while the cloud is asked who follows it.
  await cloud.setFaults({ path: '/collections$', delay: 500 })
  await userEvent.keyboard('{ArrowDown}{ArrowDown}')
  await expect.element(page.getByText('Other members of your team are following it')).toBeVisible()
})
