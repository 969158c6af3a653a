import { Board } from '../../../../ui/icons'
import { openSavePage } from '../../../streams/row/entry-actions'
import { useEntry } from '../../../streams/row/use-entry'
import { HeaderButton } from './HeaderButton'

interface SaveToBoardHeaderButtonProps {
  entryId: string
  contextStream?: string
}

export function SaveToBoardHeaderButton({ contextStream, entryId }: SaveToBoardHeaderButtonProps) {
  const entry = useEntry(entryId)
  const isSaved = Boolean(entry?.listTags().length)
  return (
    <HeaderButton
      aria-label={isSaved ? 'Saved to a board' : 'Save to a board'}
      glyph={Board}
      isOn={isSaved}
      isFilled
      onClick={() => entry && void openSavePage({ entry, contextStream })}
    />
  )
}
