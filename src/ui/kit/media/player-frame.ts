import { buildQueryString } from '../../../model/address/query-string'
import { getHostname } from '../../../model/address/url-parts'

/**
 * All that players need. What is missing is `allow-top-navigation`: with it, the page of a compromised player could take
 * the place of the app after a tap.
 */
export const playerSandbox = [
  'allow-scripts',
  'allow-same-origin',
  'allow-presentation',
  'allow-popups',
  'allow-popups-to-escape-sandbox',
  'allow-forms',
  'allow-orientation-lock',
  'allow-storage-access-by-user-activation',
].join(' ')

interface FrameOptions {
  allowFullscreen: boolean
  playing: boolean
}

/**
 * The address of the page on which YouTube or Vimeo plays a video within other pages; nothing for any other video.
 * Their players stay in a frame: no script of theirs runs beside the reader's session.
 */
export function getPlayerFrame(url: string, { allowFullscreen, playing }: FrameOptions): string | undefined {
  const { pathname, searchParams } = new URL(url)
  const autoplay = playing ? 1 : undefined
  const host = getHostname(url)?.toLowerCase() ?? ''

  if (/(^|\.)(youtube(-nocookie)?\.com|youtu\.be)$/.test(host)) {
    const id = searchParams.get('v') ?? /([\w-]{11})\/?$/.exec(pathname)?.[1]
    const list = searchParams.get('list')
    if (!id && !list) return undefined
    const start = /^\d+(?=s?$)/.exec(searchParams.get('t') ?? searchParams.get('start') ?? '')?.[0]
    const options = { autoplay, fs: allowFullscreen ? undefined : 0, list, playsinline: 1, rel: 0, start }
    return `https://www.youtube.com/embed/${id ?? 'videoseries'}?${buildQueryString(options)}`
  }

  if (/(^|\.)vimeo\.com$/.test(host)) {
    // Who has the link of a hidden video has its key behind the number.
    const [, id, key = searchParams.get('h')] = /\/(\d+)(?:\/(\w+))?\/?$/.exec(pathname) ?? []
    if (!id) return undefined
    const options = {
      autoplay,
      colors: '000000,00ADEF,FFFFFF,FFFFFF',
      fullscreen: Number(allowFullscreen),
      h: key,
    }
    return `https://player.vimeo.com/video/${id}?${buildQueryString(options)}`
  }

  return undefined
}
