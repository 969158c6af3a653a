/*
 * Drives `ManagedCoachmark` by firing the events of a real `Coachmarks` service whose registering,
 * dismissing and config are replaced. The component registers a handle, the mock collects it, and
 * the test fires that handle to give the coachmark its turn. From there the tests follow the dot,
 * the hint and the element they stand on.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { type CoachmarkConfig, Coachmarks } from '../../../services/reading-aids/coachmarks'
import { OverlayRoot } from '../../kit/overlay/OverlayRoot'
import { ManagedCoachmark } from './ManagedCoachmark'

/**
 * `autoActivate` opens the hint without a click, and `tooltipSide` "bottom" makes the check for
 * room apply. The `sequence` makes it a step of a tour, with "Next" as well as "Close".
 */
const step: CoachmarkConfig = {
  id: 'highlight',
  title: 'Highlight what matters',
  description: 'Select a sentence.',
  delay: 200,
  pulse: true,
  autoActivate: true,
  corner: 'top-right',
  tooltipSide: 'bottom',
  sequence: 'brand-mentions-agent',
  step: 1,
  totalSteps: 2,
}

const coachmarks = new Coachmarks()
/**
 * The handles registered right now. They contain a generated id, so a test can't know them
 * beforehand and takes them from here.
 */
let handles: string[]
const dismissCoachmark = vi.spyOn(coachmarks, 'dismissCoachmark').mockReturnValue()
const dismissSequence = vi.spyOn(coachmarks, 'dismissSequence').mockReturnValue()
vi.spyOn(coachmarks, 'registerCoachmark').mockImplementation((_, handle) => handles.push(handle))
// Takes the handle out again, so that an empty list proves the component has cleaned up.
vi.spyOn(coachmarks, 'unregisterCoachmark').mockImplementation((_, handle) => {
  handles = handles.filter((other) => other !== handle)
})
vi.spyOn(coachmarks, 'getConfig').mockReturnValue(step)

const dot = page.getByRole('button', { name: step.title })
const hint = page.getByRole('dialog', { name: step.title })
const article = page.getByTestId('article')

beforeEach(() => {
  handles = []
  // Forgets the calls but keeps the replaced methods, which are set up only once.
  vi.clearAllMocks()
  fakeServices({ coachmarks })
})

test('it shows after its delay while it is its turn, on an element that gets a position only for that', async () => {
  const { unmount } = await render(
    <OverlayRoot>
      <div data-testid="article" style={{ margin: 100 }}>
        <ManagedCoachmark id="highlight" />
      </div>
    </OverlayRoot>,
  )
  coachmarks.fire('onActiveCoachmarkChanged', handles[0])
  // With the hint open there is no dot. The hint itself comes only after the delay of 200 ms.
  await expect.element(dot).not.toBeInTheDocument()
  await expect.element(hint).toBeVisible()
  await expect.element(article).toHaveStyle({ position: 'relative' })
  // Closes the hint without ending the turn, so the dot takes its place.
  coachmarks.fire('onCloseCoachmarkPopovers')
  await expect.element(hint).not.toBeInTheDocument()
  await expect.element(dot).toBeVisible()

  // The turn goes to another handle: everything disappears, and the inline position is taken back
  // to what it was, which is none.
  coachmarks.fire('onActiveCoachmarkChanged', 'another')
  await expect.element(dot).not.toBeInTheDocument()
  expect((article.element() as HTMLElement).style.position).toBe('')
  // Losing the turn is not a dismissal; the coachmark may come back later.
  expect(dismissCoachmark).not.toHaveBeenCalled()
  await unmount()
  expect(handles).toEqual([])
})

// Two reasons to stay closed. At 100 there is room, but the coachmark waits to be asked. At 100
// pixels above the lower edge it would open, but the 150 it needs below don't fit.
test.each([
  { top: 100, waitsToBeAsked: true },
  { top: innerHeight - 100, waitsToBeAsked: false },
])('where it has no room, it shows only its dot until somebody asks: %j', async ({ top, waitsToBeAsked }) => {
  await render(
    <OverlayRoot>
      <div style={{ position: 'absolute', top, left: 100 }}>
        <ManagedCoachmark id="highlight" waitsToBeAsked={waitsToBeAsked} />
      </div>
    </OverlayRoot>,
  )
  coachmarks.fire('onActiveCoachmarkChanged', handles[0])
  await expect.element(dot).toBeVisible()
  expect(hint.query()).toBeNull()
  // The room is checked only once, when the coachmark is placed, so a click opens the hint even
  // where it is tight.
  await dot.click()
  await expect.element(hint).toBeVisible()
})

test('of a tour, "Next" ends one step, and closing all of them', async () => {
  await render(
    <OverlayRoot>
      <div data-testid="article" style={{ position: 'absolute', top: 100, left: 100 }}>
        <ManagedCoachmark id="highlight" />
      </div>
    </OverlayRoot>,
  )
  coachmarks.fire('onActiveCoachmarkChanged', handles[0])
  await page.getByRole('button', { name: 'Next' }).click()
  // The mock only records the call and no turn is passed on, so the hint stays and "Close" can be
  // tried next.
  expect(dismissCoachmark.mock.calls).toEqual([['highlight']])
  await page.getByRole('button', { name: 'Close' }).click()
  expect(dismissSequence.mock.calls).toEqual([['brand-mentions-agent']])
  coachmarks.fire('onCoachmarksReset')
  await expect.element(dot).not.toBeInTheDocument()
  // This element had a position already, so it was never touched and there is nothing to restore.
  expect((article.element() as HTMLElement).style.position).toBe('absolute')
  // One registration from mounting and one from the reset, both with the same handle.
  expect(handles).toHaveLength(2)
})
