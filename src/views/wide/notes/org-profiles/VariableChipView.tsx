/*
 * Draws a badge with a label, an optional icon and, if deleteNode is given, a remove button. The
 * outer span is closed to typing, and the inner one is the handle by which the editor drags the
 * chip. Other props go to the outer span, where they can't replace its class or contentEditable,
 * since those come after the spread.
 */
import type { LucideIcon } from 'lucide-react'
import type { HTMLProps } from 'react'
import { Close, Icon } from '../../../../ui/icons'
import { Button } from '../../../../ui/kit/base/Button'
import { Badge } from '../../../../ui/kit/display/Badge'
import './VariableChipView.css'

interface VariableChipViewProps extends Omit<HTMLProps<HTMLSpanElement>, 'label'> {
  /** Missing in a read-only text. */
  deleteNode?: () => void
  /**
   * Changes the look of the badge and also blocks the remove button.
   */
  disabled?: boolean
  icon?: LucideIcon
  label: string
}

/** A chip in a text for a value that is stored elsewhere. */
export function VariableChipView({
  deleteNode,
  disabled = false,
  icon,
  label,
  ...attributes
}: VariableChipViewProps) {
  return (
    <span {...attributes} className="VariableChipView" contentEditable={false}>
      <span className="VariableChipView__handle" data-drag-handle>
        <Badge
          className={disabled ? 'VariableChipView__chip--disabled' : undefined}
          iconComponent={icon}
          size={deleteNode ? 'small' : 'inherit'}
        >
          <span className="VariableChipView__label">{label}</span>
          {deleteNode && (
            <Button
              importance="tertiary"
              size="small"
              className="VariableChipView__remove"
              aria-label={`Remove ${label}`.trim()}
              disabled={disabled}
              iconStart={<Icon glyph={Close} tiny />}
              onClick={(event) => {
                // Elements around the chip must not take the removal for a click on the chip
                // itself.
                event.stopPropagation()
                deleteNode()
              }}
            />
          )}
        </Badge>
      </span>
    </span>
  )
}
