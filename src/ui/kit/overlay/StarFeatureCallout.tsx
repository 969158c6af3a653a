/*
 * Shows a callout with a kind label, a title, text, a picture and one main action. Pressing the
 * header or the main action goes through `accept`, the close button through `dismiss`; each first
 * marks the callout as closing and then tells the owner. Nothing here sets that mark back, so a
 * callout that is to show again needs a fresh mount.
 */
import { useId, useState } from 'react'
import { type CampaignType, getNewFeatureButtonLabel } from '../../../model/new-features/campaign-labels'
import { getIllustrationUrl } from '../../../model/new-features/illustration-url'
import { Button } from '../base/Button'
import { ButtonLink } from '../base/ButtonLink'
import { classNames } from '../base/class-names'
import { H3 } from '../base/Heading'
import { LinkButton } from '../base/LinkButton'
import { Text } from '../base/Text'
import { CloseButton } from './CloseButton'
import { NewFeatureKind } from './NewFeatureKind'
import styles from './StarFeatureCallout.module.css'

/**
 * Goes to `getIllustrationUrl` together with the picture's own address.
 */
const WIDTH = 329

interface StarFeatureCalloutProps {
  starFeatureInfo: {
    type: CampaignType
    header?: string
    description?: string
    href?: string
    illustrationUrl?: string
  }
  onCtaClick: () => void
  onDismiss: () => void
}

/** Announces a campaign at the foot of a tablet's screen. It sinks by itself; its owner takes it away after that. */
export function StarFeatureCallout({ starFeatureInfo, onCtaClick, onDismiss }: StarFeatureCalloutProps) {
  const { type, header, description, href, illustrationUrl } = starFeatureInfo
  const titleId = useId()
  // Once true, it makes the whole callout inert, so a second press while it sinks can't reach
  // either callback again.
  const [isClosing, setIsClosing] = useState(false)
  const dismiss = () => {
    setIsClosing(true)
    onDismiss()
  }
  const accept = () => {
    setIsClosing(true)
    onCtaClick()
  }
  // Shared by the link and the plain button, so both report through `accept`. With an `href` the
  // link also opens it in a new window; the header only reports.
  const action = { label: getNewFeatureButtonLabel(type), size: 'medium', onClick: accept } as const

  return (
    <aside
      aria-labelledby={titleId}
      inert={isClosing}
      className={classNames('floating', styles.callout, isClosing && styles.closing)}
    >
      <H3
        tagName="h2"
        id={titleId}
        margin="none"
        className={styles.title}
        kicker={<NewFeatureKind type={type} />}
      >
        {header && (
          <ButtonLink color="secondary" underline="never" onClick={accept}>
            {header}
          </ButtonLink>
        )}
      </H3>
      {description && <Text size="02">{description}</Text>}
      {illustrationUrl && (
        <img alt="" src={getIllustrationUrl(illustrationUrl, WIDTH)} className={styles.illustration} />
      )}
      {href ? <LinkButton {...action} href={href} newWindow /> : <Button {...action} />}
      <CloseButton className={styles.close} onClick={dismiss} />
    </aside>
  )
}
