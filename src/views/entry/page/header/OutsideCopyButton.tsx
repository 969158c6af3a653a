import type { LucideIcon } from 'lucide-react'
import { useState } from 'react'
import { askSignup } from '../../../../auth/ask-signup'
import { openUrl } from '../../../../core/shell/shell'
import { getErrorMessage } from '../../../../model/error-message'
import { HeaderButton } from './HeaderButton'

interface OutsideCopyButtonProps {
  /** The name of the service. */
  title: string
  glyph: LucideIcon
  /** Of the copy that the outside service has. */
  address?: string
  askSave: () => Promise<unknown>
  /** False where the service has to be connected first. */
  setUp?: () => boolean
}

/** Saves the article to an outside service, or shows what is there. */
export function OutsideCopyButton({ address, askSave, glyph, setUp, title }: OutsideCopyButtonProps) {
  const [isSaving, setIsSaving] = useState(false)

  const openOrSave = async () => {
    if (isSaving) return
    if (!corvane.getUserId()) return askSignup()
    if (setUp && !setUp()) return
    try {
      if (address) return void (await openUrl(address))
      setIsSaving(true)
      await askSave()
    } catch (error) {
      corvane.service('toast').showError(`Error ${getErrorMessage(error)}`)
    }
    setIsSaving(false)
  }

  return (
    <HeaderButton
      title={address ? `Saved to ${title}` : title}
      // Not `disabled`, which would take the focus away.
      aria-disabled={isSaving}
      glyph={glyph}
      isOn={isSaving || Boolean(address)}
      onClick={() => void openOrSave()}
    />
  )
}
