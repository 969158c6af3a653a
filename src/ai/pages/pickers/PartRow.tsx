/*
 * Draws a menu row with an icon, a name and a description for something a rule can look for, and
 * leaves the click to its caller.
 */
import type { ReactNode } from 'react'
import type { LayerPart, Severity } from '../../../model/ai/layer'
import { getPartIcon } from '../../../model/ai/part-icon'
import { Icon } from '../../../ui/icons'
import { partGlyphs } from '../../../ui/icons/part-glyphs'
import { MobileMenuItem } from '../../../ui/mobile/menu/MobileMenuItem'
import './PartRow.css'

interface PartRowProps {
  /** The name of the part. */
  children: ReactNode
  description: string
  onClick?: () => void
  /**
   * Only used for the icon: `getPartIcon` turns it into a key of `partGlyphs`.
   */
  part: LayerPart | Severity
}

/** A row for something that a rule can look for. */
export function PartRow({ children, description, onClick, part }: PartRowProps) {
  // `dir="auto"` is set on the name alone, so its direction follows its own text, whatever the
  // language of the description.
  return (
    <MobileMenuItem onClick={onClick}>
      <Icon glyph={partGlyphs[getPartIcon(part)]} color="tertiary" />
      <span className="PartRow__lines">
        <span dir="auto">{children}</span>
        <span className="PartRow__description">{description}</span>
      </span>
    </MobileMenuItem>
  )
}
