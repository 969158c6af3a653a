import { Edit, Icon, Options } from '../../../ui/icons'
import { Button, type ButtonProps } from '../../../ui/kit/base/Button'
import { StatefulDropdownButton } from '../../../ui/kit/menu/DropdownButton'
import { Listbox } from '../../../ui/kit/menu/Listbox'
import { ListboxItem } from '../../../ui/kit/menu/ListboxItem'

interface MuteFilterRowActionsProps extends Pick<ButtonProps, 'size'> {
  onOptionsClick: () => void
  onRefineClick: () => void
}

/** What can be done with a mute filter in a table. */
export function MuteFilterRowActions({ onOptionsClick, onRefineClick, size }: MuteFilterRowActionsProps) {
  return (
    <>
      <Button
        aria-label="Refine"
        iconStart={<Icon glyph={Edit} color="secondary" />}
        importance="secondary"
        size={size}
        onClick={onRefineClick}
      />
      <Button
        aria-label="More actions"
        iconStart={<Icon glyph={Options} color="secondary" />}
        importance="tertiary"
        size={size}
        onClick={onOptionsClick}
      />
    </>
  )
}

interface LabelledMuteFilterActionsProps extends Pick<ButtonProps, 'size'> {
  isPaused: boolean
  onPauseClick: () => void
  onRefineClick: () => void
  onRemoveClick: () => void
  onResumeClick: () => void
}

/** The same where there is room for words, and for a menu in place of the drawer. */
export function LabelledMuteFilterActions({
  isPaused,
  onPauseClick,
  onRefineClick,
  onRemoveClick,
  onResumeClick,
  size,
}: LabelledMuteFilterActionsProps) {
  return (
    <>
      <Button importance="secondary" label="Refine" size={size} onClick={onRefineClick} />
      <StatefulDropdownButton
        align="right"
        iconStart={<Icon glyph={Options} color="secondary" />}
        importance="tertiary"
        menu={
          <Listbox deselectable width={160}>
            <ListboxItem onClick={isPaused ? onResumeClick : onPauseClick}>
              {isPaused ? 'Resume' : 'Pause'}
            </ListboxItem>
            <ListboxItem danger onClick={onRemoveClick}>
              Remove
            </ListboxItem>
          </Listbox>
        }
        size={size}
        title="More actions"
      />
    </>
  )
}
