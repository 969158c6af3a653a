import type { LayerPart } from '../../../model/ai/layer'
import { getPartIcon } from '../../../model/ai/part-icon'
import { Icon } from '../../../ui/icons'
import { partGlyphs } from '../../../ui/icons/part-glyphs'
import { classNames } from '../../../ui/kit/base/class-names'
import { MockButton, type MockButtonProps } from '../../../ui/kit/base/MockButton'
import './InlineEntity.css'

interface EntityChipProps extends Omit<MockButtonProps, 'part'> {
  part: LayerPart
}

/** The words of an article for something that is known, as a button. */
export function EntityChip({ children, className, onClick, part, ...attributes }: EntityChipProps) {
  return (
    <MockButton
      {...attributes}
      tagName="span"
      importance="primary"
      className={classNames('InlineEntity', className)}
      onClick={onClick}
      // Before a link around it hears of the tap. What stands at the end of a highlight is tapped for its own sake.
      onClickCapture={(event) => isInMarker(event.target) || onClick?.(event)}
    >
      <b>{children}</b>
      <Icon glyph={partGlyphs[getPartIcon(part)]} className="InlineEntity__icon" aria-hidden />
    </MockButton>
  )
}

const isInMarker = (target: EventTarget) => target instanceof Element && target.closest('.HighlightMarker')
