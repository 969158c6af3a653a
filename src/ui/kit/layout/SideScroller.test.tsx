/*
 * Puts a scroller in a frame 300 pixels wide around content 600 pixels wide and follows what the
 * content reads through `useSideScroller`, first at rest and then after a scroll of 40.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { SideScroller } from './SideScroller'
import { useSideScroller } from './use-side-scroller'

function Content({ onRender }: { onRender: (room: object) => void }) {
  const { isPastContentStart, minWidth, scrollLeft } = useSideScroller()
  onRender({ isPastContentStart, minWidth, scrollLeft })
  return <div style={{ width: 600, height: 20 }} />
}

test('the content learns how much room there is and how far it is scrolled', async () => {
  const onRender = vi.fn()
  const onPast = vi.fn()
  const { container } = await render(
    <div style={{ width: 300 }}>
      <SideScroller onScrollPastContentStart={onPast}>
        <Content onRender={onRender} />
      </SideScroller>
    </div>,
  )
  const rest = { isPastContentStart: false, minWidth: 300, scrollLeft: 0 }
  await expect.poll(() => onRender.mock.lastCall).toEqual([rest])
  container.querySelector('[class*="viewport"]')?.scrollBy(40, 0)
  await expect
    .poll(() => onRender.mock.lastCall)
    .toEqual([{ isPastContentStart: true, minWidth: 300, scrollLeft: 40 }])
  // The owner hears `false` on mount and afterwards only a change of the value, so the number of
  // calls doesn't grow with the number of scroll events.
  expect(onPast.mock.calls).toEqual([[false], [true]])
})
