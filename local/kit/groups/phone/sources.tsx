import { FeedStat } from '../../../../src/ui/mobile/source/FeedStat'
import { FeedVelocity } from '../../../../src/ui/mobile/source/FeedVelocity'
import { Samples } from '../../Samples'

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
    </>
  )
}
