/*
 * Draws a column of placeholder bars where a paragraph will stand. The widths come from a preset
 * or from the caller, and each becomes one Skeleton with the same height and loading state.
 */
import { Flex } from '../base/Flex'
import type { SpacingScale } from '../base/scales'
import { Skeleton } from './Skeleton'

const LineWidths = {
  1: ['100%'],
  2: ['100%', '84%'],
  3: ['100%', '96%', '90%'],
  4: ['100%', '96%', '90%', '100%'],
  5: ['100%', '96%', '90%', '100%', '85%'],
}

interface SkeletonTextProps {
  className?: string
  gap?: SpacingScale
  height?: number
  /** How many, or the width of each. */
  lines?: `${keyof typeof LineWidths}` | (number | string)[]
  loading?: boolean
}

export function SkeletonText({
  className,
  gap = 's',
  height = 12,
  lines = '2',
  loading = false,
}: SkeletonTextProps) {
  // "3" gives bars of 100%, 96% and 90%; [80, '50%'] gives one of 80 pixels and one of half the
  // column; an empty array gives none.
  const widths = Array.isArray(lines) ? lines : LineWidths[lines]
  return (
    <Flex direction="column" align="start" fullWidth gap={gap} className={className}>
      {widths.map((width, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: lines without a life of their own
        <Skeleton key={index} width={width} height={height} loading={loading} />
      ))}
    </Flex>
  )
}
