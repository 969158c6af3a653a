// How long a big library keeps a cheap phone busy. Run by bench.mjs.
import { openApp, watchPasses } from './bench-lists.mjs'

/** Figures of the stocked world, 3,000 sources in 100 folders, for a table. */
export async function measureLibrary(browser, address, session) {
  const { context, devTools, page } = await openApp(browser, address, session)
  try {
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 })
    const drawer = await watchPasses(page, 5, async () => {
      await page.locator('.MobileTabBar').getByRole('button', { name: 'More' }).tap()
      await page.locator('#mobile-leftnav-list .LeftnavDroppable').first().waitFor()
      await page.waitForTimeout(1000)
      // Beside the drawer, which closes it.
      await page.touchscreen.tap(385, 400)
      await page.waitForTimeout(1000)
    })
    const folders = await page.evaluate(listFolders)
    const marking = await watchPasses(page, 5, () => page.evaluate(markAsRead, folders.pop()))
    return {
      'longest frame while the drawer opens and closes, ms': { median: drawer.median, 'at most': 100 },
      'longest frame while a folder is marked as read, ms': { median: marking.median, 'at most': 50 },
    }
  } finally {
    await context.close()
  }
}

async function listFolders() {
  const folders = await corvane.service('personalcollections').askListCollections()
  return folders.map(({ id }) => id)
}

async function markAsRead(folderId) {
  await corvane.service('reader').askMarkStreamAsRead(folderId)
  // For the views to show the new counts.
  await new Promise((resolve) => setTimeout(resolve, 500))
}
