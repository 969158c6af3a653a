/*
 * Plays quick taps and a double click against small menus inside an `OverlayRoot`, and checks
 * which presses get through. `Menu` puts new controls under the finger, while `Section` keeps its
 * controls in place. `tap` sends a whole touch, and its timing and position decide whether it
 * counts as a repeat.
 */
import { useState } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { finger } from '../../motion/finger.testing'
import { Checkbox } from '../form/Checkbox'
import { OverlayRoot } from './OverlayRoot'

const onLogout = vi.fn()
const onChange = vi.fn()

beforeEach(() => vi.clearAllMocks())

/** A menu that covers its own button, as the left drawer does on a small phone. */
function Menu() {
  const [isOpen, setIsOpen] = useState(false)
  const style = { position: 'fixed', inset: 0, height: 100 } as const
  if (!isOpen) return <button type="button" style={style} onClick={() => setIsOpen(true)} />
  return (
    <div style={style}>
      <input aria-label="Search" style={{ width: 100, height: 100 }} />
      <button type="button" style={{ width: 100, height: 100 }} onClick={onLogout} />
    </div>
  )
}

function Section() {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <OverlayRoot>
      <Checkbox onChange={onChange}>Unread only</Checkbox>
      <button
        type="button"
        aria-expanded={isOpen}
        style={{ marginTop: 40 }}
        onClick={() => setIsOpen(!isOpen)}
      >
        Folders
      </button>
    </OverlayRoot>
  )
}

async function tap(x: number, y: number) {
  await finger.down(x, y)
  await finger.up()
}

test('the second tap of a double tap does nothing to what the first has brought; a look later it does', async () => {
  await render(
    <OverlayRoot>
      <Menu />
    </OverlayRoot>,
  )
  // The next tap lands about 14px away, within the 30px of a repeat, so it still belongs to the
  // button that `Menu` has already removed.
  await tap(150, 50)
  await tap(140, 60)
  await tap(150, 50)
  expect(onLogout).not.toHaveBeenCalled()
  // 400 ms is longer than `REPEAT_TIME` (350), so the next tap counts as a new one and meets the
  // logout button itself.
  await new Promise((resolve) => setTimeout(resolve, 400))
  await tap(150, 50)
  expect(onLogout).toHaveBeenCalledOnce()
})

test('nor does it bring the keyboard', async () => {
  await render(
    <OverlayRoot>
      <Menu />
    </OverlayRoot>,
  )
  // The second tap hits the search field that now lies there. Its mousedown has to be stopped too,
  // as the focus moves before any click.
  await tap(50, 50)
  await tap(50, 50)
  expect(document.activeElement).not.toBeInstanceOf(HTMLInputElement)
})

test('what stays may be tapped quickly, but what has opened does not close again', async () => {
  const screen = await render(<Section />)
  for (const text of ['Unread only', 'Folders']) {
    // Measured for each text in turn. The two must lie at least 30px apart, or the first tap on
    // the button would count as a repeat of the one on the checkbox.
    const { x, y } = screen.getByText(text).element().getBoundingClientRect()
    await tap(x + 5, y + 5)
    await tap(x + 5, y + 5)
  }
  expect(onChange).toHaveBeenCalledTimes(2)
  expect(screen.getByText('Folders').element()).toHaveAttribute('aria-expanded', 'true')
})

test('a double click opens as well, and does not close again', async () => {
  const screen = await render(<Section />)
  await screen.getByText('Folders').dblClick()
  expect(screen.getByText('Folders').element()).toHaveAttribute('aria-expanded', 'true')
})
