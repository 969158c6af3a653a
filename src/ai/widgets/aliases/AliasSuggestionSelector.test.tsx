/*
 * Opens the suggestions for a keyword with the service replaced by a mock, and follows them from
 * the progress bar to the added parts. A small parent component holds the parts, so that what is
 * added comes back as props. The second test controls the order in which answers arrive, to check
 * failure, reload and a change of keyword.
 */
import { useState } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../../core/base/fake-services.testing'
import type { LayerPart } from '../../../model/ai/layer'
import { OverlayRoot } from '../../../ui/kit/overlay/OverlayRoot'
import { AliasSuggestionSelector } from './AliasSuggestionSelector'

const askAIFeedKeywordSuggestions = vi.fn<(keyword: string) => Promise<LayerPart[]>>()

beforeEach(() => {
  // Also drops answers queued with the "Once" methods that an earlier test didn't use up.
  askAIFeedKeywordSuggestions.mockReset()
  // The preference reads "yes", as if the picker had been opened before, which keeps the coachmark
  // away.
  fakeServices({
    preferences: { getPreference: () => 'yes', setPreference: vi.fn() },
    suggestions: { askAIFeedKeywordSuggestions },
  })
})

/**
 * The keyword sets the parts on the first render only; a rerender with another keyword leaves them
 * as they are. The output element has the role "status", by which the test finds it.
 */
function Rule({ keyword }: { keyword: string }) {
  const [parts, setParts] = useState<LayerPart[]>([{ text: keyword }])
  return (
    <OverlayRoot>
      <AliasSuggestionSelector
        keyword={keyword}
        parts={parts}
        onAddParts={(added) => setParts([...parts, ...added])}
      />
      <output>{parts.map(({ label, text }) => label ?? text).join()}</output>
    </OverlayRoot>
  )
}

test('what is alike is chosen together; what is added is offered no more, and the cloud is asked once', async () => {
  // The same text makes the two alike although their types differ, so one click has to choose
  // both.
  askAIFeedKeywordSuggestions.mockResolvedValue([{ text: 'boat' }, { text: 'boat', type: 'topic' }])
  await render(<Rule keyword="ferry" />)
  const opener = page.getByRole('button', { name: 'Suggestions for ferry' })
  await opener.click()
  // Visible even though the mock answers at once, because the full bar rests for a moment before
  // the list replaces it.
  await expect.element(page.getByRole('progressbar')).toBeVisible()
  await page.getByRole('menuitemcheckbox').first().click()
  await page.getByRole('button', { name: 'Add Suggestions (2)' }).click()
  await expect.element(page.getByRole('status')).toHaveTextContent('ferry,boat,boat')
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()

  await opener.click()
  await expect.element(page.getByText('You have already added all the suggestions')).toBeVisible()
  // Opening again with the same keyword reuses the first answer.
  expect(askAIFeedKeywordSuggestions).toHaveBeenCalledOnce()
})

test('after a failure it can be asked again, and a late answer stands under no other keyword', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  askAIFeedKeywordSuggestions.mockRejectedValueOnce(new Error('The cloud is tired'))
  let answerLate = (_parts: LayerPart[]) => {}
  // The answers are used in order: the first question fails, the reload stays pending, and the
  // question about "tram" gets "rails".
  askAIFeedKeywordSuggestions.mockReturnValueOnce(
    new Promise((resolve) => {
      answerLate = resolve
    }),
  )
  askAIFeedKeywordSuggestions.mockResolvedValueOnce([{ text: 'rails' }])

  const { rerender } = await render(<Rule keyword="ferry" />)
  await page.getByRole('button', { name: 'Suggestions for ferry' }).click()
  await expect.element(page.getByText('The cloud is tired')).toBeVisible()
  await page.getByRole('button', { name: 'Reload' }).click()
  await rerender(<Rule keyword="tram" />)
  // The answer about "ferry" arrives when the keyword is already "tram", so "boat" must not
  // appear.
  answerLate([{ text: 'boat' }])
  await expect.element(page.getByRole('menuitemcheckbox', { name: 'rails' })).toBeVisible()
  expect(page.getByRole('menuitemcheckbox').elements()).toHaveLength(1)
})
