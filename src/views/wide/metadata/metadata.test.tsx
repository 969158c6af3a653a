/*
 * Draws the metadata line, its dialogs, inline names and topics in a real browser and operates
 * them by mouse and keyboard. Before each test a cloud is started and the router's `navigate` is
 * replaced, so that whatever would be opened lands in `opened` instead. `askArticle` gets entries
 * from that cloud by the start of their title, while other tests make their own with `makeEntry`.
 * `draw` puts the content under the query client and the overlay root.
 */
import { QueryClientProvider } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { parseSidePeek } from '../../../model/address/side-peek'
import type { JSONEntry } from '../../../model/entry/entry'
import type { EntryJson } from '../../../model/entry/entry-json'
import { makeEntry } from '../../../model/entry/fake-entry.testing'
import type { EntryLayout } from '../../../model/preferences/entry-layouts'
import { AiFeedIdPrefix } from '../../../model/stream/stream-id'
import { queryClient } from '../../../services/queries/query-client'
import { webRouter } from '../../../services/queries/web-router'
import { AnimateModal } from '../../../ui/kit/overlay/AnimateModal'
import { OverlayRoot } from '../../../ui/kit/overlay/OverlayRoot'
import '../../../ui/theme/theme.css'
import { CommonTopics } from './CommonTopics'
import { DeletePriorityDialog } from './DeletePriorityDialog'
import { EntryMetadata } from './EntryMetadata'
import { WideInlineEntity } from './WideInlineEntity'

const button = (name: string | RegExp) => page.getByRole('button', { name })
const choose = (name: string) => page.getByRole('menuitem', { name }).click()

const technique = { id: 'nlp/f/entity/gz:mi:t1566', label: 'Phishing', type: 'mitreAttack' }

let cloud: Awaited<ReturnType<typeof startInBrowser>>
/** Everything that was opened: side panels by their props, pages by their path. */
let opened: unknown[]

beforeEach(async () => {
  cloud = await startInBrowser('analyst')
  // Each test has its own cloud, so feedback, paused priorities and faults from one test don't
  // reach the next.
  onTestFinished(() => cloud.stop())
  opened = []
  // `search` is a function of the previous search, which is given as empty here. If its result has
  // a string `s` that can be parsed, the side panel is recorded as `[id, props]`, and any other
  // navigation as `[path, params]`. Nothing is really navigated.
  vi.spyOn(webRouter, 'navigate').mockImplementation(({ to, params, search }) => {
    const { s } = search?.({}) ?? {}
    const sheet = typeof s === 'string' ? parseSidePeek(s) : undefined
    opened.push(sheet ? [sheet.sidePeekId, sheet.sidePeekProps] : [to, params])
  })
})

const draw = (content: ReactNode) =>
  render(
    <QueryClientProvider client={queryClient}>
      <OverlayRoot>{content}</OverlayRoot>
    </QueryClientProvider>,
  )

async function askArticle(title: string): Promise<JSONEntry> {
  const { entries } = await corvane
    .service('reader')
    .askMoreEntries('feed/https://drawbridge.example/advisories.xml', {}, 100)
  const entry = entries.find((entry) => entry.getTitle().startsWith(title))
  // Stops with the wanted title here, rather than later at a button that can't be found.
  if (!entry) throw new Error(`no article "${title}"`)
  return entry
}

// The expected text is that of the whole line, so a chip too many fails a row as well. An author
// who is named like the feed isn't repeated after "by". The layout `cards` leaves out the chips
// for Instapaper and the priority, and `titleOnly` leaves out the source, the time and who saved
// the article.
test.each<[EntryLayout, Partial<EntryJson>, string]>([
  ['magazine', {}, 'Ideas Tidewright by Sunniva Hale, Bram Okafor / 2h Saved by Petra Instapaper Tides'],
  ['magazine', { author: 'Tidewright' }, 'Ideas Tidewright / 2h Saved by Petra Instapaper Tides'],
  ['cards', {}, 'Ideas Tidewright by Sunniva Hale, Bram Okafor / 2h Saved by Petra'],
  ['titleOnly', {}, 'Ideas Instapaper Tides '],
  [
    'magazine',
    { language: 'fr', translation: { content: 'Low water' }, entities: [technique] },
    'Ideas Tidewright by Sunniva Hale, Bram Okafor / 2h Saved by Petra Instapaper Tides French',
  ],
])('%s %j: %s', async (layout, json, text) => {
  // Has to be set before the entry is drawn. The last row alone has a language and a translation,
  // and "French" is expected there only.
  corvane.service('preferences').setPreference('translationSelectPref', { French: true })
  // Two hours of 3,600,000 ms each before now give the "2h" in the texts. The fields of the row
  // are spread last, so they replace these defaults, as `author` does in the second row.
  const entry = makeEntry({
    author: 'Sunniva Hale, Bram Okafor',
    crawled: Date.now() - 2 * 3_600_000,
    decorations: { Instapaper: 'https://a.test' },
    origin: { streamId: 'feed/t', title: 'Tidewright' },
    priorities: [{ id: 'p', label: 'Tides' }],
    tags: [{ id: 'enterprise/bastion/tag/i', label: 'Ideas', addedByUser: { name: 'Petra' } }],
    ...json,
  })
  const { container } = await draw(<EntryMetadata entry={entry} layout={layout} />)
  // The line contains non-breaking spaces, which the rows write as ordinary ones.
  expect(container.textContent.replaceAll('\u00a0', ' ')).toBe(text)
})

test('feedback that is undone after a refresh leaves the line', async () => {
  const reader = corvane.service('reader')
  const entry = await askArticle('Patch now')
  await reader.askSaveEntryFeedback(entry.id, { reason: 'user', type: 'less-like-this' })
  await draw(<EntryMetadata entry={entry} />)
  // The line was drawn with the entry from the first request. After the refresh the article is
  // asked for again, and undoing must still change what is on the screen.
  await reader.askRefresh()
  await askArticle('Patch now')
  await button('Less like this').click()
  await button('Undo').click()
  await expect.element(button('Less like this')).not.toBeInTheDocument()
})

test('a priority is paused, and deleted only when the cloud has done so', async () => {
  const toast = corvane.service('toast')
  // These spies only watch: the messages are still shown.
  const [showMessage, showError] = [vi.spyOn(toast, 'showMessage'), vi.spyOn(toast, 'showError')]
  const askActive = async () => {
    // Asks for a fresh list each time, so that the checks compare what is stored and not what the
    // view assumes.
    const priorities = await corvane.service('enterprisepriorities').askListPriorities({ forceRefresh: true })
    return priorities.map(({ active, label }) => [label, active])
  }
  await draw(<EntryMetadata entry={await askArticle('Patch now')} />)
  await button('Critical holes').click()
  await choose('Pause')
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  expect(showMessage).toHaveBeenCalledWith('Critical holes has been paused.')
  expect(await askActive()).toContainEqual(['Critical holes', false])

  // From here on, deleting a priority is answered with status 500. It is set after the pause,
  // which needs no DELETE.
  await cloud.setFaults({ method: 'DELETE', path: '^/v3/enterprise/priorities', status: 500 })
  await button('Critical holes').click()
  await choose('Delete Priority')
  await button('Delete').click()
  // The click returns before the refusal has arrived, so the message has to be waited for.
  await vi.waitFor(() => expect(showError).toHaveBeenCalledWith('Failed to delete Critical holes.'))
  await expect.element(button('Delete')).not.toBeInTheDocument()
  // The priority is still in the list, and still inactive from the pause above.
  expect(await askActive()).toContainEqual(['Critical holes', false])
})

test.each([
  [{ isEnterprise: false, isCreatedByMe: true }, ''],
  [{ isEnterprise: true, isCreatedByMe: true }, 'This will impact everyone in your team.'],
  [
    { isEnterprise: true, isCreatedByMe: false },
    'A teammate created this priority for the Tides feed. This will impact everyone in your team.',
  ],
])('whoever deletes a priority hears whom it concerns: %j', async (whose, text) => {
  const none = () => undefined
  await draw(
    <AnimateModal>
      <DeletePriorityDialog
        {...whose}
        collectionLabel="Tides"
        isLoading={false}
        priorityLabel="Kelp"
        onCancel={none}
        onConfirm={none}
      />
    </AnimateModal>,
  )
  const question = 'Are you sure you want to delete Kelp?'
  // The pattern ties the question and the text to the start of a button's label. With the empty
  // text of the first row, the button must follow the question directly, which proves that no
  // warning stands between them.
  await expect
    .element(page.getByRole('dialog'))
    .toHaveTextContent(new RegExp(`^${question.replace('?', '\\?')}${text}(Delete|No, )`))
})

test('an AI feed says what it looks for and why the article is here; by keyboard it is refined', async () => {
  // Makes a part whose id ends in its label, so that the four causes below differ in both.
  const topic = (label: string) => ({ id: `nlp/f/topic/${label}`, label, type: 'topic' })
  const json: Partial<EntryJson> = {
    sources: [
      {
        streamId: `${AiFeedIdPrefix}kelp`,
        title: 'Kelp',
        tandroFeedType: 'WebAlert',
        searchTerms: {
          parts: [
            { id: 'nlp/f/publicationBucket/cybersecurity', label: 'Cybersecurity' },
            { ...topic('Algae'), causes: ['kelp', 'dulse', 'laver', 'nori'].map(topic) },
          ],
        },
      },
    ],
  }
  await draw(<EntryMetadata entry={makeEntry(json)} />)
  // The chip names the part and its first cause. A double click must leave the popover open
  // instead of closing it with the second click.
  await button('Algae > kelp').dblClick()
  // Of the two parts, the publication bucket "Cybersecurity" isn't told. Of the four causes,
  // "nori" is missing, since the sentence takes three at most.
  await expect
    .element(page.getByRole('dialog'))
    .toHaveTextContent(
      'This AI Feed tracks articles about Algae. This article mentions kelp, dulse, and laver.',
    )
  // The arrow key goes to the menu item and Enter presses it. The panel gets the id "kelp", which
  // is the stream id without its prefix.
  await userEvent.keyboard('{ArrowDown}{Enter}')
  expect(opened).toEqual([['refineWebAlert', { id: 'kelp', title: 'Kelp' }]])
})

test('a name tells of itself beside the text, and follows no link around it; others open their card', async () => {
  const entry = await askArticle('Paper Heron reaches')
  const heron = 'nlp/f/entity/gz:ta:paper-heron'
  // The ids come from the article itself, so the names below are ones that the entry can find.
  const hole = entry.getVulnerabilities()[0]?.id ?? ''
  const address = entry.getIndicatorsOfCompromise()?.mentions?.[0]?.id ?? ''
  const name = (entityId: string, words: string, isVisible = true) => (
    <WideInlineEntity
      entityId={entityId}
      entry={entry}
      isVisible={isVisible}
      streamId="user/petra/category/a"
    >
      {words}
    </WideInlineEntity>
  )
  // All four names stand inside one link. A click that got through would change the hash of the
  // page, which is checked at the end.
  await draw(
    <a href="#elsewhere">
      {name(heron, 'the group')} {name(heron, 'the same group', false)} {name(hole, 'a hole')}{' '}
      {name(address, 'an address')}
    </a>,
  )
  // The same entity with its highlight off is no button, although its other mention is one.
  await expect.element(button('the same group')).not.toBeInTheDocument()
  await button('a hole').click()
  await button('an address').click()
  // Both cards are opened through the replaced router, in the order of the clicks.
  expect(opened).toEqual([
    ['cve', { id: hole }],
    ['ioc', { id: address }],
  ])

  const chip = button('the group')
  // The second click of a double click must not close the popover again.
  await chip.dblClick()
  await expect.element(page.getByRole('heading', { name: 'Paper Heron' })).toBeVisible()
  await userEvent.keyboard('{Escape}')
  // Escape gives the focus back to the chip, so Enter can open the popover again without the
  // mouse.
  await expect.element(chip).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await page.getByRole('menuitem', { name: 'Mute' }).dblClick()
  // The first two records are the cards from above. Exactly one more is expected, although "Mute"
  // was clicked twice.
  expect(opened.slice(2)).toEqual([
    [
      'muteFilter',
      { initialFilter: { streamId: 'user/petra/category/a', term: expect.objectContaining({ id: heron }) } },
    ],
  ])
  expect(location.hash).toBe('')
})

test('topics are named once, and no single indicators behind theirs', async () => {
  const topic = (label: string, type = 'topic', id = `nlp/f/topic/${label}`) => ({
    id,
    label,
    type,
    salienceLevel: 'about' as const,
    score: 0.5,
  })
  // Two of these four topics remain. The second "Tides" repeats the first, and the single address
  // gives way to the topic "Indicators".
  const entry = makeEntry({
    commonTopics: [
      topic('Tides'),
      topic('Tides'),
      topic('192.0.2.1', 'indicatorOfCompromise'),
      topic('Indicators', 'topic', 'nlp/f/topic/1832'),
    ],
  })
  await draw(<CommonTopics entry={entry} />)
  expect(
    page
      .getByRole('button')
      .elements()
      .map((element) => element.textContent),
  ).toEqual(['Indicators', 'Tides'])
})
