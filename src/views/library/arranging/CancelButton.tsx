import type { PageProps } from '../../../navigation/page-manager'
import { Button } from '../../../ui/kit/base/Button'

interface CancelButtonProps extends Pick<PageProps, 'pageManager'> {
  isSending: boolean
}

/** Leaves a form. "Close" says that a request that was sent can't be cancelled any more. */
export function CancelButton({ isSending, pageManager }: CancelButtonProps) {
  return (
    <Button
      importance="tertiary"
      label={isSending ? 'Close' : 'Cancel'}
      onClick={() => pageManager.askLeave()}
    />
  )
}
