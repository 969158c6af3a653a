import { askSignup } from '../../../../auth/ask-signup'
import { pageRoute } from '../../../../model/address/page-route'
import { Board } from '../../../../ui/icons'
import { useEntry } from '../../../streams/row/use-entry'
import { HeaderButton } from './HeaderButton'

interface SaveToBoardHeaderButtonProps {
  entryId: string
  contextStream?: string
}

export function SaveToBoardHeaderButton({ contextStream, entryId }: SaveToBoardHeaderButtonProps) {
  const isSaved = Boolean(useEntry(entryId)?.listTags().length)

  const chooseBoard = () => {
    if (!corvane.getUserId()) return askSignup()
    const options = { helperPage: true, props: { contextStream } }
    void corvane.service('tabsManager').askOpenNewPage(pageRoute('saveEntry', entryId), options)
  }

  return (
    <HeaderButton
      aria-label={isSaved ? 'Saved to a board' : 'Save to a board'}
      glyph={Board}
      isOn={isSaved}
      isFilled
      onClick={chooseBoard}
    />
  )
}
