// How long a big library keeps a cheap phone busy. Run by bench.mjs.
import { openApp } from './bench-lists.mjs'
import { countStyled, putIn, relate, takeTurns, watchFrames } from './bench-turns.mjs'

/** Figures of the stocked world, 3,000 sources in 100 folders, beside those of the drawer's markup alone. */
export async function measureLibrary(browser, address, session) {
  const { context, devTools, page } = await openApp(browser, address, session)
  const openDrawer = async () => {
    await page.locator('.MobileTabBar').getByRole('button', { name: 'More' }).tap()
    await page.waitForTimeout(1000)
  }
  const closeDrawer = async () => {
    // Beside the drawer.
    await page.touchscreen.tap(385, 400)
    await page.waitForTimeout(1000)
  }
  try {
    const styled = await countStyled(page, async () => {
      await openDrawer()
      await closeDrawer()
    })
    const folders = await page.evaluate(listFolders)
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 })
    const runs = await takeTurns({
      opening: () => watchFrames(page, openDrawer),
      closing: () => watchFrames(page, closeDrawer),
      marking: () => watchFrames(page, () => page.evaluate(markAsRead, folders.pop())),
      plain: () => watchFrames(page, () => putIn(page, '#mobile-leftnav-list > *', 1000)),
    })
    return {
      pace: {
        'longest frame while the drawer opens': relate(runs, 1.2, 'opening'),
        'longest frame while the drawer closes': relate(runs, 1.2, 'closing'),
        'longest frame while a folder is marked as read': relate(runs, 0.8, 'marking'),
      },
      weight: {
        'elements with new styles while the drawer opens and closes': { app: styled, 'at most': 300 },
      },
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
