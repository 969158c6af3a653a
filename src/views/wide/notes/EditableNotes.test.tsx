/*
 * Writes, pastes, changes and deletes notes in a real browser, with faked services behind the
 * view. `start` makes the entry and the services but returns the notes undrawn, so a test can take
 * them away with `rerender(null)` and bring them back, as when the user visits another article.
 * What was begun is kept outside the view and must survive this. Refused or waiting requests are
 * arranged on the mocks just before the click that sends them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../../core/base/fake-services.testing'
import type { Annotation } from '../../../model/entry/entry-json'
import { makeEntry } from '../../../model/entry/fake-entry.testing'
import { OverlayRoot } from '../../../ui/kit/overlay/OverlayRoot'
import '../../../ui/theme/theme.css'
import { EditableNotes } from './EditableNotes'

/**
 * The name matches by its beginning. While a note is being edited there are two such fields, that
 * of the note and the one for a new note below it, hence `first()` in many places.
 */
const field = page.getByRole('textbox', { name: 'Add a note' })
const button = (name: string) => page.getByRole('button', { name, exact: true })

/**
 * The account has business access in any case, as mentions are offered only then. `isAdmin`
 * decides about notes of others.
 */
function start(annotations: Annotation[] = [], isAdmin = false) {
  const entry = makeEntry({ annotations })
  const services = fakeServices(
    {
      enterprise: {
        askListUsers: async () => [{ userId: 'ann', name: 'Ann', email: 'ann@site.example' }],
        // "robin" is also the beginning of "robin lee", so a search that stops at the shorter name
        // would mention the wrong person.
        askListSlackUsers: async () => ['ops', 'robin', 'robin lee'].map((name) => ({ id: name, name })),
        askListSlackChannels: async () => [{ channelId: '1', channelName: 'all-hands' }],
      },
      profile: { getUserInfo: () => ({ fullName: 'Ada' }) },
      reader: {
        askAddAnnotation: vi.fn(async () => undefined),
        askDeleteAnnotation: vi.fn(async () => undefined),
        // Both lookups return the very entry that is drawn.
        askLookupEntry: async () => entry,
        askUpdateAnnotation: vi.fn(async () => undefined),
        lookupEntry: () => entry,
      },
      toast: { showError: vi.fn() },
    },
    { hasAdminBusinessAccess: () => isAdmin, hasBusinessAccess: () => true },
  )
  const notes = (
    <OverlayRoot>
      <EditableNotes contextStream="folder" entry={entry} />
    </OverlayRoot>
  )
  return { notes, services }
}

/**
 * Sends the event by hand, so the content can have several types at once and the clipboard of the
 * system isn't needed. It is cancelable so that the editor can replace the browser's own pasting.
 */
function paste(element: Element, content: Record<string, string>) {
  const clipboardData = new DataTransfer()
  for (const [type, text] of Object.entries(content)) clipboardData.setData(type, text)
  element.dispatchEvent(new ClipboardEvent('paste', { bubbles: true, cancelable: true, clipboardData }))
}

// Failed saving is logged as an error, which some tests cause on purpose.
beforeEach(() => vi.spyOn(console, 'error').mockReturnValue())
// Drafts are kept by article and outlast the view, and the entries here share the id "entry". A
// draft left over would turn up in the next test.
afterEach(() => corvane.fire('onContextChanged'))

test.each([
  ['Ask @rob{Enter}about it', 'Ask @robin about it', [], ['@robin']],
  [
    '@robin l{Enter}and @ro{ArrowDown}{ArrowDown}{Enter}',
    '@robin lee and @robin ',
    [],
    ['@robin lee', '@robin'],
  ],
  ['@robin,{Enter}#{Enter}', '@robin, #all-hands ', [], ['@robin', '#all-hands']],
  [
    '(+ann@site.ex{Enter}+new@site.example){Enter}',
    '(+ann@site.example +new@site.example) ',
    ['ann@site.example', 'new@site.example'],
    [],
  ],
  ['+x@ops{Enter}C++{Enter}+1 @ last{Enter}', '+x@ops\n\nC++\n\n+1 @ last\n\n', [], []],
  ['@ops{Escape}{Enter}@rob{Enter}{Backspace}{Backspace}', '@ops\n\n', [], []],
])('%j writes %j and mentions %j and %j', async (keys, comment, emailMentions, slackMentions) => {
  const { notes, services } = start()
  await render(notes)
  await field.click()
  await userEvent.keyboard(keys)
  await button('Add Note').click()
  expect(services.reader.askAddAnnotation).toHaveBeenCalledExactlyOnceWith(expect.anything(), {
    comment,
    contextStream: 'folder',
    emailMentions,
    slackMentions,
  })
})

test('a double click on a name only chooses it, although buttons lie below the menu', async () => {
  const { notes, services } = start()
  await render(notes)
  await field.click()
  await userEvent.keyboard('Ask @rob')
  // If the second click fell through to a button under the menu, the begun note would be saved or
  // thrown away. The text and the unused service show that neither happens.
  await page.getByRole('menuitem', { name: 'robin lee' }).dblClick({ position: { x: 20, y: 4 } })
  await expect.element(field).toHaveTextContent('Ask @robin lee')
  expect(services.reader.askAddAnnotation).not.toHaveBeenCalled()
})

test('a note that the cloud refuses or leaves waiting is there after another article, and is stored once', async () => {
  const { notes, services } = start()
  const { rerender } = await render(notes)
  await field.click()
  await userEvent.keyboard('Look @rob{Enter}')
  // Refuses the next call only. Later ones get the usual answer or what is arranged below.
  services.reader.askAddAnnotation.mockRejectedValueOnce(new Error('No connection'))
  await button('Add Note').click()
  await expect.poll(() => services.toast.showError).toHaveBeenCalledWith('Failed to save annotation')
  // The button was pressed last, but after a failure the focus goes back to the text.
  await expect.element(field).toHaveFocus()

  // The promise runs its function at once, so `store` is already the real one when the button is
  // clicked. Until it is called, the request stays open.
  let store = () => {}
  services.reader.askAddAnnotation.mockReturnValueOnce(
    new Promise((resolve) => (store = () => resolve(undefined))),
  )
  await button('Add Note').click()
  // The form forgets with its view that it is saving, while the draft stays. The new form can
  // therefore be sent although the first request is still open.
  await rerender(null)
  await rerender(notes)
  await expect.element(field).toHaveTextContent('Look @robin')
  await button('Add Note').click()
  store()
  await expect.element(button('Add Note')).not.toBeInTheDocument()
  await expect.element(field).toHaveTextContent('')
  // One call was refused and one was left waiting. The third click sends no request of its own, or
  // the note would be stored twice.
  expect(services.reader.askAddAnnotation).toHaveBeenCalledTimes(2)
  expect(services.reader.askAddAnnotation).toHaveBeenLastCalledWith(
    expect.anything(),
    expect.objectContaining({ slackMentions: ['@robin'] }),
  )
})

test('a change waits for its article, and reaches only those who are still named', async () => {
  const { notes, services } = start([
    { id: '1', author: 'ada', comment: '@ops: @robin lee', slackMentions: ['@robin lee', '@ops'] },
    { id: '2', author: 'ben', comment: 'Mine' },
  ])
  const { rerender } = await render(notes)
  // There are two notes but one button of each kind, since the note by "ben" can be neither
  // changed nor deleted by this user.
  expect(button('Edit').elements()).toHaveLength(1)
  expect(button('Delete').elements()).toHaveLength(1)
  await button('Edit').click()
  await expect.element(field.first()).toHaveFocus()
  await userEvent.keyboard('{Backspace}@robinson')
  await rerender(null)
  await rerender(notes)
  // The changed note is open again without a click on "Edit", because its draft was kept.
  await button('Update').click()
  expect(services.reader.askUpdateAnnotation).toHaveBeenCalledExactlyOnceWith('entry', '1', {
    comment: '@ops: @robinson',
    contextStream: 'folder',
    emailMentions: [],
    slackMentions: ['@ops'],
  })
  // The form had the focus when it closed, so the focus moves to the button that opened it instead
  // of getting lost.
  await expect.element(button('Edit')).toHaveFocus()
})

test('names are offered again to who comes back to a begun one, unless Escape has sent them away', async () => {
  const { notes } = start()
  await render(notes)
  const name = page.getByRole('menuitem', { name: 'robin lee' })
  await field.click()
  await userEvent.keyboard('Ask @rob')
  await expect.element(name).toBeVisible()
  await userEvent.tab()
  await expect.element(name).not.toBeInTheDocument()
  await userEvent.tab({ shift: true })
  await expect.element(name).toBeVisible()

  await userEvent.keyboard('{Escape}')
  await userEvent.tab()
  await userEvent.tab({ shift: true })
  await userEvent.keyboard('i')
  // Waits until the key has arrived. The next line looks only once, so before that it could pass
  // too early.
  await expect.element(field).toHaveTextContent('Ask @robi')
  expect(name.query()).toBeNull()
})

test('after a refusal no names come in over the button, where it is pressed again', async () => {
  const { notes, services } = start()
  await render(notes)
  await field.click()
  await userEvent.keyboard('Ask @rob')
  services.reader.askAddAnnotation.mockRejectedValueOnce(new Error('No connection'))
  // Tab moves from the text to "Add Note", which Enter then presses.
  await userEvent.tab()
  await userEvent.keyboard('{Enter}')
  await expect.element(field).toHaveFocus()
  expect(document.querySelector('.MentionPlace')).toBeNull()
  await userEvent.keyboard('i')
  await expect.element(page.getByRole('menuitem', { name: 'robin lee' })).toBeVisible()
})

// The third column is the plain text that is pasted along, and the fourth is the comment that
// results. Each row of the table becomes a paragraph, with tabs between its cells. A mention
// without a name keeps its words but reaches nobody.
test.each([
  [
    'the rows of a table',
    '<table><tr><td>1</td><td>2</td></tr><tr><td>3</td></tr></table>',
    '1\t2\n3',
    '1\t2\n\n3',
  ],
  [
    'a mention of nobody',
    '<p data-pm-slice="1 1 []">Hi <span data-type="commentSlackUser">you</span></p>',
    'Hi you',
    'Hi you',
  ],
])('%s can be pasted', async (_case, html, words, comment) => {
  const { notes, services } = start()
  await render(notes)
  await field.click()
  paste(field.element(), { 'text/html': html, 'text/plain': words })
  // The typed character shows that the cursor stands behind what was pasted.
  await userEvent.keyboard('!')
  await button('Add Note').click()
  expect(services.reader.askAddAnnotation).toHaveBeenCalledWith(
    expect.anything(),
    expect.objectContaining({ comment: `${comment}!`, slackMentions: [] }),
  )
})

// A single line break must stay single, both in the stored comment and for a pasted `<br>`. A
// blank line is written only between paragraphs.
test('line breaks stay that were written on the phone or pasted', async () => {
  const { notes, services } = start([{ id: '1', author: 'ada', comment: 'To do:\n- bread' }])
  await render(notes)
  await button('Edit').click()
  await expect.element(field.first()).toHaveFocus()
  await userEvent.keyboard(', ')
  paste(field.first().element(), { 'text/html': 'tea<br>- sleep' })
  await button('Update').click()
  expect(services.reader.askUpdateAnnotation).toHaveBeenCalledWith(
    'entry',
    '1',
    expect.objectContaining({ comment: 'To do:\n- bread, tea\n- sleep' }),
  )
})

test('a change that was begun in one view of an article is in the others, too, until it is stored', async () => {
  const { notes } = start([{ id: '1', author: 'ada', comment: 'One' }])
  // The same notes are drawn twice, as two views of one article that share a draft.
  await render([notes, notes].map((view, place) => <div key={String(place)}>{view}</div>))
  const listTexts = () => field.elements().map(({ textContent }) => textContent)
  await button('Edit').first().click()
  await expect.element(field.first()).toHaveFocus()
  await userEvent.keyboard(' more')
  // Each view has the field of the note and an empty one for a new note. Only the first view was
  // clicked, yet the second shows the change as well.
  expect(listTexts()).toEqual(['One more', '', 'One more', ''])
  await button('Update').first().click()
  // Once the change is stored, both views close the note, and their fields for new notes remain.
  await expect.poll(listTexts).toEqual(['', ''])
})

test('the next note that is edited closes the last one, unless that has been changed, and keeps the focus', async () => {
  const { notes, services } = start([
    { id: '1', author: 'ada', comment: 'One' },
    { id: '2', author: 'ada', comment: 'Two' },
  ])
  await render(notes)
  await button('Edit').first().click()
  // The first note is open and has no such button now, so this is the one of the second note. As
  // the first is unchanged, it closes.
  await button('Edit').click()
  expect(field.elements().map(({ textContent }) => textContent)).toEqual(['Two', ''])
  await expect.element(field.first()).toHaveFocus()
  // From here on the second note has a draft, so opening another one doesn't close it.
  await userEvent.keyboard('!')

  let store = () => {}
  services.reader.askUpdateAnnotation.mockReturnValueOnce(
    new Promise((resolve) => (store = () => resolve(undefined))),
  )
  await button('Update').click()
  // The first note is opened while the second is still being saved.
  await button('Edit').click()
  await expect.element(field.first()).toHaveFocus()
  store()
  await expect.element(button('Edit')).toBeInTheDocument()
  // The second note closes when it is stored and its button returns. It no longer had the focus,
  // so it must not take it from the field in use.
  await expect.element(field.first()).toHaveFocus()
})

test('an admin deletes any note, and hears when it is still there', async () => {
  const { notes, services } = start([{ id: '2', author: 'ben', comment: 'Mine' }], true)
  await render(notes)
  // Even an admin can't change what another person wrote, only delete it.
  await expect.element(button('Edit')).not.toBeInTheDocument()
  await button('Delete').click()
  const dialog = page.getByRole('dialog')
  services.reader.askDeleteAnnotation.mockRejectedValueOnce(new Error('No connection'))
  // The note has a button of the same name, so the search is limited to the dialog.
  await dialog.getByRole('button', { name: 'Delete' }).click()
  await expect.poll(() => services.toast.showError).toHaveBeenCalled()
  // After the refusal the dialog is still open, so deleting can be tried again right there.
  await dialog.getByRole('button', { name: 'Delete' }).click()
  await expect.element(dialog).not.toBeInTheDocument()
  expect(services.reader.askDeleteAnnotation.mock.calls).toEqual([
    ['entry', '2'],
    ['entry', '2'],
  ])
})
