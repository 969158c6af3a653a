import type { LucideIcon } from 'lucide-react'
import type { DisplayMode } from '../../../../model/display-mode'
import { Grid } from '../../../../ui/kit/display/Grid'
import { Feature } from './Feature'
import { FeatureMobileCard } from './FeatureMobileCard'
import './container.css'

/** Something that the app can do, as it is praised to newcomers. */
export interface FeatureRecord {
  label: string
  description: string
  icon: LucideIcon
  /** An article of ours about it, or a page of the website. */
  action?: { entryId: string } | { url: string }
}

interface FeatureCardListProps {
  displayMode: DisplayMode
  features: readonly FeatureRecord[]
}

export function FeatureCardList({ displayMode, features }: FeatureCardListProps) {
  if (displayMode === 'phone') {
    return features.map((feature) => <FeatureMobileCard key={feature.label} feature={feature} />)
  }
  return (
    <div className="container">
      <Grid columns={{ xs: '1', sm: '2', md: '3' }} gap={{ xs: 'l' }}>
        {features.map((feature) => (
          <Feature key={feature.label} feature={feature} />
        ))}
      </Grid>
    </div>
  )
}
