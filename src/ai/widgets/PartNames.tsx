/*
 * Renders parts and severities as a comma-delimited list of names, each with an icon unless icons
 * are hidden. A name is also the React key of its element, so names should differ within a list.
 */
import pluralize from 'pluralize'
import type { LayerPart } from '../../model/ai/layer'
import { getPartIcon } from '../../model/ai/part-icon'
import { getBusinessEventPartLabel, getPartLabel } from '../../model/ai/part-label'
import { getPartType } from '../../model/ai/part-type'
import { Icon } from '../../ui/icons'
import { partGlyphs } from '../../ui/icons/part-glyphs'
import { CommaDelimited } from '../../ui/kit/display/CommaDelimited'
import './PartNames.css'

/** A severity is only a string. */
export type NamedPart = LayerPart | string

interface PartNamesProps {
  hideIcons?: boolean
  parts: readonly NamedPart[]
}

/** Renders a list such as "Phishing, malware, and product launches". */
export function PartNames({ hideIcons = false, parts }: PartNamesProps) {
  return (
    <CommaDelimited>
      {parts.map((part) => (
        <span key={getName(part)} className="PartNames__name">
          {!hideIcons && (
            <Icon glyph={partGlyphs[getPartIcon(part)]} color="accent" className="PartNames__icon" />
          )}
          {getName(part)}
        </span>
      ))}
    </CommaDelimited>
  )
}

/**
 * Business events are put in the plural, and one without a label gets its name from its id:
 * "nlp/f/businessEvent/funding" becomes "Funding Events". The cast relies on a plain string not
 * being typed as a business event.
 */
function getName(part: NamedPart): string {
  if (getPartType(part) !== 'businessEvent') return getPartLabel(part)
  return pluralize(getPartLabel(part) || getBusinessEventPartLabel(part as LayerPart))
}
