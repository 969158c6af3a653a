/*
 * Runs menus in a real browser, with the theme's styles loaded, because focus, sizes and positions
 * are what is checked. `ArticleMenu` holds the open state for the first three tests, while the
 * last one lets `DropdownMenu` hold its own. Choices end up in the one mock `onChoose`, whose
 * calls are compared in order.
 */
import { type ReactNode, useState } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { Button } from '../base/Button'
import { OverlayRoot } from '../overlay/OverlayRoot'
import { DropdownButton } from './DropdownButton'
import { DropdownMenu, DropdownMenuGroup, DropdownMenuItem } from './DropdownMenu'
import { Menu } from './Menu'
import { MenuOption } from './MenuOption'
import { MenuRadioGroup, RadioMenuItem } from './MenuRadioGroup'
import { SubMenu } from './SubMenu'

const onChoose = vi.fn()
const button = page.getByRole('button', { name: 'Article' })
/**
 * A name matches any row that contains it: `Board 1` finds `Board 10` as well, hence the `first()`
 * further down, and `Board` finds them all.
 */
const row = (name: string) => page.getByRole('menuitem', { name })

// The mocks are shared by the whole module, so calls left over from one test would spoil the exact
// call lists of the next.
beforeEach(() => {
  vi.clearAllMocks()
  fakeServices()
})

interface ArticleMenuProps {
  children?: ReactNode
  labels: string[]
  top?: number
}

/**
 * A label of `Mute` makes a disabled row. `top` pushes the button down the page to leave less room
 * below it.
 */
function ArticleMenu({ children, labels, top = 0 }: ArticleMenuProps) {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <OverlayRoot>
      <div style={{ paddingTop: top }}>
        <DropdownButton
          label="Article"
          isOpen={isOpen}
          onOpenChange={setIsOpen}
          menu={
            <Menu onClose={() => setIsOpen(false)}>
              {labels.map((label) => (
                <MenuOption key={label} disabled={label === 'Mute'} onClick={() => onChoose(label)}>
                  {label}
                </MenuOption>
              ))}
              {children}
            </Menu>
          }
        />
      </div>
    </OverlayRoot>
  )
}

// Each step starts from the row that the last one reached. ArrowUp on `Save` wraps round to `Send`
// and ArrowDown wraps back; two more pass `Share` and reach `Mute`, which takes focus although it
// is disabled. Three rows begin with s, so `sss` comes round to `Send` again.
test('the whole menu by keyboard: the key that opens it does not close it, a choice does', async () => {
  await render(<ArticleMenu labels={['Save', 'Share', 'Mute', 'Send']} />)
  await userEvent.tab()
  await userEvent.keyboard('{Enter}')
  await expect.element(row('Save')).toHaveFocus()
  for (const [keys, reached] of [
    ['{ArrowUp}', 'Send'],
    ['{ArrowDown}', 'Save'],
    ['{ArrowDown}{ArrowDown}', 'Mute'],
    ['{Enter}', 'Mute'],
    ['s', 'Send'],
    ['sss', 'Send'],
    ['{Home}', 'Save'],
    ['{PageDown}', 'Send'],
  ] as const) {
    await userEvent.keyboard(keys)
    await expect.element(row(reached)).toHaveFocus()
  }
  // Covers the Enter on `Mute` too: a disabled row neither chooses nor closes the menu.
  expect(onChoose).not.toHaveBeenCalled()
  await userEvent.keyboard(' ')
  expect(onChoose.mock.calls).toEqual([['Send']])
  await expect.element(row('Send')).not.toBeInTheDocument()
  await expect.element(button).toHaveFocus()
})

test('a menu without room keeps to the screen, and shows by half a row that it scrolls', async () => {
  const labels = Array.from({ length: 40 }, (_, index) => `Board ${index}`)
  const { rerender } = await render(<ArticleMenu labels={labels} />)
  await button.click()
  const menu = page.getByRole('menu')
  await expect.element(row('Board 1').first()).toBeVisible()
  // Positions read while the menu is still moving in would be wrong. Without a `.floating`
  // ancestor this yields undefined, which is not an empty list, so the wait fails instead of
  // passing by accident.
  await expect.poll(() => menu.element().closest('.floating')?.getAnimations()).toEqual([])
  const getBottom = (element: Element) => element.getBoundingClientRect().bottom
  const lastRow = row('Board')
    .elements()
    .findLast(({ clientHeight }) => clientHeight)
  // How much of the rows lies below the menu's lower edge, counted in rows of 44 pixels. With 1034
  // pixels hidden that is 23.5 rows, and the remainder of 0.5 means the last row in view is cut in
  // half. One digit of precision allows 0.05 of a row, about 2 pixels.
  const hidden = getBottom(lastRow as Element) - getBottom(menu.element())
  expect((hidden / 44) % 1).toBeCloseTo(0.5, 1)

  // The same component renders again, so the menu stays open while its button moves 500 pixels
  // down. The new place is polled for, as it need not be there at once.
  await rerender(<ArticleMenu labels={labels} top={500} />)
  await expect.poll(() => menu.element().getBoundingClientRect().top).toBeGreaterThanOrEqual(8)
  expect(getBottom(menu.element())).toBeLessThanOrEqual(innerHeight)
})

test('a submenu takes the place of the rows around it, and gives it back', async () => {
  await render(
    <ArticleMenu labels={['Save', 'Share']}>
      <SubMenu label="Sort">
        <MenuRadioGroup aria-label="Sort direction" name="direction" selectedValue="asc" onChange={onChoose}>
          <RadioMenuItem value="asc">Ascending</RadioMenuItem>
          <RadioMenuItem value="desc">Descending</RadioMenuItem>
        </MenuRadioGroup>
      </SubMenu>
    </ArticleMenu>,
  )
  const back = row('Back to main menu')
  await button.click()
  await expect.element(row('Save')).toHaveFocus()
  // ArrowUp on the first row wraps round to the last one, `Sort`, and Enter opens it.
  await userEvent.keyboard('{ArrowUp}{Enter}')
  await expect.element(back).toHaveFocus()
  await expect.element(row('Save')).not.toBeInTheDocument()
  // `Sort` and the way back both carry `data-no-menu-close`, so releasing Enter here leaves the
  // menu open and only the level changes.
  await userEvent.keyboard('{Enter}')
  await expect.element(row('Sort')).toHaveFocus()
  await expect.element(row('Save')).toBeVisible()
  await userEvent.keyboard(' ')
  await expect.element(back).toHaveFocus()
  // From the way back, ArrowUp wraps round to `Descending`, the last row of the submenu. This
  // choice does close the whole menu.
  await userEvent.keyboard('{ArrowUp}{Enter}')
  expect(onChoose.mock.calls).toEqual([['desc']])
  await expect.element(button).toHaveFocus()
})

test('a row may keep its menu open, which is as wide as its button at least', async () => {
  await render(
    <OverlayRoot>
      <DropdownMenu trigger={<Button style={{ width: 300 }}>Notebooks</Button>}>
        <DropdownMenuGroup label="Personal">
          <DropdownMenuItem closeOnClick={false} label="Trams" onClick={onChoose} />
          <DropdownMenuItem label="Ferries" onClick={onChoose} />
        </DropdownMenuGroup>
      </DropdownMenu>
    </OverlayRoot>,
  )
  await page.getByRole('button').click()
  // A click on the group's name must leave the menu open, or the row in the next step could not be
  // found.
  await page.getByText('Personal').click()
  await row('Trams').click()
  await expect.poll(() => page.getByRole('menu', { name: 'Notebooks' }).element().clientWidth).toBe(300)
  await row('Ferries').click()
  await expect.element(row('Trams')).not.toBeInTheDocument()
  // One call each for `Trams` and `Ferries`; the group's name adds none.
  expect(onChoose).toHaveBeenCalledTimes(2)
})
