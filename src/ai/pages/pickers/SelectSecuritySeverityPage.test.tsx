/*
 * Opens the severity page in a browser against a local cloud, once with a callback and a severity
 * already selected, once with neither, and reads the rows that it draws. Each test starts its own
 * cloud, which is stopped afterwards.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { openPage } from '../../../../local/phone/open-page.testing'
import { SelectSecuritySeverityPage } from './SelectSecuritySeverityPage'

let cloud: Awaited<ReturnType<typeof startInBrowser>>

afterEach(() => cloud.stop())

/**
 * Label and description follow each other without a space in textContent, hence `MediumCVSS`.
 */
const rowTexts = () => [...document.querySelectorAll('.MobileMenuItem')].map(({ textContent }) => textContent)

test('offers the severities that are not there yet, and leaves the closing to its opener', async () => {
  cloud = await startInBrowser('admin')
  const onSeveritySelect = vi.fn()
  const props = { onSeveritySelect, selectedParts: ['LOW'] }
  await openPage(SelectSecuritySeverityPage, 'selectSecuritySeverity', { props })
  expect(rowTexts()).toEqual(['MediumCVSS between 5 and 8', 'CriticalCVSS > 8 or exploit'])
  await page.getByRole('button', { name: 'Critical' }).click()
  // The mock closes nothing, so the page is still there after the choice and one opening can
  // record both calls.
  await page.getByRole('button', { name: 'Back' }).click()
  expect(onSeveritySelect.mock.calls).toEqual([['HIGH'], [null]])
})

test('a link from outside finds the severities, and nothing to tap in vain', async () => {
  cloud = await startInBrowser('admin')
  await openPage(SelectSecuritySeverityPage, 'selectSecuritySeverity')
  expect(rowTexts()).toHaveLength(3)
  // Without a callback the rows get no click handler, and so no button role.
  await expect.element(page.getByRole('button', { name: 'Critical' })).not.toBeInTheDocument()
})
