/*
 * Draws a page with a button that opens a support mail and, under it, a list of feature cards.
 * Which cards appear is decided at each render from the account's business access: accounts that
 * have it get the ten team features, the others get the features of the welcome pages. Both lists
 * are ready-made data of the same shape, so FeatureCardList needs no knowledge of the account. The
 * page keeps no state of its own.
 */
import { openSupportEmail } from '../../../core/shell/shell'
import type { PageProps } from '../../../navigation/page-manager'
import { Button } from '../../../ui/kit/base/Button'
import { ButtonRow } from '../../../ui/kit/base/ButtonRow'
import { H5 } from '../../../ui/kit/base/Heading'
import { Text } from '../../../ui/kit/base/Text'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { useDisplayMode } from '../../../ui/mobile/use-display'
import { FeatureCardList } from '../welcome/cards/FeatureCardList'
import { landingFeatures } from '../welcome/landing-features'
import './SupportPage.css'
import { teamKeyFeatures } from './team-key-features'

/** How to contact our support, and the key features of the user's account. */
export function SupportPage({ pageManager }: PageProps) {
  // Read here because FeatureCardList takes the display mode as a prop.
  const displayMode = useDisplayMode()
  return (
    <MobilePage isPadded={false} pageManager={pageManager} title="Welcome to Tandro">
      <H5 tagName="h2" light margin="none">
        Support
      </H5>
      <div className="SupportPage__contact">
        <Text size="02">Do you have a question, or is something not right? We are happy to help.</Text>
        <ButtonRow wrap>
          <Button label="Contact support" onClick={openSupportEmail} />
        </ButtonRow>
      </div>
      <H5 tagName="h2" light margin="none">
        Key features
      </H5>
      <div className="SupportPage__features">
        <FeatureCardList
          displayMode={displayMode}
          features={corvane.hasBusinessAccess() ? teamKeyFeatures : landingFeatures}
        />
      </div>
    </MobilePage>
  )
}
