import { Loading } from '../../../src/ui/kit/display/Loading'
import { Skeleton } from '../../../src/ui/kit/display/Skeleton'
import { SkeletonText } from '../../../src/ui/kit/display/SkeletonText'
import { Samples } from '../Samples'

export default function Waiting() {
  return (
    <>
      <Samples label="lines and pictures">
        <SkeletonText loading />
        <SkeletonText lines={['40%', 80]} height={10} />
        <Skeleton loading width={110} height={70} />
        <Skeleton width="50%" aspectRatio="16 / 9" />
      </Samples>
      <Samples label="loading">
        <Loading margin="none" />
        <Loading margin="none" icon="tandro" details="articles" shimmerText />
      </Samples>
    </>
  )
}
