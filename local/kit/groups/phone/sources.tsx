/*
 * Shows the small parts that describe a source or let it be followed, along with the notice about
 * Twitter in its two forms. All values are fixed and no state is kept here.
 */
import { FeedStat } from '../../../../src/ui/mobile/source/FeedStat'
import { FeedVelocity } from '../../../../src/ui/mobile/source/FeedVelocity'
import { FollowSourceButton } from '../../../../src/ui/mobile/source/FollowSourceButton'
import { TwitterRetiredNotice } from '../../../../src/ui/mobile/source/TwitterRetiredNotice'
import { Samples } from '../../Samples'

/**
 * FeedStat takes a ready text such as "12K" or a number, and the number comes with a bar. The
 * velocities lie below and above one, 0.1 and 2.1, to show both ranges. One follow button has a
 * feedTitle and no label, so its text is left to the component.
 */
export default function Sources() {
  return (
    <>
      <Samples name="FeedStat">
        <FeedStat value="12K" label="followers" />
        <FeedStat value={42} label="relevance" bar />
      </Samples>
      <Samples name="FeedVelocity">
        <FeedVelocity velocity={0.1} />
        <FeedVelocity velocity={2.1} />
      </Samples>
      <Samples name="FollowSourceButton" note="by importance; without a glyph">
        {(['primary', 'secondary', 'tertiary'] as const).map((importance) => (
          <FollowSourceButton key={importance} feedId="feed/a" label="Follow" importance={importance} />
        ))}
        <FollowSourceButton feedId="feed/a" feedTitle="Tidewright" />
        <FollowSourceButton feedId="feed/a" label="Follow" importance="secondary" hideIcons />
      </Samples>
      <Samples name="TwitterRetiredNotice" note="on a feed; where feeds are added" layout="rows">
        <TwitterRetiredNotice isFeed />
        <TwitterRetiredNotice />
      </Samples>
    </>
  )
}
