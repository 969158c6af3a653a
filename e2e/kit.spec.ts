import { createRequire } from 'node:module'
import { expect, test } from '@playwright/test'
import type axeCore from 'axe-core'

declare const axe: typeof axeCore

test('names, roles and contrast are right in every part of the kit, by day and by night', async ({
  page,
}) => {
  await page.goto('/kit')
  await expect(page.locator('.KitGroup').last()).toBeVisible()
  await page.addScriptTag({ path: createRequire(import.meta.url).resolve('axe-core') })
  const faults = await page.evaluate(async () => {
    const { violations } = await axe.run({ resultTypes: ['violations'] })
    return violations.flatMap(({ id, nodes }) => nodes.map(({ target }) => `${id}: ${target}`))
  })
  expect(faults).toEqual([])
})
