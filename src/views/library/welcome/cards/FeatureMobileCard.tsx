/*
 * Draws one feature as a plain row: the icon, and beside it the label above the description.
 */
import { Icon } from '../../../../ui/icons'
import type { FeatureRecord } from './FeatureCardList'
import './FeatureMobileCard.css'

/** The row of a phone. It is read, not tapped. */
export function FeatureMobileCard({ feature }: { feature: FeatureRecord }) {
  // The action is left aside on purpose of the layout: a record may carry one, but this row has no
  // click handler to use it.
  const { description, icon, label } = feature
  return (
    <div className="FeatureMobileCard">
      <Icon
        glyph={icon}
        color="accent"
        width={40}
        height={40}
        strokeWidth={1.25}
        className="FeatureMobileCard__icon"
      />
      <div className="FeatureMobileCard__content">
        <div className="FeatureMobileCard__label">{label}</div>
        <div className="FeatureMobileCard__description">{description}</div>
      </div>
    </div>
  )
}
