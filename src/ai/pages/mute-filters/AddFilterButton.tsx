/*
 * Draws a header button that shows only a plus icon and hands the folder it was given, or none on
 * a page for all folders, to `muteInFolder`.
 */
import { Add, Icon } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'
import { muteInFolder } from '../../mute-filters/rule-actions'

interface AddFilterButtonProps {
  streamId?: string
  streamLabel?: string
}

/** The plus in the header of a page of mute filters. */
export function AddFilterButton({ streamId, streamLabel }: AddFilterButtonProps) {
  return (
    <Button
      importance="tertiary"
      className="MobileHeader__button-icon-only"
      title="New Mute Filter"
      iconStart={<Icon glyph={Add} color="secondary" />}
      onClick={() => muteInFolder(streamId, streamLabel)}
    />
  )
}
