import { createRequire } from 'node:module'
import type { Page } from '@playwright/test'
import type axeCore from 'axe-core'

declare const axe: typeof axeCore

/** What would keep somebody from using what is on the screen: names, roles, order, contrast. */
export async function listAccessFaults(page: Page): Promise<string[]> {
  await page.addScriptTag({ path: createRequire(import.meta.url).resolve('axe-core') })
  return page.evaluate(async () => {
    // While the theme changes, colours are neither those of the day nor those of the night.
    const changes = document.getAnimations().filter((animation) => animation instanceof CSSTransition)
    await Promise.allSettled(changes.map(({ finished }) => finished))
    // The app has text sizes of its own in place of the browser's zoom.
    const rules = { 'meta-viewport': { enabled: false } }
    const { violations } = await axe.run({ resultTypes: ['violations'], rules })
    return violations.flatMap(({ id, nodes }) => nodes.map(({ target }) => `${id}: ${target}`))
  })
}
