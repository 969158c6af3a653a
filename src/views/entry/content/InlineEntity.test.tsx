/*
 * Puts two entities inside a link, one known to the entry and one not, and taps through the known
 * one's drawer with fetch and the host services faked. The order counts: reporting the mistake
 * closes the drawer, so the chip has to be tapped again before the search.
 */
import { QueryClientProvider } from '@tanstack/react-query'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { makeEntry } from '../../../model/entry/fake-entry.testing'
import { queryClient } from '../../../services/queries/query-client'
import { fakeDrawerHost } from '../../../ui/mobile/drawer/fake-drawer-host.testing'
import { InlineEntity } from './InlineEntity'

test('an entity within a link tells of itself, and hears that it is wrong', async () => {
  const id = 'nlp/f/entity/gz:ta:heron'
  const threatActorDetails = { associatedMalwares: null }
  const record = { id, label: 'Paper Heron', type: 'threatActor', description: 'waits', threatActorDetails }
  // Builds a new Response for each call, since a body can be read only once.
  vi.spyOn(globalThis, 'fetch').mockImplementation(async () => Response.json([record]))
  const ixo = { askSaveFeedback: vi.fn(async () => {}) }
  const tabsManager = { askOpenNewPage: vi.fn(async () => {}) }
  const toast = { showMessage: vi.fn() }
  const leave = fakeDrawerHost({ ixo, tabsManager, toast })
  const entry = makeEntry({ entities: [{ id, label: 'Paper Heron', type: 'threatActor' }] })
  await render(
    <QueryClientProvider client={queryClient}>
      <a href="#elsewhere">
        <InlineEntity entityId={id} entry={entry}>
          The Heron
        </InlineEntity>
        <InlineEntity entityId="unknown" entry={entry}>
          Nobody
        </InlineEntity>
      </a>
    </QueryClientProvider>,
  )
  // The unknown id leaves "Nobody" as plain text, so only "The Heron" is a button.
  expect(page.getByRole('button').elements()).toHaveLength(1)
  const drawer = page.getByRole('dialog')

  await page.getByRole('button', { name: 'The Heron' }).click()
  // Heading, sub, description and menu items run together as text. No associates appear because
  // the list is null, and no MITRE item because the type is threatActor.
  await expect.element(drawer).toHaveTextContent('Paper HeronThreat ActorWaitsMuteSearchWrong Paper Heron')
  await page.getByRole('button', { name: 'Wrong Paper Heron' }).click()
  await expect.element(drawer).not.toBeInTheDocument()
  expect(ixo.askSaveFeedback).toHaveBeenCalledWith('entry', id, -1, 'entityMenu')
  expect(toast.showMessage).toHaveBeenCalledWith('Feedback collected')

  await page.getByRole('button', { name: 'The Heron' }).click()
  await page.getByRole('button', { name: 'Search' }).click()
  // The term is the entity's label with its space encoded, not the article's words "The Heron".
  expect(tabsManager.askOpenNewPage).toHaveBeenCalledWith(expect.stringContaining('term=Paper%20Heron'))
  // None of the taps followed the link around the chip to #elsewhere.
  expect(location.hash).toBe('')
  leave()
})
