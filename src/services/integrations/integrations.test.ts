/*
 * Exercises connecting, disconnecting and saving with running services and a local cloud, while
 * the reader, the toast and the browser are replaced. A test calls start for a member and acts;
 * where consent is needed, answerConsentPage takes the address from the open mock, posts the
 * answer to the cloud and reports the return to the app. The article, the messages and the cloud
 * sit in shared variables that start sets anew, so it has to run before anything that uses them.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { startServices } from '../../../local/cloud/start-services.testing'
import { JSONEntry } from '../../model/entry/entry'
import { readEntries } from '../../model/entry/read-entry'

const open = vi.fn<(options: { url: string }) => Promise<void>>()
/** The messages that the user has seen, in order. */
let told: string[]
let cloud: Awaited<ReturnType<typeof startServices>>
let entry: JSONEntry

beforeEach(() => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue()
  globalThis.standIns = { ...globalThis.standIns, Browser: { open } }
  // Calls left over from an earlier test would break the wait for exactly one opened page.
  open.mockReset()
})

afterEach(() => {
  corvane.stop('the test is over')
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

/**
 * The reader gives the same article for whatever id it is asked, so a test can look at the
 * decoration on `entry`. Errors and plain messages go into one list, which lets a test check their
 * order across both kinds.
 */
async function start(member: Parameters<typeof startServices>[0]) {
  const [json] = readEntries([
    { id: 'entry-1', title: 'Tides', alternate: [{ href: 'https://sea.example' }] },
  ])
  entry = new JSONEntry(json as NonNullable<typeof json>)
  told = []
  const tell = (text: unknown) => told.push(String(text))
  cloud = await startServices(member, ['integrations', 'evernote', 'instapaper', 'sheets'], {
    reader: { lookupEntry: () => entry, askLookupEntry: async () => entry },
    toast: { showMessage: tell, showError: tell },
  })
}

/** Answers the consent page that was opened, and returns to the app by its link. */
async function answerConsentPage(member: keyof typeof cloud.sessions, action: 'allow' | 'refuse') {
  // Exactly one page may have been opened since the last answer; clearing the mock below lets the
  // next consent be counted from zero.
  await vi.waitFor(() => expect(open).toHaveBeenCalledOnce())
  const address = new URL(open.mock.lastCall?.[0].url ?? '')
  open.mockClear()
  await fetch(address.href, {
    method: 'POST',
    headers: { Authorization: `Bearer ${cloud.sessions[member].tandroToken}` },
    body: new URLSearchParams({ action }),
  })
  // The service is the last part but one of the path: /v3/evernote/auth gives evernote. This
  // wouldn't work for oneNote, whose page lies at microsoft/liveAuth.
  const service = address.pathname.split('/').at(-2) as 'evernote' | 'instapaper' | 'reddit'
  // Called after a refusal too, as the return link says nothing of the answer; markAsConnected has
  // to learn it from the cloud.
  await corvane.service('integrations').markAsConnected(service)
}

/** Both functions save the article of the test. */
const savers = {
  evernote: () =>
    corvane.service('evernote').askSaveEntry('entry-1', { guid: 'n-sunday', name: 'For Sunday' }),
  instapaper: () => corvane.service('instapaper').askAdd('entry-1'),
}

describe('a connection', () => {
  test('is one when the cloud says so, for the team or for somebody without', async () => {
    for (const member of ['editor', 'loner'] as const) {
      await start(member)
      const integrations = corvane.service('integrations')
      const changes = vi.fn()
      integrations.registerObserver({ onIntegrationConnectionChanged: changes })

      await integrations.connect('reddit')
      await answerConsentPage(member, 'refuse')
      expect(await integrations.askIsConnected('reddit')).toBe(false)
      expect(changes).not.toHaveBeenCalled()

      await integrations.connect('reddit')
      await answerConsentPage(member, 'allow')
      expect(await integrations.askIsConnected('reddit')).toBe(true)
      await integrations.askDisconnect('reddit')
      expect(await integrations.askIsConnected('reddit')).toBe(false)
      // One for connecting and one for disconnecting. The refusal before them fires nothing.
      expect(changes).toHaveBeenCalledTimes(2)
      expect(told).toEqual(['Failed to connect to Reddit', 'Connected to Reddit', 'Disconnected from Reddit'])
    }
  })

  test('that the cloud doesn’t end or begin leaves everything as it is', async () => {
    await start('editor')
    const integrations = corvane.service('integrations')
    // The first pattern has no anchors and so hits every path with auth in it, such as the one
    // that askDisconnect deletes; the second hits the profile alone.
    await cloud.setFaults({ path: 'auth', status: 500 }, { path: '^/v3/profile$', status: 500 })
    await integrations.askDisconnect('evernote')
    expect(await integrations.askIsConnected('evernote')).toBe(true)
    await integrations.connect('buffer')
    // An id without a display name is only logged, which is why four calls leave three messages.
    await integrations.connect('nobody')
    await integrations.markAsConnected('dropbox')
    expect(open).not.toHaveBeenCalled()
    expect(told).toEqual([
      'Failed to disconnect',
      'Failed to connect to Buffer',
      'Failed to connect to Dropbox',
    ])
  })

  test('of a vendor is a key that the team has, or has no more', async () => {
    await start('admin')
    const integrations = corvane.service('integrations')
    // No consent page is involved: the key is posted to the team's settings, and markAsConnected
    // then checks the connection as it does for other services.
    await integrations.connectVendorApi('greyNoise', 'key-1')
    expect(await integrations.askIsConnected('greyNoise')).toBe(true)
    await integrations.disconnectVendorApi('greyNoise')
    expect(await integrations.askIsConnected('greyNoise')).toBe(false)
  })
})

describe('an article', () => {
  test.each(['evernote', 'instapaper'] as const)(
    'refused by %s is saved after a new consent',
    async (service) => {
      await start('viewer')
      // The save fails although it will be repeated: saveWithConsent keeps it as waiting, has the
      // service reconnected and then throws the refusal on.
      await expect(savers[service]()).rejects.toThrow('has to be connected again')
      await answerConsentPage('viewer', 'allow')
      // onConnected starts the waiting save without awaiting it, so the decoration may come after
      // answerConsentPage has returned.
      await vi.waitFor(() =>
        expect(entry.getDecoration(service === 'evernote' ? 'Evernote' : 'Instapaper')).toBeTruthy(),
      )
    },
  )

  test('that a public network forbids to save costs no connection', async () => {
    await start('editor')
    // A 403 that doesn't count as the cloud's own refusal must not reach askReconnect, which would
    // end a working connection and open a consent page.
    await cloud.setFaults({ path: '^/v3/(evernote|instapaper)/', status: 403 })
    for (const save of Object.values(savers)) await expect(save()).rejects.toThrow('network error')
    expect(open).not.toHaveBeenCalled()
    expect(await corvane.service('integrations').askIsConnected('evernote')).toBe(true)
  })

  test('is not saved after a consent refused, or given later', async () => {
    await start('viewer')
    await expect(savers.instapaper()).rejects.toThrow()
    await answerConsentPage('viewer', 'refuse')
    await corvane.service('integrations').connect('instapaper')
    await answerConsentPage('viewer', 'allow')
    // The one request is the first attempt. The refusal made onConnectionFailure drop the waiting
    // save, so the later consent finds nothing to repeat.
    expect(cloud.listRequests().filter((request) => request.includes('bookmark'))).toHaveLength(1)
    expect(told.slice(-2)).toEqual(['Failed to connect to Instapaper', 'Connected to Instapaper'])
  })
})

describe('Evernote', () => {
  test('lists its notebooks by name, and asks for them once', async () => {
    await start('editor')
    const evernote = corvane.service('evernote')
    // Both calls start before an answer is there, so the second has to share the request of the
    // first.
    const [notebooks] = await Promise.all([evernote.askListNotebooks(), evernote.askListNotebooks()])
    expect(notebooks.map(({ name }) => name)).toEqual([
      'For Sunday',
      'Harbour project',
      'Minutes & decisions',
      'Recipes',
    ])
    expect(cloud.listRequests()).toHaveLength(1)
    await corvane.service('integrations').askDisconnect('evernote')
    // Once disconnected, the list is empty and the kept answer is cleared, rather than the old
    // notebooks being shown.
    expect(await evernote.askListNotebooks()).toEqual([])
  })

  test('takes a passage in place of the article, and the article doesn’t count as saved', async () => {
    await start('editor')
    await corvane.service('evernote').askClipEntry('entry-1', { selection: '<b>Low</b> water' })
    const note = await cloud.sent.at(-1)?.json()
    expect(note).toMatchObject({
      notebookName: 'tandro notebook',
      title: 'Tides',
      url: 'https://sea.example',
    })
    expect(note.content).toContain('<b>Low</b> water')
    // A clipping sends its own content, title and url where a whole article sends just its id.
    expect(note).not.toHaveProperty('entryId')
    expect(entry.getDecoration('Evernote')).toBeUndefined()
    expect(told).toEqual(['Saving to Evernote...', 'Saved to Evernote'])
  })

  test('is connected first', async () => {
    await start('loner')
    // Without a connection askClipEntry only starts connecting and returns. Nothing is left
    // waiting, so after the consent the user hears of the connection but of no saved note.
    await corvane.service('evernote').askClipEntry('entry-1')
    await answerConsentPage('loner', 'allow')
    expect(told).toEqual(['Connected to Evernote'])
  })
})
