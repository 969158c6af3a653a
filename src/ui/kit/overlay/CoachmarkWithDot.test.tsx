/*
 * Runs the coachmark together with its dot in a browser, once opened by a press and once opened by
 * its owner. The first test uses `Tour`, which keeps the step and the open state as a real owner
 * would, and follows them through to closing. The second passes a fixed `isOpen` and checks that
 * the rest of the page stays usable.
 */
import { useState } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { CoachmarkWithDot } from './CoachmarkWithDot'
import { OverlayRoot } from './OverlayRoot'

beforeEach(() => {
  fakeServices()
})

function Tour() {
  // Filled by the ref of the scrolling element: null on the first render, then the element, which
  // renders the tour again with it.
  const [scrollTarget, setScrollTarget] = useState<HTMLElement | null>(null)
  // Starts at 2 of 3, so that a single press on "Next" reaches the last step and its other label.
  const [step, setStep] = useState(2)
  const [isOpen, setIsOpen] = useState(false)
  return (
    <OverlayRoot>
      <div ref={setScrollTarget} data-testid="page" style={{ height: 300, overflow: 'auto' }}>
        <div style={{ position: 'relative', height: 1000, margin: 100 }}>
          <CoachmarkWithDot
            config={{
              title: 'Notes',
              corner: 'top-left',
              pulse: true,
              step,
              tooltipSide: 'bottom',
              totalSteps: 3,
            }}
            isOpen={isOpen}
            onDismiss={() => setIsOpen(false)}
            onNextClick={() => setStep(step + 1)}
            onOpenChange={setIsOpen}
            scrollTarget={scrollTarget}
          />
        </div>
      </div>
    </OverlayRoot>
  )
}

test('a tap on the dot opens the step, and the page takes it away when it scrolls', async () => {
  await render(<Tour />)
  const coachmark = page.getByRole('dialog', { name: 'Notes' })
  await page.getByRole('button', { name: 'Notes' }).click()
  await expect.element(coachmark).toHaveTextContent('2/3Next')
  await page.getByText('Next').click()
  await expect.element(coachmark).toHaveTextContent('3/3Done')
  // The content is 1000 px high in a box of 300, so this really scrolls and fires the event that
  // ends in `setIsOpen(false)`.
  page.getByTestId('page').element().scrollTop = 10
  await expect.element(coachmark).not.toBeInTheDocument()
})

test('one that comes by itself leaves the focus to who is writing, and a press to what it hits', async () => {
  // `as const` keeps the corner and the side as literal types; otherwise they would widen to plain
  // strings.
  const config = { title: 'Notes', corner: 'top-left', pulse: false, tooltipSide: 'bottom' } as const
  const onSave = vi.fn()
  // The field and the button keep their places in both drawings, so React keeps the same elements,
  // and with them the focus, when the coachmark is added.
  const draw = (isThere: boolean) => (
    <OverlayRoot>
      <input aria-label="Note" />
      <button type="button" onClick={onSave}>
        Save
      </button>
      {isThere && (
        <CoachmarkWithDot
          config={config}
          isOpen
          onDismiss={() => {}}
          onOpenChange={() => {}}
          scrollTarget={document.body}
        />
      )}
    </OverlayRoot>
  )
  // Drawn without the coachmark first, so that the field already has the focus when it appears.
  const { rerender } = await render(draw(false))
  await page.getByRole('textbox').click()
  await rerender(draw(true))
  await expect.element(page.getByRole('dialog', { name: 'Notes' })).toBeVisible()
  // The focus would have moved by the next frame.
  await new Promise(requestAnimationFrame)
  await new Promise(requestAnimationFrame)
  await expect.element(page.getByRole('textbox')).toHaveFocus()
  // The coachmark is still open, as its `onOpenChange` does nothing here. The first press has to
  // reach the button all the same, and not be used up by the popover.
  await page.getByRole('button', { name: 'Save' }).click()
  expect(onSave).toHaveBeenCalledOnce()
})
