/*
 * Runs modals in a real browser, as focus, stacking, animations and layout are what is checked.
 * Several tests click through `Deletion`, where one dialog leads to a second, and use `open` to
 * wait until a dialog has settled. `pageBelow` listens for shortcuts in place of a page and so
 * tells whether an Escape got past the modals.
 */
import { useEffect, useState } from 'react'
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { Shortcuts } from '../../../core/device/shortcuts'
import { Button } from '../base/Button'
import { AnimateModal } from './AnimateModal'
import { ConfirmDialog } from './ConfirmDialog'
import { DialogCancelButton } from './DialogCancelButton'
import { DialogModal } from './DialogModal'
import { Modal } from './Modal'
import { OverlayRoot } from './OverlayRoot'

const shortcuts = new Shortcuts('shortcuts')
const pageBelow = { onShortcutKey: vi.fn() }

beforeEach(() => {
  fakeServices({ shortcuts })
  shortcuts.load()
  shortcuts.registerObserver(pageBelow)
})

// The shortcuts and the mock are shared by the whole module, so calls left over from one test
// would be counted in the next.
afterEach(() => {
  shortcuts.unload()
  shortcuts.unregisterObserver(pageBelow)
  vi.clearAllMocks()
})

/**
 * The two dialogs are siblings, so neither is a child of the other in React, although the second
 * is opened from the first. `loading` reaches only the first.
 */
function Deletion({ loading }: { loading?: boolean }) {
  const [isAsked, setIsAsked] = useState(false)
  const [isAskedAgain, setIsAskedAgain] = useState(false)
  return (
    <OverlayRoot>
      <Button onClick={() => setIsAsked(true)}>Open</Button>
      <AnimateModal>
        {isAsked && (
          <DialogModal
            title="Delete Good ideas?"
            loading={loading}
            onClose={() => setIsAsked(false)}
            primaryButton={<Button onClick={() => setIsAskedAgain(true)}>Delete</Button>}
            secondaryButton={<DialogCancelButton />}
          />
        )}
      </AnimateModal>
      <AnimateModal>
        {isAskedAgain && (
          <ConfirmDialog title="Really?" onSuccess={() => {}} onCancel={() => setIsAskedAgain(false)} />
        )}
      </AnimateModal>
    </OverlayRoot>
  )
}

/** Is taken away before it has drawn its modal. */
function Unprepared({ onGone }: { onGone: () => void }) {
  // Does nothing on mount; `onGone` is the cleanup, so a call means that the component was
  // unmounted.
  useEffect(() => onGone, [onGone])
  return null
}

const first = page.getByRole('dialog', { name: 'Delete Good ideas?' })
const second = page.getByRole('dialog', { name: 'Really?' })
const button = (name: string) => page.getByRole('button', { name, exact: true })

/** While it opens, a modal ignores keys and taps. */
async function open(name: string, dialog: typeof first) {
  await button(name).click()
  await expect.element(dialog).toBeVisible()
  // An empty list means that the panel has stopped moving. Without this wait, the next key or tap
  // of a test could be swallowed.
  await expect.poll(() => dialog.element().getAnimations()).toEqual([])
}

const pressEscape = () => userEvent.keyboard('{Escape}')

test('the focus goes in, stays in and comes back', async () => {
  await render(<Deletion />)
  await open('Open', first)
  // The secondary button is rendered before the primary one and the close button, which makes it
  // the first control in the panel.
  await expect.element(button('Cancel')).toHaveFocus()
  // The panel has three stops, so three steps lead once round: Delete, Close, and Cancel again.
  await userEvent.keyboard('{Tab}{Tab}{Tab}')
  await expect.element(button('Cancel')).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await expect.element(first).not.toBeInTheDocument()
  await expect.element(button('Open')).toHaveFocus()
})

test('Escape closes only what opened last, and reaches the page when nothing is open', async () => {
  await render(<Deletion />)
  await open('Open', first)
  await open('Delete', second)
  // Both dialogs are open here; only the one on top may take the key.
  await pressEscape()
  await expect.element(second).not.toBeInTheDocument()
  await expect.element(button('Delete')).toHaveFocus()
  await pressEscape()
  await expect.element(first).not.toBeInTheDocument()
  // Each of the two Escapes was used up by a dialog; the third finds none and gets through.
  expect(pageBelow.onShortcutKey).not.toHaveBeenCalled()
  await pressEscape()
  expect(pageBelow.onShortcutKey).toHaveBeenCalledTimes(1)
})

test('a tap beside it closes a modal, a press that began inside does not', async () => {
  await render(<Deletion />)
  await open('Open', first)
  // The panel's parent is the overlay, so a point near its corner lies beside the panel.
  const beside = page.elementLocator(first.element().parentElement as Element)
  // Pressed on the panel and released on the overlay. The browser then sends the click to the
  // overlay, their common ancestor, so the click's target alone would look like a tap beside.
  await userEvent.dragAndDrop(first, beside, { targetPosition: { x: 10, y: 10 } })
  await expect.element(first).toBeVisible()
  await beside.click({ position: { x: 10, y: 10 } })
  await expect.element(first).not.toBeInTheDocument()
})

test('nothing closes a busy dialog', async () => {
  await render(<Deletion loading />)
  await open('Open', first)
  await pressEscape()
  // Tries the tap beside the panel after Escape; both would close an idle dialog.
  await page.elementLocator(first.element().parentElement as Element).click({ position: { x: 10, y: 10 } })
  await expect.element(button('Close')).not.toBeInTheDocument()
  await expect.element(button('Cancel')).toBeDisabled()
  // An empty list shows that the dialog has not begun to leave, which `toBeVisible` could not
  // tell.
  expect(first.element().getAnimations()).toEqual([])
})

test('a modal that was there first is there at once; of two that follow each other both are seen', async () => {
  // Stretches the leaving to ten seconds, so that the first panel is certain to be there still
  // when the second is looked at.
  document.documentElement.style.setProperty('--modal-leave', '10s')
  onTestFinished(() => void document.documentElement.style.removeProperty('--modal-leave'))
  const steps = (step: number) => (
    <AnimateModal>
      {step === 1 && <Modal aria-label="First">Choose</Modal>}
      {step === 2 && <Modal aria-label="Second">Confirm</Modal>}
    </AnimateModal>
  )
  const { rerender } = await render(steps(1))
  // `includeHidden` also finds a panel that screen readers no longer see.
  const panel = (name: string) => page.getByRole('dialog', { name, includeHidden: true })
  // The first modal was there when `AnimateModal` mounted, so it skips its entrance.
  expect(panel('First').element().getAnimations()).toEqual([])
  await rerender(steps(2))
  await expect.element(panel('Second')).toBeVisible()
  // The one animation is the first panel's leaving, which runs while the second is already
  // visible.
  expect(panel('First').element().getAnimations()).toHaveLength(1)
})

test('a question that was taken back before it could be drawn is gone at once', async () => {
  const onGone = vi.fn()
  const steps = (isAsked: boolean) => <AnimateModal>{isAsked && <Unprepared onGone={onGone} />}</AnimateModal>
  const { rerender } = await render(steps(true))
  // Forgets calls from mounting, so that only the removal is counted.
  onGone.mockClear()
  await rerender(steps(false))
  // No panel was drawn, so there is no leaving to wait for: the cleanup has to have run by the end
  // of the rerender.
  expect(onGone).toHaveBeenCalledOnce()
})

test('what opens in a dialog without buttons leaves its text in place', async () => {
  await render(
    <AnimateModal>
      <DialogModal title="Muted">
        <p>For a week</p>
      </DialogModal>
    </AnimateModal>,
  )
  const panel = page.getByRole('dialog').element()
  // Taken before anything is added, to compare with the height afterwards.
  const { height } = panel.getBoundingClientRect()
  // Popovers are drawn here.
  panel.append(document.createElement('div'))
  // The added div is empty, so a difference could only come from styles that depend on which child
  // is the last.
  expect(panel.getBoundingClientRect().height).toBe(height)
})

test('a page that closes with its modal leaves nothing of it behind', async () => {
  // Lies outside the rendered app, and so shows what the focus trap does to the rest of the
  // document.
  const below = document.body.appendChild(document.createElement('p'))
  const { unmount } = await render(<Deletion />)
  await button('Open').click()
  await expect.poll(() => below.getAttribute('aria-hidden')).toBe('true')
  // Unmounts everything with the dialog still open, so no leaving can do the tidying up.
  await unmount()
  expect(below.getAttribute('aria-hidden')).toBe(null)
  await pressEscape()
  // The modal's claim on the close key has to be gone as well, or this Escape would not get
  // through.
  expect(pageBelow.onShortcutKey).toHaveBeenCalledTimes(1)
  below.remove()
})
