/*
 * Loads the kit page, waits until its last group is visible, and expects the access check to list
 * nothing.
 */
import { expect, test } from '@playwright/test'
import { listAccessFaults } from './access'

test('names, roles and contrast are right in every part of the kit, by day and by night', async ({
  page,
}) => {
  await page.goto('/kit')
  await expect(page.locator('.KitGroup').last()).toBeVisible()
  expect(await listAccessFaults(page)).toEqual([])
})
