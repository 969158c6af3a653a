/*
 * Puts the kinds of card into one grid of two columns: with an icon, with a picture, and plain
 * ones that can be deleted, disabled or small. Nothing here keeps state, and the cards that take a
 * press share one empty handler.
 */
import { Feed, Keyword } from '../../../src/ui/icons'
import { Card } from '../../../src/ui/kit/display/Card'
import { Grid } from '../../../src/ui/kit/display/Grid'
import { IconCard } from '../../../src/ui/kit/display/IconCard'
import { VisualCard } from '../../../src/ui/kit/display/VisualCard'
import { longName } from '../texts'

const press = () => {}

/**
 * The description of a visual card is given once as elements with a line break and once as a plain
 * string. The last card gets no onClick, which makes it the one that is only to look at.
 */
export default function Cards() {
  return (
    <Grid columns={{ xs: '2' }} gap={{ xs: 's' }}>
      <IconCard label="r/netsec" description="A subreddit" icon={Feed} onClick={press} />
      <IconCard label="Follow a search" icon={Keyword} iconColor="accent" tall onClick={press} />
      <VisualCard
        header="Astronomy"
        visualUrl="/images/illustrations/all-done-day.svg"
        visualDescription={
          <>
            Featuring
            <br />
            The Slow Signal
          </>
        }
        onClick={press}
      />
      <VisualCard
        header="تغيّر المناخ"
        visualUrl="/missing.png"
        visualDescription={longName}
        onClick={press}
      />
      <Card onClick={press} onDelete={press}>
        Can be removed
      </Card>
      <Card onClick={press} onDelete={press} centerDeleteButton>
        Can be removed, from the middle
      </Card>
      <Card onClick={press} disabled>
        Disabled
      </Card>
      <Card small>Small, and only to look at</Card>
    </Grid>
  )
}
