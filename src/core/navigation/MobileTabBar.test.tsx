/*
 * Renders the bar with the real tabs, clicks them from left to right, and expects their ids in
 * that order, "start" included although it is active already.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Observable } from '../base/observable'
import { MobileTabBar } from './MobileTabBar'
import { TABS } from './tabs'

test('every tab reports its tap, the active one too', async () => {
  const preferences = Object.assign(new Observable(), { getPreference: () => 'my' })
  // The stub answers any service lookup with the same object, as the Start tab reads a preference.
  vi.stubGlobal('corvane', { service: () => preferences })
  const onChange = vi.fn()
  await render(<MobileTabBar tabs={TABS} activeTabId="start" onChange={onChange} />)

  for (const { label } of TABS) await page.getByRole('button', { name: label }).click()
  expect(onChange.mock.calls).toEqual(TABS.map(({ id }) => [id]))
  await expect.element(page.getByRole('button', { name: 'Start' })).toHaveAttribute('aria-current', 'page')
})
