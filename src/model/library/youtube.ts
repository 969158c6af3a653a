/*
 * Tells YouTube feeds by address parts found anywhere in a text; null gives false.
 */
import { YouTubeDataHost, YouTubeDomain } from '../address/outside-services'

export function isYouTubeFeed(text: string | null | undefined): boolean {
  return [YouTubeDataHost, `${YouTubeDomain}/feeds`, `${YouTubeDomain}/playlist`].some((part) =>
    text?.includes(part),
  )
}
