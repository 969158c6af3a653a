/*
 * Runs the popup host in a real browser against fake services, on a phone and on a tablet. The
 * fakes read `isSeen`, `isForTesters` and `isDrawerOpen` when they are called, so a test can
 * change what the host finds before or after `open` has rendered it. Closing the popup goes back
 * through the fake `newfeatures`, which sets `isSeen`, and the tests read that as the result.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../ui/theme/theme.css'
import { fakeServices } from '../../core/base/fake-services.testing'
import type { DisplayMode } from '../../model/display-mode'
import { OverlayRoot } from '../../ui/kit/overlay/OverlayRoot'
import { finger } from '../../ui/motion/finger.testing'
import { StarFeaturePopupHost } from './StarFeaturePopupHost'

const title = 'Mute a topic'
const onClick = vi.fn(async () => {})
let isSeen: boolean
let isForTesters: boolean
let isDrawerOpen: boolean

beforeEach(() => {
  isSeen = false
  isForTesters = false
  isDrawerOpen = false
  onClick.mockClear()
})

afterEach(() => {
  vi.unstubAllGlobals()
})

async function open(displayMode: DisplayMode) {
  const { newfeatures } = fakeServices({
    mobileleftnav: { isOpen: () => isDrawerOpen },
    newfeatures: {
      // For testers this stays true even after the popup was seen, so there only the host's own
      // memory can close it.
      showStarFeaturePopup: () => !isSeen || isForTesters,
      getStarFeatureInfo: () => ({ id: '1', type: 'post', header: title, onClick }),
      updateNewFeaturesLastClickTime() {
        isSeen = true
        // Makes the host ask `showStarFeaturePopup` again; without it the changed flag would go
        // unnoticed.
        newfeatures.fire('onStarFeatureEntryChanged')
      },
    },
    resize: { getDisplayMode: () => displayMode },
  })
  await render(
    <OverlayRoot>
      <StarFeaturePopupHost />
    </OverlayRoot>,
  )
}

const card = page.getByRole('dialog', { name: title })

test('on a phone it is a card that a finger can pull away, if it means to', async () => {
  await open('phone')
  // The card must have come to rest, or the measured `top` would be a point on its way in.
  await expect.poll(() => card.element().getAnimations()).toEqual([])
  const { height, top } = card.element().getBoundingClientRect()
  // Distances count from where the finger went down, not from the last move.
  const pull = async (...distances: number[]) => {
    await finger.down(100, top + 20)
    for (const distance of distances) await finger.move(100, top + 20 + distance)
    await finger.up()
  }
  await pull(height / 2 - 5)
  // With a card 400 high the finger goes to 380 and returns to 205. The last pull also ends at 205
  // but closes the card, so here the way back is what keeps it.
  await pull(height - 20, height / 2 + 5)
  expect(card.element().getBoundingClientRect().top).toBe(top)
  expect(isSeen).toBe(false)
  await pull(height / 2 + 5)
  await expect.element(card).not.toBeInTheDocument()
  expect(isSeen).toBe(true)
})

test('it waits until the drawer is closed, and goes when it has been seen elsewhere', async () => {
  isDrawerOpen = true
  await open('phone')
  // Longer than the host's interval of 500 ms, so it has looked at least once more after mounting
  // and still found the drawer open.
  await new Promise((resolve) => setTimeout(resolve, 600))
  await expect.element(card).not.toBeInTheDocument()
  isDrawerOpen = false
  await expect.element(card).toBeVisible()
  corvane.service('newfeatures').updateNewFeaturesLastClickTime()
  await expect.element(card).not.toBeInTheDocument()
})

test('who tests announcements can close them, too', async () => {
  isForTesters = true
  await open('phone')
  await page.getByRole('button', { name: 'Read more' }).click()
  await expect.element(card).not.toBeInTheDocument()
})

test('on a tablet it stands in the corner, and stays in sight while it sinks', async () => {
  await open('tablet')
  const callout = page.getByRole('complementary', { name: title }).element()
  // The second click lands while the callout is sinking and must not run the action again.
  await page.getByRole('button', { name: 'Read more' }).dblClick()
  expect(onClick).toHaveBeenCalledOnce()
  expect(isSeen).toBe(true)
  expect(callout.getAnimations()).not.toEqual([])
  // The host takes it out only after its exit time, hence the polling.
  await expect.poll(() => callout.isConnected).toBe(false)
})
