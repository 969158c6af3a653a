/*
 * Renders the prompts in a real browser and reads them as a user would, by text and by role. The
 * first three tests build an entry from plain JSON and put fake services around it through open.
 * The last one starts a local cloud instead and takes its entry from the corvane services, because
 * there the saving and unsaving themselves are tried. The sentences expected of the shared article
 * are kept in constants, so that each kind of account can list them in its own order.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import type { AccountFeatures } from '../../../core/base/account'
import { fakeServices } from '../../../core/base/fake-services.testing'
import type { EntryJson } from '../../../model/entry/entry-json'
import { makeEntry } from '../../../model/entry/fake-entry.testing'
import '../../../ui/theme/theme.css'
import { EntryStackablePrompts } from './EntryStackablePrompts'

/**
 * The id is that of a personal board; a board of a team overrides it, as Ferries does below.
 */
const board = (label: string) => ({ id: `user/ada/tag/${label}`, label })
/**
 * The canonical form is also the id, so two calls with the same value make true duplicates.
 */
const ioc = (canonical: string, type: string) => ({ id: canonical, text: canonical, canonical, type })

/**
 * Holds something for nearly every rule of the list. The domain a.test occurs twice but counts
 * once, hence 3 IoCs from four mentions. Launch has a mention and Hiring has none, so they are
 * told in different ways. Topic 7002 is told although nobody looks for it, while topic 1 is left
 * out in spite of its mention. The feedback prompt must stay silent, as there is enough else to
 * tell.
 */
const everything: Partial<EntryJson> = {
  tags: [
    board('Trams'),
    { ...board('Ferries'), id: 'enterprise/team/tag/Ferries', addedByUser: { userId: 'ben', name: 'Ben' } },
  ],
  businessEvents: [
    { id: 'nlp/f/businessEvent/launch', label: 'Launch', mentions: [{ text: 'a new tram' }] },
    { id: 'nlp/f/businessEvent/hiring', label: 'Hiring' },
  ],
  commonTopics: [
    { id: 'nlp/f/topic/7002', label: 'Exploit', mentions: [{ text: 'here' }, { text: 'there' }] },
    { id: 'nlp/f/topic/1', label: 'Not looked for', mentions: [{ text: 'a tram' }] },
  ],
  indicatorsOfCompromise: {
    exports: ['csv'],
    mentions: [
      ioc('a.test', 'domain'),
      ioc('a.test', 'domain'),
      ioc('b.test', 'domain'),
      ioc('9f2c', 'hash'),
    ],
    yaraRules: { count: 2 },
    snortRules: { count: 1 },
  },
  procedures: { items: [{ procedures: [{ text: 'Knock' }, { text: 'Enter' }] }] },
  analysisFeedbackPrompt: { type: 'topic', topic: { id: 'nlp/f/topic/2', label: 'Trams' } },
}

/**
 * A board without addedByUser is told as the reader's own.
 */
const saved = ['You saved this article to the Trams board', 'Ben saved this article to the Ferries board']
const events = '1 Launch mention'
const security = [
  '3 IoCs (2 domains and 1 hash)',
  '2 YARA rules and 1 Snort rule',
  '2 Procedures',
  '2 Exploit mentions',
]

/**
 * The fake preference service gives the same answer whatever preference is asked for, and the fake
 * reader gives the same entry for any id. The services are returned too, so that a test can
 * inspect or change their mocks.
 */
function open(json: Partial<EntryJson>, account: Partial<AccountFeatures> = {}, enableCommonTopics = 'yes') {
  const entry = makeEntry(json)
  const features = { isMarketIntelAccount: false, isThreatIntelAccount: false, ...account }
  const services = fakeServices(
    {
      evernote: {},
      instapaper: {},
      ixo: { askSaveFeedback: vi.fn(async () => {}) },
      preferences: { getPreference: () => enableCommonTopics },
      reader: { lookupEntry: () => entry },
      toast: { showError: vi.fn() },
    },
    { getAccountFeatures: () => features },
  )
  return {
    services,
    view: <EntryStackablePrompts entry={entry} onHighlightAllMitreAttacksClick={() => {}} />,
  }
}

// The order of the expected sentences matters as much as their presence: a market account gets no
// security prompts, and a threat account gets them before the event mentions.
test.each([
  ['anybody', {}, [...saved, events, ...security, 'Hiring event']],
  ['a market account', { isMarketIntelAccount: true }, [...saved, events, 'Hiring event']],
  ['a threat account', { isThreatIntelAccount: true }, [...saved, ...security, events, 'Hiring event']],
])('what %s is told of an article', async (_, account, expected) => {
  const { container } = await render(open(everything, account).view)
  const more = page.getByRole('button', { name: 'More AI insights' })
  // Other accounts see two prompts at first. Here these are the two boards, so the event mention,
  // third in the list, is missing until the button is clicked. A threat account sees everything at
  // once.
  if (!('isThreatIntelAccount' in account)) {
    await expect.element(page.getByText(expected[1] ?? '')).toBeVisible()
    await expect.element(page.getByText(events)).not.toBeInTheDocument()
    await more.click()
  }
  await expect.element(more).not.toBeInTheDocument()
  const text = container.textContent
  const places = expected.map((sentence) => text.indexOf(sentence))
  // Sorts a copy, since sort works in place and would otherwise compare the list with itself.
  expect(places).toEqual([...places].sort((one, other) => one - other))
  // A missing sentence has place -1, and at the front that would pass as sorted: [-1, 5, 9] is in
  // order.
  expect(places).not.toContain(-1)
  expect(text).not.toMatch(/Not looked for|Is this article about/)
})

test.each([
  [0.876, 87],
  // In floating point, 100 * 0.58 is a little less than 58.
  [0.58, 58],
])(
  'the assistant asks where there is nothing else to tell, and thanks for what arrives (%d)',
  async (confidence, percent) => {
    const { analysisFeedbackPrompt } = everything
    const prompt = { ...analysisFeedbackPrompt, confidence, confidenceLevel: 'high' }
    const { services, view } = open({ analysisFeedbackPrompt: prompt })
    // The component warns on the console when an answer can't be saved, which is expected here.
    vi.spyOn(console, 'warn').mockReturnValue()
    // Only the first answer fails; the second falls back to the fake that succeeds.
    services.ixo.askSaveFeedback.mockRejectedValueOnce(new Error('No connection'))
    await render(view)
    const yes = page.getByRole('button', { name: 'Yes' })
    await yes.click()
    // Once the error has been shown the question returns with its buttons, so Yes can be clicked
    // again.
    await expect.poll(() => services.toast.showError.mock.calls.length).toBe(1)
    await yes.click()
    await expect
      .element(page.getByRole('status'))
      .toHaveTextContent(`${percent}% confident this article was about Trams.`)
    // The 1 stands for Yes, and the last argument ends with the confidenceLevel given above.
    expect(services.ixo.askSaveFeedback).toHaveBeenLastCalledWith(
      'entry',
      'nlp/f/topic/2',
      1,
      'topicPrompt/high',
    )
  },
)

// Switching the topics off also silences the question, which would otherwise step in for an empty
// list.
test('who wants no topics is told nothing', async () => {
  const { container } = await render(open(everything, {}, 'no').view)
  expect(container.textContent).toBe('')
})

test('boards come and go with what is saved; what the cloud refuses stays as it was', async () => {
  const cloud = await startInBrowser('admin')
  // Registered right after the start, so that the cloud is stopped even when an expectation below
  // fails.
  onTestFinished(() => cloud.stop())
  const id = 'copperfold/nine-screws-how-a-factory-on-the-edge-of-town-taught-a-country-to-repair+1:0='
  const entry = await corvane.service('reader').askLookupEntry(id)
  const showError = vi.spyOn(corvane.service('toast'), 'showError')
  await render(<EntryStackablePrompts entry={entry} onHighlightAllMitreAttacksClick={() => {}} />)
  const saved = page.getByText('Ada Fenwright saved this article to the Good ideas board')

  // The delay leaves time to see the sentence gone before the refusal brings it back.
  await cloud.setFaults({ method: 'DELETE', path: '/v3/tags/', status: 500, delay: 200 })
  await page.getByRole('button', { name: 'Unsave' }).click()
  await expect.element(saved).not.toBeInTheDocument()
  await expect.element(saved).toBeVisible()
  expect(showError).toHaveBeenCalledOnce()

  await page.getByRole('button', { name: 'More AI insights' }).click()
  // Without exact, the name would also match Unsave, because names are matched by part and
  // regardless of case.
  await page.getByRole('button', { name: 'Save', exact: true }).click()
  await expect.element(page.getByText('You saved this article to the For the workshop board')).toBeVisible()
  await expect.element(page.getByText(/^Do you want to save/)).not.toBeInTheDocument()
})
