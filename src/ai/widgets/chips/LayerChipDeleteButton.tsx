/*
 * Draws the cross that deletes a chip: `label` only goes into its accessible name, so "Isle" gives
 * "Delete Isle", and the deletion itself is left to `onClick`.
 */
import { Close, Icon } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'

interface LayerChipDeleteButtonProps {
  label: string
  onClick: () => void
}

export function LayerChipDeleteButton({ label, onClick }: LayerChipDeleteButtonProps) {
  return (
    <Button
      aria-label={`Delete ${label}`}
      color="danger-hover"
      iconStart={<Icon glyph={Close} color="tertiary" tiny />}
      importance="tertiary"
      size="small"
      onClick={onClick}
    />
  )
}
