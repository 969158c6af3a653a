/*
 * Drags a DragHandle with made-up pointer events and checks the distances it reports. Sample holds
 * the isDragged state, as the handle leaves that to its parent.
 */
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { DragHandle } from './DragHandle'

const onDrag = vi.fn()

function Sample() {
  const [isDragged, setIsDragged] = useState(false)
  return (
    <DragHandle className="handle" isDragged={isDragged} onIsDraggedChange={setIsDragged} onDrag={onDrag} />
  )
}

async function point(target: EventTarget, type: string, clientX: number) {
  target.dispatchEvent(new PointerEvent(type, { clientX, bubbles: true, cancelable: true }))
  // Waiting a frame gives React time to render and to add or remove the window's listeners before
  // the next event.
  await new Promise(requestAnimationFrame)
}

test.each(['pointerup', 'pointercancel'])('reports each move in whole pixels until %s', async (end) => {
  onDrag.mockClear()
  const { container } = await render(<Sample />)
  await point(window, 'pointermove', 50)
  await point(container.querySelector('.handle') as Element, 'pointerdown', 100.4)
  await point(window, 'pointermove', 110)
  await point(window, 'pointermove', 106.2)
  await point(window, end, 106)
  await point(window, 'pointermove', 300)
  // 100.4 rounds to 100, so 110 gives 10, and 106.2 gives 106 - 110 = -4.
  expect(onDrag.mock.calls).toEqual([[10], [-4]])
})
