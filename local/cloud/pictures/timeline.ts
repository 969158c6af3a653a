import { seededRandom } from './random.ts'

const WEEKS = 16

/** How much was written about something, week by week: little at first, and then all at once. */
export function drawTimeline(seed: string): string {
  const random = seededRandom(seed)
  const bars = Array.from({ length: WEEKS }, (_, week) => {
    const height = Math.round(3 + 40 * random() * (week / WEEKS) ** 2)
    return `M${week * 8} ${48 - height}h5v${height}h-5Z`
  })
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 125 48" width="125" height="48"><path d="${bars.join('')}" fill="#7d9fb0"/></svg>`
}
