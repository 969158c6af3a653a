import { copyToClipboardWithToast } from '../../core/device/copy-with-toast'
import { CopyField } from '../kit/display/CopyField'

interface MobileCopyFieldProps {
  className?: string
  fixedWidth?: boolean
  /** Comes after the attempt, also after one that failed. */
  onCopyClick?: () => void
  value: string
  valueName?: string
}

/** A text to take along, such as an address. */
export function MobileCopyField({ onCopyClick, value, ...props }: MobileCopyFieldProps) {
  async function copy() {
    const isCopied = await copyToClipboardWithToast(value)
    onCopyClick?.()
    return isCopied
  }
  return <CopyField {...props} value={value} onCopyClick={copy} />
}
