/*
 * Shows a drawer with a question and two buttons, and keeps it open while the confirmed action
 * runs. Confirming calls `onClick` and waits; success closes the drawer through its handle,
 * failure shows a toast and leaves it open for another try. Cancelling uses the same handle.
 */
import { type ReactNode, useRef, useState } from 'react'
import { Button } from '../../kit/base/Button'
import { ButtonRow } from '../../kit/base/ButtonRow'
import { Text } from '../../kit/base/Text'
import './ConfirmationDrawer.css'
import { Drawer, type DrawerHandle } from './Drawer'
import { DrawerHeader } from './DrawerHeader'

interface ConfirmationDrawerProps {
  actionLabel: string
  body?: ReactNode
  cancelLabel?: string
  description?: ReactNode
  /** False for what can be undone. */
  isDangerous?: boolean
  /**
   * For work the caller tracks itself; it blocks the drawer just as a running `onClick` does.
   */
  isLoading?: boolean
  /** The drawer waits for it and can't be closed meanwhile. When it fails, the drawer says so and stays. */
  onClick: () => unknown
  /**
   * Passed to the drawer as its `onClose`. The buttons don't call it themselves but ask the drawer
   * to close.
   */
  onCloseDrawer: () => void
  title?: string
}

/** Asks before something is done, above all what can't be taken back. */
export function ConfirmationDrawer({
  actionLabel,
  body,
  cancelLabel = 'Cancel',
  description,
  isDangerous = true,
  isLoading = false,
  onClick,
  onCloseDrawer,
  title,
}: ConfirmationDrawerProps) {
  const drawerRef = useRef<DrawerHandle>(null)
  const [isActing, setIsActing] = useState(false)
  const isBusy = isLoading || isActing
  const close = () => drawerRef.current?.close()

  async function act() {
    setIsActing(true)
    try {
      // `await` also takes a plain value, so `onClick` need not return a promise. An error it
      // throws at once is caught as well.
      await onClick()
      // Reached only on success. The drawer is still busy here, so closing through the handle has
      // to work in that state.
      close()
    } catch (error) {
      corvane.service('toast').showError(error)
    }
    // Runs on both paths; after a failure it makes the buttons usable again.
    setIsActing(false)
  }

  // Without a title, the label of the action names the drawer for screen readers.
  return (
    <Drawer
      ref={drawerRef}
      aria-label={title ? undefined : actionLabel}
      isBusy={isBusy}
      onClose={onCloseDrawer}
    >
      {title && <DrawerHeader>{title}</DrawerHeader>}
      {description && (
        <Text tagName="div" size="02" marginBottom={300}>
          {description}
        </Text>
      )}
      {body}
      <ButtonRow wrap className="ConfirmationDrawer__buttons">
        <Button
          fullWidth
          color={isDangerous ? 'danger' : undefined}
          label={actionLabel}
          loading={isBusy}
          onClick={act}
        />
        <Button fullWidth disabled={isBusy} importance="secondary" label={cancelLabel} onClick={close} />
      </ButtonRow>
    </Drawer>
  )
}
