/*
 * Puts the pace of a feed into words for a `FeedStat`.
 */
import { FeedStat } from './FeedStat'

interface FeedVelocityProps {
  className?: string
  /** In articles per week. */
  velocity: number
}

export function FeedVelocity({ className, velocity }: FeedVelocityProps) {
  return <FeedStat className={className} {...describe(velocity)} />
}

/**
 * Zero also reads as one article per month. From 2 on it rounds up: 2.1 gives 3.
 */
function describe(velocity: number) {
  if (velocity < 0.25) return { value: 1, label: 'article per month' }
  if (velocity < 2) return { value: 1, label: 'article per week' }
  return { value: Math.ceil(velocity), label: 'articles per week' }
}
