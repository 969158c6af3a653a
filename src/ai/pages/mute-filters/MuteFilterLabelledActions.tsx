/*
 * Draws a button for refining and a dropdown menu for the rarer actions on a mute filter. It holds
 * no state of the filter and reports each click through a callback.
 */
import { Button } from '../../../ui/kit/base/Button'
import { StatefulDropdownButton } from '../../../ui/kit/menu/DropdownButton'
import { Listbox } from '../../../ui/kit/menu/Listbox'
import { ListboxItem } from '../../../ui/kit/menu/ListboxItem'

interface MuteFilterLabelledActionsProps {
  /**
   * Only chooses the text 'Pause' or 'Resume'. Both call the same `onToggleClick`, so the caller
   * has to work out the direction from the state it passed in.
   */
  isActive: boolean
  onRefineClick: () => void
  onRemoveClick: () => void
  /** Pauses or resumes the filter. */
  onToggleClick: () => void
}

/** The actions for a mute filter as buttons with text, where there is room for them. */
export function MuteFilterLabelledActions({
  isActive,
  onRefineClick,
  onRemoveClick,
  onToggleClick,
}: MuteFilterLabelledActionsProps) {
  return (
    <>
      <Button importance="secondary" onClick={onRefineClick}>
        Refine
      </Button>
      <StatefulDropdownButton
        importance="tertiary"
        label="More actions"
        menu={
          <Listbox width={160}>
            <ListboxItem onClick={onToggleClick}>{isActive ? 'Pause' : 'Resume'}</ListboxItem>
            <ListboxItem danger onClick={onRemoveClick}>
              Remove
            </ListboxItem>
          </Listbox>
        }
      />
    </>
  )
}
