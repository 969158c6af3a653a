import { type ComponentProps, type ReactElement, useState } from 'react'
import { Button } from '../../../../ui/kit/base/Button'
import { Grid } from '../../../../ui/kit/display/Grid'

interface ExampleCardGridProps extends Pick<ComponentProps<typeof Grid>, 'className' | 'columns'> {
  cards: ReactElement[]
  /** What the cards are about, in the singular, for the button that shows all. */
  kind?: string
  /** How many cards are shown at first. */
  limit?: number
}

/** Cards with examples of searches. */
export function ExampleCardGrid({ cards, className, columns, kind, limit = 1000 }: ExampleCardGridProps) {
  const [showsAll, setShowsAll] = useState(false)
  return (
    <>
      <Grid className={className} columns={columns} gap={{ xs: 's', md: 'm' }}>
        {showsAll ? cards : cards.slice(0, limit)}
      </Grid>
      {!showsAll && cards.length > limit && (
        <Button
          importance="secondary"
          label={kind ? `More ${kind}s` : 'More'}
          onClick={() => setShowsAll(true)}
        />
      )}
    </>
  )
}
