/*
 * Shows what a reader sees while something loads: skeletons, loading signs and progress bars. The
 * values are fixed, so nothing here moves on to a finished state.
 */
import { Flex } from '../../../src/ui/kit/base/Flex'
import { Loading } from '../../../src/ui/kit/display/Loading'
import { ProgressBar } from '../../../src/ui/kit/display/ProgressBar'
import { Skeleton } from '../../../src/ui/kit/display/Skeleton'
import { SkeletonText } from '../../../src/ui/kit/display/SkeletonText'
import { Samples } from '../Samples'

/**
 * The first sample imitates a row of a list, with three text lines of falling width beside a box
 * of 110 by 70. The skeletons after it lack the loading prop, and the second of them takes its
 * height from its width through the aspect ratio of 16 to 9.
 */
export default function Waiting() {
  return (
    <>
      <Samples label="a row that is on its way">
        <Flex align="start" gap="twelve" fullWidth>
          <SkeletonText height={14} lines={['100%', '84%', '46%']} loading />
          <Skeleton loading noFlex width={110} height={70} className="SkeletonPicture" />
        </Flex>
      </Samples>
      <Samples label="at rest, in proportion">
        <SkeletonText />
        <Skeleton width="50%" aspectRatio="16 / 9" />
      </Samples>
      <Samples label="loading">
        <Loading margin="none" />
        <Loading margin="none" icon="tandro" details="articles" shimmerText />
      </Samples>
      <Samples label="progress, the last with a tooltip">
        <ProgressBar value={60} color="accent" />
        <ProgressBar value={37} />
        <ProgressBar value={37} color="data-viz-primary" hideBackground />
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
