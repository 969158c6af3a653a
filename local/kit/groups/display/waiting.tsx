/*
 * Shows what the reader sees while something loads: messages with an icon, spinners, skeletons and
 * progress bars. The values are fixed and there is no state, so nothing here ever finishes
 * loading.
 */
import { Flex } from '../../../../src/ui/kit/base/Flex'
import { LoadingIcon } from '../../../../src/ui/kit/base/LoadingIcon'
import { Loading } from '../../../../src/ui/kit/display/Loading'
import { ProgressBar } from '../../../../src/ui/kit/display/ProgressBar'
import { Skeleton } from '../../../../src/ui/kit/display/Skeleton'
import { SkeletonText } from '../../../../src/ui/kit/display/SkeletonText'
import { Samples } from '../../Samples'

export default function Waiting() {
  // The first skeleton pair imitates a row of a list: three lines of falling width beside a block
  // of 110 by 70. The second block has no height of its own; it follows from the ratio, so in a
  // space 640 wide it is 320 by 180. The last bar says three of eight, which is 37.5 percent, and
  // gets the whole number 37.
  return (
    <>
      <Samples name="Loading" note="plain, with the logo, in a shimmer" layout="rows">
        <Loading margin="none" />
        <Loading margin="none" icon="tandro" details="articles" />
        <Loading margin="none" details="articles" shimmerText />
      </Samples>
      <Samples name="LoadingIcon" note="20 and 16 px">
        <LoadingIcon />
        <LoadingIcon size="16" />
      </Samples>
      <Samples name="SkeletonText, Skeleton" note="in the shape of a row" layout="rows">
        <Flex align="start" gap="twelve" fullWidth>
          <SkeletonText height={14} lines={['100%', '84%', '46%']} loading />
          <Skeleton loading noFlex width={110} height={70} className="SkeletonPicture" />
        </Flex>
      </Samples>
      <Samples name="SkeletonText, Skeleton" note="at rest; in proportion" layout="rows">
        <SkeletonText />
        <Skeleton width="50%" aspectRatio="16 / 9" />
      </Samples>
      <Samples name="ProgressBar" note="by colour, without its ground, large">
        <ProgressBar value={60} />
        <ProgressBar value={60} color="accent" />
        <ProgressBar value={60} color="data-viz-primary" />
        <ProgressBar value={60} color="accent" hideBackground />
        <ProgressBar
          value={37}
          color="accent"
          size="large"
          fullWidth
          barTooltipProps={{ content: 'Three of eight sources' }}
        />
      </Samples>
    </>
  )
}
