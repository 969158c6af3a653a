/*
 * Walks through one search, from opening the field to going back, once with a page below and once
 * without. A small component holds the text and the input mode as a page would, and the calls are
 * noted in a shared list.
 */
import { useState } from 'react'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { Search } from '../../icons'
import { MobileInputHeader } from './MobileInputHeader'
import { MoreOptionsButton } from './MoreOptionsButton'

/**
 * Shared by both cases, so the test empties it first.
 */
const happened: string[] = []

/**
 * Focus on the field turns the input mode on, and `onBackClick` turns it off.
 */
function SearchHeader({ hasParentPage }: { hasParentPage: boolean }) {
  const [value, setValue] = useState('')
  const [isInputModeEnabled, setIsInputModeEnabled] = useState(false)
  return (
    <MobileInputHeader
      actionsRight={<MoreOptionsButton onClick={() => {}} />}
      defaultIcon={Search}
      isInputModeEnabled={isInputModeEnabled}
      onBackClick={() => {
        happened.push('leave')
        setIsInputModeEnabled(false)
      }}
      onChange={setValue}
      onInputFocus={() => setIsInputModeEnabled(true)}
      onSubmit={() => happened.push(`search ${value}`)}
      pageManager={{
        askClose: async () => void happened.push('close'),
        getParentPageManager: () => (hasParentPage ? { getPageType: () => 'today' } : undefined),
        hasParentPage: () => hasParentPage,
      }}
      placeholder="Type a name"
      title="Search"
      value={value}
    />
  )
}

test.each([
  [false, 'leave'],
  [true, 'close'],
])('with a page below: %s', async (hasParentPage, back) => {
  happened.length = 0
  fakeServices({ resize: { getDisplayMode: () => 'phone' } })
  await render(<SearchHeader hasParentPage={hasParentPage} />)
  const field = page.getByRole('searchbox', { name: 'Type a name' })

  // This button just focuses the field; the focus event then switches the mode.
  await page.getByRole('button', { name: 'Search' }).click()
  await expect.element(field).toHaveFocus()
  // What has slid away can't be pressed.
  await expect.element(page.getByRole('button', { name: 'More options' })).not.toBeInTheDocument()

  await userEvent.keyboard('tram')
  await page.getByRole('button', { name: 'Clear search' }).click()
  // Typed without another click, so clearing must leave the focus in the field. 'search bus' shows
  // that 'tram' was gone.
  await userEvent.keyboard('bus{Enter}')
  await page.getByRole('button', { name: 'Back' }).click()
  // With a page below, 'close' comes alone: `onBackClick` isn't called as well.
  expect(happened).toEqual(['search bus', back])
})
