/*
 * Checks that equal notes of one user share a request while it is under way.
 */
import { expect, test, vi } from 'vitest'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { makeEntry } from '../../../model/entry/fake-entry.testing'
import { askAddNote } from './note-drafts'

test('the same words are sent once, but also for somebody who signs in before the answer', () => {
  // It never settles, so the second "ada" joins the first request, while "jonas" has another key.
  const askAddAnnotation = vi.fn(() => new Promise<void>(() => {}))
  const note = { comment: 'Worth reading', emailMentions: [], slackMentions: [] }
  for (const userId of ['ada', 'ada', 'jonas']) {
    fakeServices({ reader: { askAddAnnotation } }, { getUserId: () => userId })
    void askAddNote(makeEntry(), note)
  }
  expect(askAddAnnotation).toHaveBeenCalledTimes(2)
})
