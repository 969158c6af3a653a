/*
 * Shows icon cards, visual cards and plain cards in two-column grids. The cards that can be
 * pressed or removed share one handler that does nothing, so they react to the pointer and
 * keyboard but stay on the page. There is no state; the differences come from the props alone.
 */
import { Feed, Keyword } from '../../../../src/ui/icons'
import { Card } from '../../../../src/ui/kit/display/Card'
import { Grid } from '../../../../src/ui/kit/display/Grid'
import { IconCard } from '../../../../src/ui/kit/display/IconCard'
import { VisualCard } from '../../../../src/ui/kit/display/VisualCard'
import { Posed } from '../../Posed'
import { missingPicture, sourceSign } from '../../pictures'
import { Samples } from '../../Samples'
import { longName } from '../../texts'

/**
 * Spread into each Grid, so a change here moves all the samples at once. Two grids add
 * align="start" for cards of different heights. "as const" keeps '2' and 's' as literal types
 * instead of plain strings.
 */
const twoColumns = { columns: { xs: '2' }, gap: { xs: 's' } } as const
/**
 * Its presence matters more than what it does: the Card samples with onClick stand for cards to
 * press, and the one noted "only to look at" has none. Passed as onDelete, it likewise asks for
 * the delete button without removing anything.
 */
const press = () => {}

export default function Cards() {
  return (
    <>
      <Samples name="IconCard" note="the second is tall" layout="rows">
        <Grid {...twoColumns} align="start">
          <IconCard label="r/netsec" description="A subreddit" icon={Feed} onClick={press} />
          <IconCard label="Follow a search" icon={Keyword} iconColor="accent" tall onClick={press} />
        </Grid>
      </Samples>
      <Samples name="VisualCard" note="with a picture, without, with long texts" layout="rows">
        <Grid {...twoColumns}>
          <VisualCard
            header="Oceans"
            visualUrl={sourceSign}
            visualDescription={
              <>
                Featuring
                <br />
                Tidewright
              </>
            }
            onClick={press}
          />
          <VisualCard
            header="تغيّر المناخ"
            visualUrl={missingPicture}
            visualDescription={longName}
            onClick={press}
          />
        </Grid>
      </Samples>
      <Samples name="Card" note="to press, focused, disabled, only to look at" layout="rows">
        <Grid {...twoColumns}>
          <Card onClick={press}>Can be pressed</Card>
          <Posed as="focused">
            <Card onClick={press}>Focused</Card>
          </Posed>
          <Card onClick={press} disabled>
            Disabled
          </Card>
          <Card>Only to look at</Card>
        </Grid>
      </Samples>
      <Samples name="Card" note="to remove; small" layout="rows">
        <Grid {...twoColumns} align="start">
          <Card onClick={press} onDelete={press}>
            Can be removed
          </Card>
          <Card onClick={press} onDelete={press} centerDeleteButton>
            Can be removed, from the middle
          </Card>
          <Card small>Small</Card>
          <Card small onClick={press} onDelete={press}>
            Small, can be removed
          </Card>
        </Grid>
      </Samples>
    </>
  )
}
