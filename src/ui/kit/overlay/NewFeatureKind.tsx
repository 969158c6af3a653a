import { type CampaignType, getNewFeatureKindLabel } from '../../../model/new-features/campaign-labels'
import { Favorite, Icon } from '../../icons'
import { Flex } from '../base/Flex'

/** The line over the title of a campaign. */
export function NewFeatureKind({ type }: { type: CampaignType }) {
  return (
    <Flex gap="xs">
      <Icon glyph={Favorite} color="secondary" tiny />
      {getNewFeatureKindLabel(type)}
    </Flex>
  )
}
