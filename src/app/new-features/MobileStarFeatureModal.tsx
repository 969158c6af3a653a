/*
 * Draws one campaign as a modal card with a heading, optional text and picture, and one action. It
 * takes the same props as StarFeatureCallout, so a caller can hand either of them the same info
 * and handlers. It keeps no state: closing is left to whoever passes `onDismiss`.
 */
import { type ComponentProps, useId } from 'react'
import { getNewFeatureButtonLabel } from '../../model/new-features/campaign-labels'
import { getIllustrationUrl } from '../../model/new-features/illustration-url'
import { Button } from '../../ui/kit/base/Button'
import { H2 } from '../../ui/kit/base/Heading'
import { LinkButton } from '../../ui/kit/base/LinkButton'
import { Text } from '../../ui/kit/base/Text'
import { NewFeatureKind } from '../../ui/kit/overlay/NewFeatureKind'
import type { StarFeatureCallout } from '../../ui/kit/overlay/StarFeatureCallout'
import { MobileModal } from '../../ui/mobile/modal/MobileModal'
import './MobileStarFeatureModal.css'

/** Announces a campaign on a phone. */
export function MobileStarFeatureModal({
  starFeatureInfo,
  onCtaClick,
  onDismiss,
}: ComponentProps<typeof StarFeatureCallout>) {
  const { type, header, description, href, illustrationUrl } = starFeatureInfo
  // Ties the dialog to its heading, so that it is announced, and found by role, under the
  // campaign's header.
  const titleId = useId()
  // Shared by both forms of the action: with an `href` it becomes a link to a new window, without
  // one a plain button, and the click handler is passed either way.
  const action = { label: getNewFeatureButtonLabel(type), onClick: onCtaClick }
  return (
    <MobileModal aria-labelledby={titleId} className="MobileStarFeatureModal" onClose={onDismiss}>
      <H2
        tagName="h2"
        id={titleId}
        className="MobileStarFeatureModal__heading"
        kicker={<NewFeatureKind type={type} />}
        margin="none"
      >
        {header}
      </H2>
      {description && <Text size="02">{description}</Text>}
      {illustrationUrl && (
        <img
          alt=""
          src={getIllustrationUrl(illustrationUrl, innerWidth)}
          className="MobileStarFeatureModal__illustration"
        />
      )}
      {href ? <LinkButton {...action} href={href} newWindow /> : <Button {...action} />}
    </MobileModal>
  )
}
