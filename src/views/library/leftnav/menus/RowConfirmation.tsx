import { tellOutcome } from '../../../../core/device/tell-outcome'
import { ConfirmationDrawer } from '../../../../ui/mobile/drawer/ConfirmationDrawer'

interface RowConfirmationProps {
  title: string
  description: string
  actionLabel: string
  cancelLabel: string
  action: () => Promise<unknown>
  success: string
  failure: string
  onClose: () => void
}

/** Asks before a row goes. It doesn't wait for the cloud: a toast tells how it went. */
export function RowConfirmation({ action, success, failure, onClose, ...question }: RowConfirmationProps) {
  return (
    <ConfirmationDrawer
      {...question}
      onClick={() => {
        void tellOutcome(action(), success, failure)
      }}
      onCloseDrawer={onClose}
    />
  )
}
