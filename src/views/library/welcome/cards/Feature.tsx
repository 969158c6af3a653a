/*
 * Draws one feature as a card with icon, label and description. Its optional action decides both
 * whether the card looks like a link and what a tap opens, an article inside the app or a page
 * outside it.
 */
import { pageRoute } from '../../../../model/address/page-route'
import { Icon } from '../../../../ui/icons'
import { classNames } from '../../../../ui/kit/base/class-names'
import { MockButton } from '../../../../ui/kit/base/MockButton'
import { Text } from '../../../../ui/kit/base/Text'
import { itemHeaderClass } from '../../../../ui/mobile/menu/item-header'
import type { FeatureRecord } from './FeatureCardList'
import './Feature.css'

/** The card of a tablet. It leads to where the feature is explained. */
export function Feature({ feature }: { feature: FeatureRecord }) {
  const { action, description, icon, label } = feature
  // Without an action, onClick is undefined and the class "link" is left out, so the card neither
  // looks tappable nor reacts.
  return (
    <MockButton
      importance="primary"
      className={classNames('Feature', action && 'link')}
      onClick={action && (() => open(action))}
    >
      <Icon glyph={icon} color="accent" width={50} height={50} strokeWidth={1.25} />
      <div className="Feature__content">
        <div className={itemHeaderClass({ className: 'Feature__label' })}>{label}</div>
        <Text size="02" color="tertiary" className="Feature__description">
          {description}
        </Text>
      </div>
    </MockButton>
  )
}

/**
 * The union has no tag of its own: the presence of entryId tells the two kinds apart. Within this
 * module the name hides the global window.open.
 */
function open(action: NonNullable<FeatureRecord['action']>) {
  const tabsManager = corvane.service('tabsManager')
  if ('entryId' in action) void tabsManager.askOpenNewPage(pageRoute('entry', action.entryId))
  else void tabsManager.askOpenExternalUrl(action.url)
}
