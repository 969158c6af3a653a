/*
 * Browser tests that work drawers with real clicks and keys: a list of choices, a drawer with two
 * more layers above it, and a question whose action takes time. The callbacks push words into one
 * shared list, so a single comparison shows what was called, how often and in which order. That
 * list and the host around the drawers are made anew before each test. Where a step needs the
 * drawer at rest, the test first waits for its animation to end.
 */
import { useState } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { ControlledModal } from '../../kit/overlay/ControlledModal'
import { OverlayRoot } from '../../kit/overlay/OverlayRoot'
import { Popover } from '../../kit/overlay/Popover'
import { ConfirmationDrawer } from './ConfirmationDrawer'
import { Drawer } from './Drawer'
import { fakeDrawerHost } from './fake-drawer-host.testing'
import { SelectDrawer } from './SelectDrawer'

/**
 * Replaced, not emptied, before each test. The callbacks read the variable when they run, so they
 * push into the current list.
 */
let happened: string[]

// Vitest runs the returned function after the test, which unloads the shortcuts and removes the
// container. Errors shown as toasts land in the list as text, in order with the other calls.
beforeEach(() => {
  happened = []
  return fakeDrawerHost({ toast: { showError: (error) => happened.push(`${error}`) } })
})

/**
 * Locators look the element up again at each use, so they can be made before anything is rendered.
 */
const drawer = page.getByRole('dialog')
const opener = page.getByRole('button', { name: 'Start page' })
const radio = (name: string) => page.getByRole('radio', { name })
/**
 * Clicks straight on the DOM element. Unlike a locator's click this doesn't wait for the element
 * to be still, so it can hit a drawer that is moving.
 */
const press = (name: string) => (radio(name).element() as HTMLElement).click()
const askArrived = () => expect.poll(() => drawer.element().getAnimations()).toEqual([])

function StartPage() {
  const [isOpen, setIsOpen] = useState(false)
  const [startPage, setStartPage] = useState('my')
  return (
    <>
      <button type="button" onClick={() => setIsOpen(true)}>
        Start page
      </button>
      {isOpen && (
        <SelectDrawer
          title="Start page"
          options={[
            { label: 'Today', value: 'my' },
            { label: 'First Folder', value: 'label/global.must' },
            { label: 'All', value: 'latest' },
          ]}
          selectedValue={startPage}
          onChange={(value) => {
            happened.push(value)
            setStartPage(value)
          }}
          onCloseDrawer={() => {
            happened.push('closed')
            setIsOpen(false)
          }}
        />
      )}
    </>
  )
}

// The double click must leave one open drawer: had its second half closed it, 'closed' would stand
// in the first comparison.
test('a choice closes the drawer, the same one too, and is heard at once; taps while that moves do nothing', async () => {
  await render(<StartPage />)
  await opener.dblClick()
  await askArrived()
  await expect.element(radio('Today')).toBeChecked()
  press('All')
  // Nothing is awaited since the press, so the value must have been reported within the click
  // itself, before 'closed'.
  expect(happened).toEqual(['latest'])
  press('First Folder')
  await expect.element(drawer).not.toBeInTheDocument()
  expect(happened).toEqual(['latest', 'closed'])

  await opener.click()
  await askArrived()
  // 'All' is the selected value by now, so this press adds 'closed' but no second 'latest'.
  press('All')
  await expect.element(drawer).not.toBeInTheDocument()
  expect(happened).toEqual(['latest', 'closed', 'closed'])
})

test('by keyboard every option can be reached and left alone; then the focus is back where it was', async () => {
  await render(<StartPage />)
  await opener.click()
  await expect.element(drawer).toHaveFocus()
  // Tab enters the group at the checked option, 'Today'. Two steps down lead to 'All', and a third
  // wraps round to 'Today'.
  await userEvent.keyboard('{Tab}{ArrowDown}{ArrowDown}')
  await expect.element(radio('All')).toHaveFocus()
  await userEvent.keyboard('{ArrowDown}')
  await expect.element(radio('Today')).toHaveFocus()
  await userEvent.keyboard('{Escape}')
  await expect.element(drawer).not.toBeInTheDocument()
  await expect.element(opener).toHaveFocus()

  // Enter opens the drawer again just because the focus has returned to the opener.
  await userEvent.keyboard('{Enter}')
  await expect.element(drawer).toHaveFocus()
  await askArrived()
  await userEvent.keyboard('{Tab}{ArrowUp}{Enter}')
  await expect.element(drawer).not.toBeInTheDocument()
  // The first 'closed' has no value before it: the arrows moved the focus without choosing. Then
  // ArrowUp wraps from 'Today' to 'All', and Enter chooses it.
  expect(happened).toEqual(['closed', 'latest', 'closed'])

  await opener.click()
  await askArrived()
  await userEvent.keyboard('{Tab} ')
  await expect.element(drawer).not.toBeInTheDocument()
  expect(happened).toEqual(['closed', 'latest', 'closed', 'closed'])
})

test('what a drawer opens lies on top, and the close key closes one after the other', async () => {
  await render(
    <OverlayRoot>
      <Drawer aria-label="Article" onClose={() => happened.push('closed')}>
        <Document />
      </Drawer>
    </OverlayRoot>,
  )
  await page.getByRole('button', { name: 'Document' }).click()
  await page.getByRole('button', { name: 'Menu' }).click()
  const menu = page.getByText('Print')
  // This fails when something covers the menu.
  await menu.click()
  // From the top layer down. Each has to be gone before the next Escape, or one key press could be
  // mistaken for another's work.
  for (const layer of [menu, page.getByRole('dialog', { name: 'Document' })]) {
    await expect.element(layer).toBeVisible()
    await userEvent.keyboard('{Escape}')
    await expect.element(layer).not.toBeInTheDocument()
  }
  // A drawer on its way out would be animating, so this shows that the first two Escapes didn't
  // reach it.
  expect(drawer.element().getAnimations()).toEqual([])
  await userEvent.keyboard('{Escape}')
  await expect.poll(() => happened).toEqual(['closed'])
})

function Document() {
  const [isOpen, setIsOpen] = useState(false)
  const [isMenuOpen, setIsMenuOpen] = useState(false)
  return (
    <>
      <button type="button" onClick={() => setIsOpen(true)}>
        Document
      </button>
      <ControlledModal aria-label="Document" isOpen={isOpen} onOpenChange={setIsOpen}>
        <Popover
          button={<button type="button">Menu</button>}
          isOpen={isMenuOpen}
          onOpenChange={setIsMenuOpen}
          role="dialog"
        >
          Print
        </Popover>
      </ControlledModal>
    </>
  )
}

test('a question stays until its action has worked, and takes no second tap meanwhile', async () => {
  const answer = { fail: (_reason: string) => {}, work: () => {} }
  const act = vi.fn(
    () =>
      new Promise<void>((resolve, reject) => {
        // Each call puts the handles of its own promise here, so after the second click `work`
        // settles the second attempt, not the failed one.
        Object.assign(answer, { fail: reject, work: resolve })
      }),
  )
  await render(
    <ConfirmationDrawer
      title="Delete Good ideas?"
      actionLabel="Delete"
      onClick={act}
      onCloseDrawer={() => happened.push('closed')}
    />,
  )

  const action = page.getByRole('button', { name: 'Delete' })
  await action.click()
  await expect.element(action).toBeDisabled()
  answer.fail('offline')
  await expect.element(action).toBeEnabled()
  expect(happened).toEqual(['offline'])

  await action.click()
  answer.work()
  await expect.poll(() => happened).toEqual(['offline', 'closed'])
})
