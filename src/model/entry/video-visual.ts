import { YouTubeDomain } from '../address/outside-services'
import { isOnSite } from '../address/web-address'
import type { EntryVisual } from './entry-visual'

/** The video that an address shows, in any of the forms in which YouTube writes them. */
export function getVideoId(link: string): string | undefined {
  const [, id] = /\/(?:embed\/|v\/|vi\/|watch\?v=|shorts\/)([\w-]+)/.exec(link) ?? []
  return isOnSite(link, YouTubeDomain) ? id : undefined
}

/** The first video that an article shows. */
export function findVideoId(html: string): string | undefined {
  return /youtube(?:-nocookie)?\.com\/embed\/([\w-]+)/.exec(html)?.[1]
}

/** The picture that a video shows before it plays. */
export function getYouTubeVisual(id: string | undefined): EntryVisual | undefined {
  const url = `http://img.youtube.com/vi/${id}/0.jpg`
  return id ? { url, videoId: `youtube:${id}`, width: 480, height: 360 } : undefined
}
