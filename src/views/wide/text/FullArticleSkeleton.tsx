/*
 * Shows a block in place of the title and five groups of five lines below it, and needs no data
 * for this.
 */
import { Flex } from '../../../ui/kit/base/Flex'
import { Skeleton } from '../../../ui/kit/display/Skeleton'
import { SkeletonText } from '../../../ui/kit/display/SkeletonText'

/** Stands where an article will be. */
export function FullArticleSkeleton() {
  return (
    <Flex direction="column" gap="xl">
      <Skeleton loading height={28} width={423} />
      {[1, 2, 3, 4, 5].map((block) => (
        <SkeletonText key={block} lines="5" loading />
      ))}
    </Flex>
  )
}
